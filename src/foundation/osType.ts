import { Platform } from 'react-native';

/** Exactly one of them is true. A browser counts as Android. */
export const osType = {
  isAndroid: () => Platform.OS !== 'ios',
  isIos: () => Platform.OS === 'ios',
};
