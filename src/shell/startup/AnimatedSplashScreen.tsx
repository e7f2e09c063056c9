import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Navigators } from '#/foundation/settings/screenNames';
import { SplashScreenContent } from './SplashScreenContent';
import { startTimes, useStartup } from './useStartup';

/** The first screen of every start. */
export function AnimatedSplashScreen() {
  const navigation = useNavigation();
  const nextScreen = useStartup();

  useEffect(() => {
    if (!nextScreen) return;
    const timer = setTimeout(() => {
      const replacement = StackActions.replace(Navigators.LandingNavigator, { screen: nextScreen });
      // Without the target it would replace whatever a link has opened above the splash screen meanwhile.
      navigation.dispatch({ ...replacement, target: navigation.getState()?.key });
    }, startTimes.hold);
    return () => clearTimeout(timer);
  }, [nextScreen, navigation]);

  return <SplashScreenContent />;
}
