/*
 * Draws a banner across the window, with three text lines and a rounded bar below it that follow
 * the window's width.
 */
import { useWindowDimensions } from 'react-native';
import { SkeletonBars } from './SkeletonBars';
import { SkeletonShapes } from './SkeletonShapes';

/** One card of the inbox while it loads. */
export function InboxSkeletonLoader() {
  const { width } = useWindowDimensions();
  // The lowest bar ends at 224 + 32 = 256, inside the height of 300.
  return (
    <SkeletonShapes width={400} height={300}>
      <SkeletonBars
        bars={[
          [0, 0, width, 104],
          [24, 128, 0.5 * width, 15, 8],
          [24, 156, 0.75 * width, 15, 8],
          [24, 182, 0.75 * width, 15, 8],
          [24, 224, width - 48, 32, 16],
        ]}
      />
    </SkeletonShapes>
  );
}
