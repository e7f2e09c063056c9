import { Rect } from 'react-native-svg';
import { testIds } from '#/foundation/texts/testIds';
import { SkeletonShapes } from '#/ui/skeletons/SkeletonShapes';

/** Name and description of a popup's product while it loads. */
export const InterstitialModalSkeletonLoader = () => (
  <SkeletonShapes width={252} height={120} speed={2} testID={testIds.menu.pizzaInterstitial.skeleton}>
    <Rect x="8" y="14" width="228" height="23" />
    <Rect x="44" y="56" width="157" height="15" />
    <Rect x="17" y="83" width="211" height="14" />
  </SkeletonShapes>
);

export default InterstitialModalSkeletonLoader;
