import { CommonActions, StackActions, useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

/**
 * Goes back at most once, however often it is called. Does nothing once the customer has left the screen, so that a
 * late answer can't close the next one.
 */
export function useGoBack(steps = 1) {
  const navigation = useNavigation();
  const hasGoneBack = useRef(false);
  return {
    goBack: () => {
      if (hasGoneBack.current || !navigation.isFocused()) return;
      hasGoneBack.current = true;
      if (navigation.canGoBack())
        navigation.dispatch(steps === 1 ? CommonActions.goBack() : StackActions.pop(steps));
    },
    resetGoBack: () => {
      hasGoneBack.current = false;
    },
  };
}
