import { Rect } from 'react-native-svg';

/** x, y, width, height and corner radius, from the top left corner of the skeleton. */
export type SkeletonBar = readonly [number, number, number, number, number?];

/** Makes bars that stand in the middle of a window, each as wide as a share of it. */
export const centredBars =
  (windowWidth: number) =>
  (y: number, share: number, height: number, radius: number): SkeletonBar => [
    ((1 - share) / 2) * windowWidth,
    y,
    share * windowWidth,
    height,
    radius,
  ];

/** The rectangles of a skeleton, inside `SkeletonShapes`. */
export function SkeletonBars({ bars }: { bars: readonly SkeletonBar[] }) {
  return bars.map(([x, y, width, height, radius]) => (
    <Rect key={`${x},${y}`} x={x} y={y} width={width} height={height} rx={radius} ry={radius} />
  ));
}
