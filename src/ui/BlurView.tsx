import { StyleSheet, View, type ViewProps } from 'react-native';
import { osType } from '#/foundation/osType';
import { SystemBlur } from '#/platform/blur';

type BlurViewProps = ViewProps & {
  tint?: 'light' | 'dark';
  /** From 0 to 100: the strength of the blur, or the overlay's opacity where the system can't blur. */
  intensity?: number;
};

/** Covers its parent with a blur, as the background of popups. */
export function BlurView({ tint = 'light', intensity = 25, style, ...props }: BlurViewProps) {
  if (osType.isIos()) {
    return (
      <SystemBlur {...props} tint={tint} intensity={intensity} style={[StyleSheet.absoluteFill, style]} />
    );
  }
  const shade = tint === 'dark' ? 0 : 255;
  const backgroundColor = `rgba(${shade}, ${shade}, ${shade}, ${intensity / 100})`;
  return <View {...props} style={[StyleSheet.absoluteFill, { backgroundColor }, style]} />;
}
