import { addEventListener } from '@react-native-community/netinfo';

/** Calls the listener when the phone goes online or offline. Returns a function that stops this. */
export function onConnectionChange(listener: (isOnline: boolean) => void): () => void {
  let wasOnline = true;
  return addEventListener(({ isConnected }) => {
    if (isConnected === null || isConnected === wasOnline) return;
    wasOnline = isConnected;
    listener(isConnected);
  });
}
