import { use } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { useGoBack } from '#/navigation/useGoBack';
import { useStatusBar } from '#/navigation/useStatusBar';
import { centredTitleOffset } from './centredTitleOffset';
import { CloseButton } from './CloseButton';
import { BottomShadow } from './icons/shadowStrips';
import { Typography } from './Typography';

/** Keeps the close button away from the edge when there is no status bar. */
const useTopInset = () => Math.max(use(SafeAreaInsetsContext)?.top ?? 0, spacing.spaceThree);

/** The height of the content that the header covers. */
export const useScreenHeaderHeight = () => useTopInset() + spacing.spaceSix + bottomRoom;

/** The header of a sheet screen, which lies over its content. */
export function ScreenHeader({ title }: { title: string }) {
  useStatusBar({ mode: 'dark' });
  const { goBack } = useGoBack();
  const { width } = useWindowDimensions();
  const paddingTop = useTopInset();
  return (
    <View style={[styles.header, { width, paddingTop }]}>
      <View style={styles.row}>
        <Typography.HintSemiBoldCapitalized
          accessibilityRole="header"
          style={[styles.title, { left: centredTitleOffset(title, width) }]}
          testID={`${title}-header`}
        >
          {title}
        </Typography.HintSemiBoldCapitalized>
        <CloseButton
          onPress={goBack}
          backgroundColor={colors.neutralUtility.white}
          iconColor={colors.primary.red700}
          testID={testIds.cart.closeButton}
          label={labels.cart.closeButon}
        />
      </View>
      <View style={styles.shadow}>
        <BottomShadow height={20} opacity={0.05} />
      </View>
    </View>
  );
}

const bottomRoom = 10;

const styles = StyleSheet.create({
  header: { position: 'absolute', zIndex: 1, top: 0, backgroundColor: colors.neutralUtility.white },
  row: {
    width: '100%',
    flexDirection: 'row-reverse',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.spaceFive,
    paddingBottom: bottomRoom,
  },
  title: { position: 'absolute', bottom: 15 },
  // Falls on the content, not on the header's own ground.
  shadow: { position: 'absolute', top: '100%' },
});
