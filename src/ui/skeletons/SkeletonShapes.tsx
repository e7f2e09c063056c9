import type { ReactNode } from 'react';
import ContentLoader from 'react-content-loader/native';
import type { ViewStyle } from 'react-native';
import { colors } from '#/foundation/look/colors';

type SkeletonShapesProps = {
  /** `Rect` and `Circle` of the drawing kit, in units from the block's top left corner. */
  children: ReactNode;
  width?: number | string;
  height: number;
  backgroundColor?: string;
  foregroundColor?: string;
  speed?: number;
  /** A shimmer that nobody sees would still hold up lists that wait for moving things to end. */
  animate?: boolean;
  viewBox?: string;
  style?: ViewStyle;
  testID?: string;
};

/** Grey shapes with a light band that sweeps across them, in the place of content that is loading. */
export function SkeletonShapes({
  width = '100%',
  backgroundColor = colors.neutral.black200,
  foregroundColor = colors.neutral.black100,
  speed = 1.25,
  ...props
}: SkeletonShapesProps) {
  return (
    <ContentLoader
      aria-hidden
      {...props}
      width={width}
      backgroundColor={backgroundColor}
      foregroundColor={foregroundColor}
      speed={speed}
    />
  );
}
