import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Calls `onExit` when the screen is removed from its stack, but not when another screen covers it. */
export function useScreenExit({ onExit }: { onExit: () => void }): void {
  const navigation = useNavigation();
  useEffect(() => navigation.addListener('beforeRemove', onExit), [navigation, onExit]);
}
