import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { LinearGradient } from '#/platform/gradient';

type FooterGradientProps = { children: ReactNode; testID: string; style?: StyleProp<ViewStyle> };

/** The red background of the cart's footers. */
export function FooterGradient({ children, testID, style }: FooterGradientProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <LinearGradient
      colors={[colors.primary.red900, colors.primary.red700]}
      style={[styles.ground, { paddingBottom: bottom + spacing.spaceFive }, style]}
      testID={testID}
    >
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  ground: {
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: spacing.spaceFour,
    paddingTop: spacing.spaceFive,
    paddingHorizontal: 25,
  },
});
