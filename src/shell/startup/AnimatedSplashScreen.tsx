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
      // `target` is needed because a link may have opened a screen above this one, which would be replaced instead.
      navigation.dispatch({ ...replacement, target: navigation.getState()?.key });
    }, startTimes.hold);
    return () => clearTimeout(timer);
  }, [nextScreen, navigation]);

  return <SplashScreenContent />;
}
