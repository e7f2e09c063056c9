import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { BackHandler } from 'react-native';

/** Disables swiping back and the hardware back button on this screen, permanently or while `isDisabled` is true. */
export function useDisableBackGesture(isDisabled = true): void {
  const navigation = useNavigation();

  useEffect(() => {
    if (!isDisabled) return;
    const stack = navigation.getParent();
    stack?.setOptions({ gestureEnabled: false });
    // Back to the system's default. Android has no such gesture, and `true` would let a swipe close the menu.
    return () => stack?.setOptions({ gestureEnabled: undefined });
  }, [navigation, isDisabled]);

  useFocusEffect(
    useCallback(() => {
      if (!isDisabled) return;
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => true);
      return () => subscription.remove();
    }, [isDisabled]),
  );
}
