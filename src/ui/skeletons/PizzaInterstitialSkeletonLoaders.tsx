/*
 * Draws a large circle and five centred bars over a white panel, with a shadow strip on the
 * panel's upper edge. The circle and the bars' widths follow the window's width, the panel and the
 * whole area follow its height, and the bars' tops are fixed.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type Edges, SafeAreaView } from 'react-native-safe-area-context';
import { Circle } from 'react-native-svg';
import { colors } from '#/foundation/look/colors';
import { testIds } from '#/foundation/texts/testIds';
import { centredBars, SkeletonBars } from './SkeletonBars';
import { SkeletonShapes } from './SkeletonShapes';
import { InsetBottomShadow } from '../icons/shadowStrips';

/** The quick view of a pizza while it loads. */
export function PizzaInterstitialSkeletonLoaders({ edges }: { edges?: Edges }) {
  const { width, height } = useWindowDimensions();
  // Shorter than the whole area: a window 800 high gives a panel of 394 in an area of 498, which
  // leaves 104 above it.
  const panelHeight = 0.4925 * height;
  const centred = centredBars(width);
  // The shapes come after the panel, which would otherwise paint over them.
  return (
    <SafeAreaView edges={edges} style={{ width, height: 0.6225 * height }}>
      <View style={[styles.pinned, { bottom: panelHeight }]}>
        <InsetBottomShadow />
      </View>
      <View style={[styles.pinned, styles.panel, { width, height: panelHeight }]} />
      <View>
        <SkeletonShapes
          width={width}
          height={0.6225 * height}
          testID={testIds.menu.pizzaInterstitial.skeleton}
        >
          <Circle cx={0.5 * width} cy={0.28 * width} r={0.26 * width} />
          <SkeletonBars
            bars={[
              centred(230, 0.525, 36, 6),
              centred(295, 0.62, 30, 5),
              centred(330, 0.725, 22, 4),
              centred(356, 0.425, 22, 4),
              centred(405, 0.28, 24, 4),
            ]}
          />
        </SkeletonShapes>
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  pinned: { position: 'absolute', left: 0 },
  panel: { bottom: 0, backgroundColor: colors.neutralUtility.white },
});
