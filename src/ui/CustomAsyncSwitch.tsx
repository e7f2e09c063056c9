import { useEffect, useEffectEvent } from 'react';
import { Pressable, type GestureResponderEvent } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { SwitchProps } from './CustomSwitch';
import { SwitchTrack, useSwitchMotion } from './switchMotion';

export type AsyncSwitchProps = Omit<SwitchProps, 'onPress'> & {
  onPress: (event: GestureResponderEvent) => void;
};

/** A switch that only moves when `isOn` changes, which the caller does once its request has succeeded. */
export function AsyncSwitch({ isOn, onPress, width = 31, ...props }: AsyncSwitchProps) {
  const { turnOn, turnOff, look } = useSwitchMotion();
  const opacity = useSharedValue(1);
  const dimming = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  const enter = useEffectEvent(() => {
    if (isOn) turnOn();
  });
  const leave = useEffectEvent(turnOff);
  useEffect(() => {
    enter();
    return () => leave();
  }, [isOn]);

  return (
    <Pressable
      {...props}
      onPress={onPress}
      onPressIn={() => opacity.set(withTiming(0.7))}
      onPressOut={() => opacity.set(withTiming(1))}
      hitSlop={12}
      aria-selected={isOn}
    >
      <Animated.View style={dimming}>
        <SwitchTrack look={look} width={width} />
      </Animated.View>
    </Pressable>
  );
}
