/*
 * Draws a large rounded block with two small bars to its right, at fixed sizes that fit the 150 by
 * 50 drawing.
 */
import { SkeletonBars } from './SkeletonBars';
import { SkeletonShapes } from './SkeletonShapes';
import { strongShimmer } from './strongShimmer';

/** The customer's points while they load. */
export function VellRewardsPointsSkeletonLoader() {
  return (
    <SkeletonShapes {...strongShimmer} width={150} height={50}>
      <SkeletonBars
        bars={[
          [3, 0, 100, 50, 6],
          [109, 11, 20, 10],
          [109, 30, 38, 9],
        ]}
      />
    </SkeletonShapes>
  );
}
