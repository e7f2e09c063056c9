import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/** For work that outlasts its screen, which may be closed or covered by the time an answer arrives. */
export function useOwnScreen() {
  const navigation = useNavigation();
  const { key } = useRoute();
  /** A link can reuse the route for another pizza or deal, which unmounts the component that waits. */
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  const place = () =>
    isMounted.current ? (navigation.getState()?.routes.findIndex((route) => route.key === key) ?? -1) : -1;

  return {
    /** Whether the screen is still in its stack. */
    isOpen: () => place() >= 0,
    /** Whether it is the visible screen. */
    isOnTop: () => isMounted.current && navigation.isFocused(),
    /**
     * Removes the screen from its stack, together with `count - 1` screens below it, and leaves those above it open.
     */
    leave: (count = 1) => {
      if (place() > 0) {
        navigation.dispatch({ ...StackActions.pop(count), source: key, target: navigation.getState()?.key });
      } else if (place() === 0 && navigation.canGoBack()) {
        navigation.goBack();
      }
    },
  };
}
