import { type ComponentType, useEffect, useState } from 'react';
import { keepSplashScreen, setSystemBackground } from '#/platform/splashScreen';
import { SplashScreenContent } from './startup/SplashScreenContent';

void setSystemBackground('transparent');
void keepSplashScreen();

/** Shows the splash screen before the app is read, which a browser fetches as a second script. */
export function Start() {
  const [App, setApp] = useState<ComponentType>();
  useEffect(() => {
    void import('./App').then((module) => setApp(() => module.App));
  }, []);
  return App ? <App /> : <SplashScreenContent />;
}
