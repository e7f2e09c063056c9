import { useEffect } from 'react';
import { leaveSplashScreen } from '../splashRoute';
import { SplashScreenContent } from './SplashScreenContent';
import { useStartup } from './useStartup';

/** Milliseconds that the splash stays once it is known what follows. */
const hold = 2000;

/** The first screen of every start. */
export function AnimatedSplashScreen() {
  const nextScreen = useStartup();

  useEffect(() => {
    if (nextScreen) setTimeout(() => leaveSplashScreen(nextScreen), hold);
  }, [nextScreen]);

  return <SplashScreenContent />;
}
