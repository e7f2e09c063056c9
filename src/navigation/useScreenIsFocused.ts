import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { whenIdle } from '#/foundation/whenIdle';

/** Turns true once the screen has come in, and stays true: requests that would make the transition stutter wait for it. */
export function useScreenIsFocused(): boolean {
  const [hasComeIn, setHasComeIn] = useState(false);
  // The navigation kit tells by the function's identity whether to run it again.
  useFocusEffect(
    useCallback(() => {
      // On a slow phone the shimmer that stands for the content leaves hardly a moment idle.
      setTimeout(() => whenIdle(() => setHasComeIn(true), 50), 250);
    }, []),
  );
  return hasComeIn;
}
