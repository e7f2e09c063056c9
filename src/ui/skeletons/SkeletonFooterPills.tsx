/*
 * Draws two round-ended bars side by side, sized as shares of the window.
 */
import { useWindowDimensions } from 'react-native';
import { SkeletonBars } from './SkeletonBars';
import { SkeletonShapes } from './SkeletonShapes';

/** A footer's quantity and add button while they load. */
export function SkeletonFooterPills({ height }: { height: number }) {
  const { width } = useWindowDimensions();
  // With a width of 400 they run from 22 to 154 and from 164 to 372.
  return (
    <SkeletonShapes width={width} height={height}>
      <SkeletonBars
        bars={[
          [22, 25, 0.33 * width, 40, 20],
          [32 + 0.33 * width, 25, 0.52 * width, 40, 20],
        ]}
      />
    </SkeletonShapes>
  );
}
