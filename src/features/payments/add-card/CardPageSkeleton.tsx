import { useWindowDimensions } from 'react-native';
import { type SkeletonBar, SkeletonBars } from '#/ui/skeletons/SkeletonBars';
import { SkeletonShapes } from '#/ui/skeletons/SkeletonShapes';

const left = 24;
const gap = 16;

/** The fields of the card page while it is loading. */
export function CardPageSkeleton() {
  const { width } = useWindowDimensions();
  const long = (width * 2) / 3 - left;
  const right = left + long + gap;
  const field = (x: number, y: number, end: number): SkeletonBar => [x, y, end - x, 52, 6];
  const bars = [
    field(left, 24, width - left),
    field(left, 108, left + long),
    field(right, 108, width - left),
    field(left, 192, left + long),
    field(right, 192, width - left),
    field(left, 268, left + long),
    [left, 344, 28, 28, 6] as const,
    [64, 346, 120, 24, 6] as const,
  ];
  return (
    <SkeletonShapes height={400}>
      <SkeletonBars bars={bars} />
    </SkeletonShapes>
  );
}
