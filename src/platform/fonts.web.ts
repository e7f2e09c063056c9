import { loadAsync } from 'expo-font';
import { quietly } from '#/platform/quietly';

/** Texts show in a font of the browser until their own has arrived. */
export const loadFonts = () =>
  quietly(() =>
    loadAsync({
      'BrevaroFont-Regular': require('../../assets/fonts/BrevaroFont-Regular.ttf'),
      'OpenSans-Bold': require('../../assets/fonts/OpenSans-Bold.ttf'),
      'OpenSans-ExtraBold': require('../../assets/fonts/OpenSans-ExtraBold.ttf'),
      'OpenSans-Italic': require('../../assets/fonts/OpenSans-Italic.ttf'),
      'OpenSans-Light': require('../../assets/fonts/OpenSans-Light.ttf'),
      'OpenSans-Regular': require('../../assets/fonts/OpenSans-Regular.ttf'),
      'OpenSans-SemiBold': require('../../assets/fonts/OpenSans-SemiBold.ttf'),
    }),
  );
