import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

/** Goes back one step only, however often it is asked to before the screen is gone. */
export function useGoBack() {
  const navigation = useNavigation();
  const hasGoneBack = useRef(false);
  return {
    goBack: () => {
      if (hasGoneBack.current) return;
      hasGoneBack.current = true;
      if (navigation.canGoBack()) navigation.goBack();
    },
    resetGoBack: () => {
      hasGoneBack.current = false;
    },
  };
}
