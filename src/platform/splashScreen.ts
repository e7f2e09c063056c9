import * as SplashScreen from 'expo-splash-screen';
import * as SystemUI from 'expo-system-ui';
import { quietly } from '#/platform/quietly';

/** Keeps the system's splash screen visible until `hideSplashScreen` is called. */
export const keepSplashScreen = (): Promise<void> => quietly(() => SplashScreen.preventAutoHideAsync());

export const hideSplashScreen = (): Promise<void> => quietly(() => SplashScreen.hideAsync());

/** Sets the colour behind the app's views. */
export const setSystemBackground = (color: string): Promise<void> =>
  quietly(() => SystemUI.setBackgroundColorAsync(color));
