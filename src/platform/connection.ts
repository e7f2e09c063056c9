import { addEventListener } from '@react-native-community/netinfo';

/** Tells whenever the phone loses its connection or has it again; gives back the function that ends it. */
export function onConnectionChange(listener: (isOnline: boolean) => void): () => void {
  let wasOnline = true;
  return addEventListener(({ isConnected }) => {
    if (isConnected === null || isConnected === wasOnline) return;
    wasOnline = isConnected;
    listener(isConnected);
  });
}
