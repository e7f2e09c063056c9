import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useDecisionWithVersion } from '#/analytics/useDecisionWithVersion';
import { colors } from '#/foundation/colors';
import { featureFlags } from '#/foundation/featureFlags';
import { testIds } from '#/foundation/testIds';
import {
  BottomSheet,
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetHandle,
} from '#/platform/bottomSheet';
import type { InfoSheetContent, InfoSheetHandle } from './infoSheetRef';
import { Typography } from './Typography';

const snapPoints = ['25%', '50%'];

/** A product's name and description, from the bottom of whatever screen is open. */
export function InfoSheet({ ref }: { ref?: Ref<InfoSheetHandle> }) {
  const [decision] = useDecisionWithVersion(featureFlags.infoSheet);
  const [content, setContent] = useState<InfoSheetContent>();
  const sheet = useRef<BottomSheetHandle>(null);

  useImperativeHandle(ref, () => ({
    show(next) {
      if (!next.title || !next.description) return;
      setContent(next);
      // One that is open already goes back to its lower height.
      sheet.current?.snapToIndex(0);
    },
  }));

  // A closed sheet would open by itself when the window grows.
  if (!decision.enabled || !content) return null;
  return (
    <BottomSheet
      ref={sheet}
      snapPoints={snapPoints}
      enableDynamicSizing={false}
      enablePanDownToClose
      accessible={false}
      onClose={() => setContent(undefined)}
      backdropComponent={Backdrop}
      handleIndicatorStyle={styles.handle}
    >
      <View style={styles.content} testID={testIds.infoSheet.contentContainer}>
        <Text style={styles.title} testID={testIds.infoSheet.title}>
          {content.title}
        </Text>
        <Typography.CardBodyText testID={testIds.infoSheet.description}>
          {content.description}
        </Typography.CardBodyText>
      </View>
    </BottomSheet>
  );
}

function Backdrop(props: BottomSheetBackdropProps) {
  return <BottomSheetBackdrop {...props} appearsOnIndex={0} disappearsOnIndex={-1} opacity={0.75} />;
}

const styles = StyleSheet.create({
  handle: { width: 68, backgroundColor: colors.neutral.black400 },
  content: { flex: 1, padding: 24 },
  title: {
    fontFamily: 'Open Sans',
    fontWeight: '600',
    fontSize: 16,
    color: colors.neutral.black900,
    marginBottom: 16,
  },
});
