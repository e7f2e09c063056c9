import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { BackHandler } from 'react-native';

/** Keeps the customer on the screen: no swipe, no hardware button leads back from it. */
export function useDisableBackGesture(): void {
  const navigation = useNavigation();

  useEffect(() => {
    const stack = navigation.getParent();
    stack?.setOptions({ gestureEnabled: false });
    return () => stack?.setOptions({ gestureEnabled: true });
  }, [navigation]);

  useFocusEffect(
    useCallback(() => {
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => true);
      return () => subscription.remove();
    }, []),
  );
}
