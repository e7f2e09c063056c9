/*
 * Shows a page in a white card on a dark veil, with a close button above the page. It keeps no
 * state about being open: the caller owns `visible` and must clear it in `onClose`, which both the
 * button and the system's own request to close call.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { testIds } from '#/foundation/texts/testIds';
import { CloseButton } from './CloseButton';
import { LoadingWebPage } from './LoadingWebPage';
import { ScreenModal } from './ScreenModal';

type WebViewModalProps = {
  /** Address of the page. */
  source?: string;
  visible: boolean;
  onClose: () => void;
};

/** Shows a web page in a card over the screen. */
export function WebViewModal({ source, visible, onClose }: WebViewModalProps) {
  // The top inset is used below the card as well, so the card stays centred: an inset of 47 gives
  // 47 + 53 = 100 at both ends.
  const { top } = useSafeAreaInsets();
  // The key on the page remounts it when the address changes, so no state of the former page is
  // carried over.
  return (
    <ScreenModal
      transparent
      visible={visible}
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <View style={[styles.veil, { paddingVertical: top + 53 }]}>
        <View style={styles.card}>
          <CloseButton
            onPress={onClose}
            testID={testIds.webview.closeButton}
            label="close webview"
            style={styles.close}
          />
          {source && (
            <View style={styles.page}>
              <LoadingWebPage key={source} source={source} />
            </View>
          )}
        </View>
      </View>
    </ScreenModal>
  );
}

/**
 * Shared by the card and the lower corners of the page, which clips its content so that it does
 * not cover the card's rounding.
 */
const cornerRadius = 16;

const styles = StyleSheet.create({
  veil: { flex: 1, paddingHorizontal: 24, backgroundColor: 'rgba(13, 13, 13, 0.8)' },
  card: { flex: 1, borderRadius: cornerRadius, backgroundColor: colors.neutralUtility.white },
  close: { alignSelf: 'flex-end', marginVertical: 24, marginHorizontal: 16 },
  page: {
    flex: 1,
    overflow: 'hidden',
    borderBottomLeftRadius: cornerRadius,
    borderBottomRightRadius: cornerRadius,
    paddingHorizontal: 16,
    paddingBottom: 9,
  },
});
