import { useState } from 'react';
import type { PressableStateCallbackType } from 'react-native';

/** Gives a pressable another colour while a finger is on it. */
export function usePressableDownState(pressedColor: string, normalColor: string) {
  const [isPressed, setIsPressed] = useState(false);
  return {
    onPressIn: () => setIsPressed(true),
    onPressOut: () => setIsPressed(false),
    /** Needs both handlers above on the pressable. */
    currentColor: isPressed ? pressedColor : normalColor,
    /** Needs nothing but to be the pressable's style. */
    pressableStyle: ({ pressed }: PressableStateCallbackType) => ({
      backgroundColor: pressed ? pressedColor : normalColor,
    }),
  };
}
