import { Circle } from 'react-native-svg';
import { SkeletonShapes } from '#/ui/skeletons/SkeletonShapes';

/** The round picture of a popup's product while it loads. */
export const PizzaImageSkeletonLoader = () => (
  <SkeletonShapes width={200} height={200} speed={2}>
    <Circle cx="100" cy="100" r="100" />
  </SkeletonShapes>
);

export default PizzaImageSkeletonLoader;
