import { useWindowDimensions } from 'react-native';
import { Rect } from 'react-native-svg';
import { SkeletonShapes } from '#/ui/skeletons/SkeletonShapes';
import { strongShimmer } from '#/ui/skeletons/strongShimmer';

/** The skeleton of the marquee card. It stops moving once it is hidden. */
export function MarqueeLoader({ isLoading }: { isLoading: boolean }) {
  const { width } = useWindowDimensions();
  return (
    <SkeletonShapes
      animate={isLoading}
      width={width}
      height={300}
      viewBox={`0 0 ${width} 300`}
      speed={strongShimmer.speed}
      backgroundColor={strongShimmer.foregroundColor}
      foregroundColor={strongShimmer.backgroundColor}
    >
      <Rect x="24" y="12" rx="8" ry="8" width={String(width - 48)} height="200" />
    </SkeletonShapes>
  );
}
