/*
 * Draws a single rectangle through `SkeletonShapes`, with that component's two default greys the
 * other way round.
 */
import type { ViewStyle } from 'react-native';
import { Rect } from 'react-native-svg';
import { colors } from '#/foundation/look/colors';
import { SkeletonShapes } from './SkeletonShapes';

/**
 * `width` and `height` size both the drawing and the bar in it, and left out they are 0, so a
 * caller has to pass both to see anything.
 */
type SkeletonLoaderProps = {
  width?: number;
  height?: number;
  x?: string;
  y?: string;
  rx?: string;
  ry?: string;
  viewBox?: string;
  backgroundColor?: string;
  foregroundColor?: string;
  style?: ViewStyle;
};

/** A bar in place of a line of text that is loading. */
export function SkeletonLoader({
  width = 0,
  height = 0,
  x = '0',
  y = '0',
  rx = '0',
  ry = '0',
  viewBox = '0 0 0 0',
  backgroundColor = colors.neutral.black100,
  foregroundColor = colors.neutral.black200,
  style,
}: SkeletonLoaderProps) {
  return (
    <SkeletonShapes
      width={width}
      height={height}
      viewBox={viewBox}
      backgroundColor={backgroundColor}
      foregroundColor={foregroundColor}
      style={style}
    >
      <Rect x={x} y={y} rx={rx} ry={ry} width={width} height={height} />
    </SkeletonShapes>
  );
}
