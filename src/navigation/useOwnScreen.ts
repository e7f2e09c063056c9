import { StackActions, useNavigation, useRoute } from '@react-navigation/native';

/** For whoever waits for an answer: by then their screen may be gone, or another one lie over it. */
export function useOwnScreen() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const place = () => navigation.getState()?.routes.findIndex((route) => route.key === key) ?? -1;

  return {
    /** Whether the screen is still in its stack. */
    isOpen: () => place() >= 0,
    /** Whether it is the one that shows. */
    isOnTop: () => navigation.isFocused(),
    /** Takes it out of the stack, for a count above one with those right below it, and none that lies over it. */
    leave: (count = 1) => {
      if (place() > 0) {
        navigation.dispatch({ ...StackActions.pop(count), source: key, target: navigation.getState()?.key });
      } else if (place() === 0 && navigation.canGoBack()) {
        navigation.goBack();
      }
    },
  };
}
