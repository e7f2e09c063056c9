import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Tells when the screen leaves its stack, by whatever way; one that only covers it doesn't count. */
export function useScreenExit({ onExit }: { onExit: () => void }): void {
  const navigation = useNavigation();
  useEffect(() => navigation.addListener('beforeRemove', onExit), [navigation, onExit]);
}
