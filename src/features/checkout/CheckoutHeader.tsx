import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { useGoBack } from '#/navigation/useGoBack';
import { BackButton } from '#/ui/BackButton';
import { Typography } from '#/ui/Typography';

export function CheckoutHeader() {
  const { top } = useSafeAreaInsets();
  const { goBack } = useGoBack();
  return (
    <View style={[styles.bar, { paddingTop: top + spacing.spaceFive }]}>
      <Typography.HintSemiBoldCapitalized accessibilityRole="header">
        CHECKOUT
      </Typography.HintSemiBoldCapitalized>
      <BackButton
        onPress={goBack}
        label="Close"
        testID={testIds.checkout.closeButton}
        styleInject={styles.back}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    alignItems: 'center',
    paddingBottom: spacing.spaceFive,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.checkoutHeaderShadow,
  },
  back: { position: 'absolute', left: spacing.spaceFive, bottom: spacing.spaceFour + 1 },
});
