import { Platform } from 'react-native';

/** Exactly one is true; a browser counts as Android. */
export const osType = {
  isAndroid: () => Platform.OS !== 'ios',
  isIos: () => Platform.OS === 'ios',
};
