import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { tactile } from '#/foundation/tactile';
import { HeartFilled, HeartOutline, type HeartProps } from './icons/hearts';

type HeartButtonProps = HeartProps & {
  selected: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
};

const step = { duration: 250, easing: Easing.inOut(Easing.ease) };

/** Marks a favourite. When the caller changes `selected`, the heart beats once. */
export function HeartButton({ selected, scale, strokeWidth, ...props }: HeartButtonProps) {
  const [isLaidOut, setIsLaidOut] = useState(false);
  const [shown, setShown] = useState(selected);
  const size = useSharedValue(1);
  const opacity = useSharedValue(1);
  const beat = useAnimatedStyle(() => ({ opacity: opacity.get(), transform: [{ scale: size.get() }] }));

  const change = useEffectEvent(() => {
    if (!isLaidOut) return undefined;
    tactile.selection();
    size.set(withSequence(withTiming(0.85, step), withTiming(1.15, step), withTiming(1, step)));
    opacity.set(withSequence(withTiming(0.25, step), withTiming(1, step)));
    return setTimeout(() => setShown(selected), step.duration);
  });
  useEffect(() => {
    const switching = change();
    return () => clearTimeout(switching);
  }, [selected]);

  const Heart = (isLaidOut ? shown : selected) ? HeartFilled : HeartOutline;
  return (
    <Pressable
      {...props}
      onLayout={() => {
        if (!isLaidOut) setShown(selected);
        setIsLaidOut(true);
      }}
    >
      {/* Beats around its own middle, however wide the button is. */}
      <Animated.View style={[styles.heart, beat]}>
        <Heart scale={scale} strokeWidth={strokeWidth} />
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({ heart: { width: 27 } });
