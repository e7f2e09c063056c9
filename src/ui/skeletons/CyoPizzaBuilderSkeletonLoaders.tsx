/*
 * Draws a placeholder as wide as the window: a scrolling layer of grey bars and circles, with a
 * header, shadow strips and a footer pinned over it. Widths follow the window, while most tops are
 * fixed numbers. Later views paint over earlier ones, so the pinned parts must come after the
 * scroll view.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { type Edges, SafeAreaView } from 'react-native-safe-area-context';
import { Circle } from 'react-native-svg';
import { colors } from '#/foundation/look/colors';
import { osType } from '#/foundation/osType';
import { testIds } from '#/foundation/texts/testIds';
import { centredBars, SkeletonBars } from './SkeletonBars';
import { SkeletonFooterPills } from './SkeletonFooterPills';
import { SkeletonShapes } from './SkeletonShapes';
import { InsetBottomShadow } from '../icons/shadowStrips';

/** Top and height of the options under the two section titles. */
const options = [
  { top: 288, height: 40 },
  { top: 348, height: 40 },
  { top: 408, height: 40 },
  { top: 548, height: 160 },
  { top: 728, height: 100 },
  { top: 848, height: 130 },
];

/** The pizza builder while its pizza loads. */
export function CyoPizzaBuilderSkeletonLoaders({ edges }: { edges?: Edges }) {
  const { width, height } = useWindowDimensions();
  // Used both for the footer's box and for the strip above it, so that the shadow stays on the
  // footer's top edge on either platform.
  const footerHeight = osType.isIos() ? 124 : 90;
  // In a window 800 high the drawing is 1100 high, enough for the last option, which ends at 848 +
  // 130 = 978. A circle's centre lies 20 below its option's top: the first is at 308, level with
  // the middle of its bar.
  return (
    <SafeAreaView edges={edges} style={[styles.screen, { width }]} testID={testIds.menu.cyoPBSkeletonLoaders}>
      <ScrollView showsVerticalScrollIndicator={false} testID={testIds.menu.cyoPBSkeletonLoaders}>
        <SkeletonShapes width={width} height={height + 300}>
          <SkeletonBars
            bars={[
              [18, 230, 0.45 * width, 36, 4],
              [18, 490, 0.45 * width, 36, 4],
              ...options.map((option) => [80, option.top, 0.7 * width, option.height, 6] as const),
            ]}
          />
          {options.map(({ top }) => (
            <Circle key={top} cx={40} cy={top + 20} r={21} />
          ))}
        </SkeletonShapes>
      </ScrollView>
      <View style={styles.header}>
        <HeaderBars />
      </View>
      {osType.isAndroid() && (
        <View style={[styles.strip, { top: 28 }]}>
          <InsetBottomShadow />
        </View>
      )}
      <View style={[styles.strip, styles.turned, { top: 202 }]}>
        <InsetBottomShadow />
      </View>
      <View style={[styles.strip, { bottom: footerHeight }]}>
        <InsetBottomShadow />
      </View>
      <View style={[styles.footer, { width, height: footerHeight }]}>
        <SkeletonFooterPills height={124} />
      </View>
    </SafeAreaView>
  );
}

function HeaderBars() {
  const { width } = useWindowDimensions();
  const centred = centredBars(width);
  // In a window 400 wide the drawing is 0.4125 * 400 + 50 = 215 high, and its lowest bar ends at
  // 153 + 18 = 171.
  return (
    <SkeletonShapes width={width} height={0.4125 * width + 50}>
      <SkeletonBars
        bars={[
          centred(69, 0.45, 20, 6),
          centred(95, 0.875, 24, 6),
          centred(126, 0.335, 19, 4),
          centred(153, 0.175, 18, 4),
        ]}
      />
    </SkeletonShapes>
  );
}

const { white } = colors.neutralUtility;

/**
 * `turned` makes the strip near the header shade the opposite way to the one above the footer.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: white },
  header: { position: 'absolute', top: 0, left: 0, backgroundColor: white },
  strip: { position: 'absolute', left: 0 },
  turned: { transform: [{ rotate: '180deg' }] },
  footer: { position: 'absolute', bottom: 0, left: 0, backgroundColor: white },
});
