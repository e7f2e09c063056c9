/*
 * Draws a scrolling placeholder: a block as wide as the window, a white card pulled up over its
 * lower part, and three rows of two circles with a bar under each. Widths follow the window and
 * heights are fixed.
 */
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Circle } from 'react-native-svg';
import { testIds } from '#/foundation/texts/testIds';
import { SkeletonBars } from './SkeletonBars';
import { SkeletonCard } from './SkeletonCard';
import { SkeletonShapes } from './SkeletonShapes';

const rows = [0, 1, 2];

/** The pizza screen while the menu loads: a picture, a card over its lower part, and rows of two pizzas. */
export function SkeletonPizzaScreen() {
  const { width } = useWindowDimensions();
  // The circles' centres lie 100 from either side, and the bars under them share those centres:
  // the left one runs from 60 to 140.
  return (
    <ScrollView style={styles.screen} testID={testIds.menu.skeletonLoaders.menuCards}>
      <SkeletonShapes width={width} height={392}>
        <SkeletonBars bars={[[0, 0, width, 392]]} />
      </SkeletonShapes>
      <SkeletonCard style={styles.card}>
        <SkeletonShapes width={width - 48} height={200}>
          <SkeletonBars
            bars={[
              [12, 22, 0.175 * width, 8, 5],
              [12, 60, 0.7 * width, 16, 8],
              [12, 90, 0.7 * width, 8, 5],
              [12, 114, 0.7 * width, 8, 5],
              [0.0625 * width, 144, 0.75 * width, 36, 16],
            ]}
          />
        </SkeletonShapes>
      </SkeletonCard>
      {rows.map((row) => (
        <SkeletonShapes key={row} width={width} height={185}>
          <Circle cx={100} cy={60} r={60} />
          <Circle cx={width - 100} cy={60} r={60} />
          <SkeletonBars
            bars={[
              [60, 145, 80, 8, 5],
              [width - 140, 145, 80, 8, 5],
            ]}
          />
        </SkeletonShapes>
      ))}
    </ScrollView>
  );
}

/**
 * The negative top margin lifts the card over the picture: it starts at 392 - 144 = 248 and ends
 * at 448, 56 below the picture's edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  card: {
    height: 200,
    margin: 24,
    marginTop: -144,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
