import type { ReactNode } from 'react';
import { StyleSheet, type DimensionValue, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { LinearGradient } from '#/platform/gradient';

type CupGradientProps = {
  /** The colours at the left and right edges. */
  gradientColors?: readonly [string, string];
  width?: DimensionValue;
  height?: DimensionValue;
  position?: ViewStyle['position'];
  children?: ReactNode;
};

/** A dark red background for messages. */
export function CupGradient({
  gradientColors = [colors.primary.red700, colors.primary.red900],
  width = '100%',
  height = '100%',
  position = 'absolute',
  children,
}: CupGradientProps) {
  return (
    <LinearGradient
      colors={gradientColors}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[styles.ground, { width, height, position }]}
    >
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  ground: { top: 0, left: 0, alignItems: 'center', justifyContent: 'center' },
});
