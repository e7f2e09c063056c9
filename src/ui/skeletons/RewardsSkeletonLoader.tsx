/*
 * Draws two rows, each a circle with a thick and a thin bar beside it. The second row repeats the
 * first 130 lower, so a change to one needs the same in the other.
 */
import { Circle } from 'react-native-svg';
import { SkeletonBars } from './SkeletonBars';
import { SkeletonShapes } from './SkeletonShapes';
import { strongShimmer } from './strongShimmer';

/** Two rewards while the list loads. */
export function RewardsSkeletonLoader() {
  return (
    <SkeletonShapes {...strongShimmer} width={300} height={250}>
      <Circle cx={48} cy={58} r={47} />
      <Circle cx={48} cy={188} r={47} />
      <SkeletonBars
        bars={[
          [110, 27, 154, 25],
          [110, 71, 150, 13],
          [110, 157, 154, 25],
          [110, 201, 150, 13],
        ]}
      />
    </SkeletonShapes>
  );
}
