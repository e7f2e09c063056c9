import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Navigators } from '#/foundation/screenNames';
import { isOnSplashScreen } from '../splashRoute';
import { SplashScreenContent } from './SplashScreenContent';
import { useStartup } from './useStartup';

/** Milliseconds that the splash stays once it is known what follows. */
const hold = 2000;

/** The first screen of every start. */
export function AnimatedSplashScreen() {
  const navigation = useNavigation();
  const nextScreen = useStartup();

  useEffect(() => {
    if (!nextScreen) return;
    setTimeout(() => {
      // A link may have opened another screen meanwhile.
      if (!isOnSplashScreen(navigation)) return;
      navigation.dispatch(StackActions.replace(Navigators.LandingNavigator, { screen: nextScreen }));
    }, hold);
  }, [nextScreen, navigation]);

  return <SplashScreenContent />;
}
