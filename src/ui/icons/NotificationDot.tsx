import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { testIds } from '#/foundation/texts/testIds';

type NotificationDotProps = {
  /** Offsets in points inside the element that holds the dot. */
  x: number;
  y: number;
};

/** The unread mark. It flashes white once, three seconds after it comes up, to catch the eye. */
export function NotificationDot({ x, y }: NotificationDotProps) {
  const white = useSharedValue(0);
  const flash = useAnimatedStyle(() => ({ opacity: white.get() }));

  useEffect(() => {
    const ramp = { duration: 750 };
    white.set(withDelay(3000, withSequence(withTiming(1, ramp), withTiming(0, ramp))));
  }, [white]);

  const place = { left: x, top: y };
  return (
    <>
      <View style={[styles.dot, place]} testID={testIds.menuBanner.notificationDot} />
      <Animated.View style={[styles.flash, place, flash]} />
    </>
  );
}

const disc = { position: 'absolute', width: 14, height: 14, borderRadius: 25 } as const;

const styles = StyleSheet.create({
  dot: {
    ...disc,
    backgroundColor: colors.primary.red800,
    borderWidth: 2,
    borderColor: colors.neutralUtility.white,
  },
  flash: { ...disc, backgroundColor: '#FFFFFF' },
});
