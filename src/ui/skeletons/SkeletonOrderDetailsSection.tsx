/*
 * Draws a fixed set of bars and dots that doesn't depend on the window.
 */
import { View } from 'react-native';
import { testIds } from '#/foundation/texts/testIds';
import { SkeletonBars, type SkeletonBar } from './SkeletonBars';
import { SkeletonShapes } from './SkeletonShapes';

/**
 * A square bar whose radius is half its side becomes a dot, such as 18 by 18 with 9. The last bar
 * ends at 218, just inside the height of 220.
 */
const bars: readonly SkeletonBar[] = [
  [0, 0, 200, 28, 8],
  [0, 48, 18, 18, 9],
  [26, 48, 120, 16, 8],
  [0, 76, 180, 24, 8],
  [0, 110, 120, 16, 8],
  [0, 136, 16, 16, 8],
  [26, 136, 120, 16, 8],
  [0, 176, 120, 16, 9],
  [0, 202, 220, 16, 9],
];

/** Where and when an order is ready, while the store's record loads. */
export function SkeletonOrderDetailsSection() {
  return (
    <View testID={testIds.menu.orderConfirmationActionSheet.orderDetailsSkeletonLoader}>
      <SkeletonShapes height={220}>
        <SkeletonBars bars={bars} />
      </SkeletonShapes>
    </View>
  );
}
