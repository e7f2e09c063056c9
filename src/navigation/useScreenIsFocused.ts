import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { whenIdle } from '#/foundation/whenIdle';

/**
 * Becomes true once the screen's opening transition is over, and stays true. Used to delay requests that would make the
 * transition stutter.
 */
export function useScreenIsFocused(): boolean {
  const [hasComeIn, setHasComeIn] = useState(false);
  // `useFocusEffect` runs again whenever it gets another function.
  useFocusEffect(
    useCallback(() => {
      // The timeout is for slow phones, which are hardly ever idle while a skeleton is animated.
      setTimeout(() => whenIdle(() => setHasComeIn(true), 50), 250);
    }, []),
  );
  return hasComeIn;
}
