import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Tells each time the screen loses focus. */
export function useScreenBlur({ onBlur }: { onBlur: () => void }): void {
  const navigation = useNavigation();
  useEffect(() => navigation.addListener('blur', onBlur), [navigation, onBlur]);
}
