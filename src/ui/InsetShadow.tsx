import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type InsetShadowProps = {
  padding?: number;
  radius?: number;
  hairLine?: boolean;
  children?: ReactNode;
};

/** From the outermost line to the innermost. */
const darkness = [0.2, 0.1, 0.08, 0.05, 0.01];

/** A frame that looks sunken, drawn as thin lines that get fainter towards the inside. */
export function InsetShadow({ padding, radius = 50, hairLine = false, children }: InsetShadowProps) {
  const room = padding !== undefined && { padding, paddingBottom: padding + 5 };
  return darkness.reduceRight<ReactNode>((content, opacity, depth) => {
    const isInnermost = depth === darkness.length - 1;
    return (
      <View
        style={[
          styles.line,
          { borderRadius: radius, borderColor: `rgba(0, 0, 0, ${opacity})` },
          depth === 0 && hairLine && styles.hairLine,
          isInnermost && room,
        ]}
      >
        {content}
      </View>
    );
  }, children);
}

const styles = StyleSheet.create({
  line: { borderTopWidth: 1, borderLeftWidth: 1, borderRightWidth: 1 },
  hairLine: { borderBottomWidth: StyleSheet.hairlineWidth },
});
