import { StyleSheet, View } from 'react-native';
import { InsetBottomShadow } from '#/ui/icons/shadowStrips';

/** Makes the open card of a list look lower than the others. */
export function SunkenEdges() {
  return (
    <>
      <View style={[styles.edge, styles.top]}>
        <InsetBottomShadow />
      </View>
      <View style={[styles.edge, styles.bottom]}>
        <InsetBottomShadow />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  top: { top: 0, transform: [{ rotate: '180deg' }] },
  bottom: { bottom: 0 },
});
