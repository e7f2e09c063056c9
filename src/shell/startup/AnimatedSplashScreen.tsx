import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Navigators } from '#/foundation/screenNames';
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
      const replacement = StackActions.replace(Navigators.LandingNavigator, { screen: nextScreen });
      // Without the target it would replace whatever a link has opened above the splash screen meanwhile.
      navigation.dispatch({ ...replacement, target: navigation.getState()?.key });
    }, hold);
  }, [nextScreen, navigation]);

  return <SplashScreenContent />;
}
