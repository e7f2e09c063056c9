import { useWindowDimensions } from 'react-native';

/** A square window is neither. */
export function useOrientation() {
  const { width, height } = useWindowDimensions();
  return { isLandscape: width > height, isPortrait: height > width };
}
