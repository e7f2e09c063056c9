/*
 * Pins the footer's placeholder pills to the bottom of a white area, with a shadow strip resting
 * on the footer's top edge.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type Edges, SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { SkeletonFooterPills } from './SkeletonFooterPills';
import { InsetBottomShadow } from '../icons/shadowStrips';

/** The footer of a quick view while its product loads. */
export function PizzaInterstitialFooterSkeletonLoaders({ edges }: { edges?: Edges }) {
  const { width } = useWindowDimensions();
  return (
    <SafeAreaView edges={edges} style={[styles.room, { width }]}>
      <View style={styles.strip}>
        <InsetBottomShadow />
      </View>
      <View style={[styles.footer, { width }]}>
        <SkeletonFooterPills height={footerHeight} />
      </View>
    </SafeAreaView>
  );
}

/**
 * Sets the footer's box, its drawing and the strip's distance from the bottom, so the shadow
 * follows when it changes. `styles` reads it while the module loads, so it must stay above them.
 */
const footerHeight = 90;
const { white } = colors.neutralUtility;

const styles = StyleSheet.create({
  room: { flex: 1, backgroundColor: white },
  strip: { position: 'absolute', bottom: footerHeight, left: 0 },
  footer: { position: 'absolute', bottom: 0, left: 0, height: footerHeight, backgroundColor: white },
});
