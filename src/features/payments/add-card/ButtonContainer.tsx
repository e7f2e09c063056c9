import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';

/** Places the main button at the bottom of a screen. */
export function ButtonContainer({ children, bottomPadding }: { children: ReactNode; bottomPadding: number }) {
  return <View style={[styles.bar, { paddingBottom: bottomPadding }]}>{children}</View>;
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    paddingHorizontal: spacing.spaceSeven,
    backgroundColor: colors.neutralUtility.white,
  },
});
