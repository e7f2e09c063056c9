/*
 * Lays a white layer in the caller's shape and animates its opacity as soon as it mounts.
 */
import { useEffect } from 'react';
import type { ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

/** Turns white and back, once. */
export function WhiteFlash({ style }: { style: ViewStyle[] }) {
  const white = useSharedValue(0);
  const flash = useAnimatedStyle(() => ({ opacity: white.get() }));

  // Rises from 0 to 1 and falls back, 750 ms each way, 1.5 seconds in all.
  useEffect(() => {
    const ramp = { duration: 750 };
    white.set(withSequence(withTiming(1, ramp), withTiming(0, ramp)));
  }, [white]);

  // The animated opacity comes last so that the caller's styles cannot override it.
  return <Animated.View style={[{ backgroundColor: '#FFFFFF' }, ...style, flash]} />;
}
