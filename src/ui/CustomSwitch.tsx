import { useEffect, useEffectEvent } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { SwitchTrack, useSwitchMotion } from './switchMotion';

export type SwitchProps = {
  isOn: boolean;
  onPress: () => void;
  width?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
};

/**
 * A switch that moves as soon as it is pressed, for settings of the screen itself. `isOn` is read when it mounts and at
 * each press.
 */
export function Switch({ isOn, onPress, width = 31, ...props }: SwitchProps) {
  const { turnOn, turnOff, look } = useSwitchMotion();

  const start = useEffectEvent(() => {
    if (isOn) turnOn();
  });
  const end = useEffectEvent(turnOff);
  useEffect(() => {
    start();
    return () => end();
  }, []);

  return (
    <Pressable
      {...props}
      onPress={() => {
        if (isOn) turnOff();
        else turnOn();
        onPress();
      }}
      hitSlop={12}
      accessibilityRole="checkbox"
      aria-checked={isOn}
    >
      <SwitchTrack look={look} width={width} />
    </Pressable>
  );
}
