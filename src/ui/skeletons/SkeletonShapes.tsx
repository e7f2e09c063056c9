import { colors } from '#/foundation/look/colors';
import { ContentLoader, type ContentLoaderProps } from '#/platform/contentLoader';

type SkeletonShapesProps = Omit<Partial<ContentLoaderProps>, 'aria-hidden'> &
  Pick<ContentLoaderProps, 'children' | 'height'>;

/**
 * Grey shapes with a light band that sweeps across them, in the place of content that is loading. Turn `animate` off when
 * they can't be seen, since lists that wait for animations to end would wait for this one too.
 */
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
