/*
 * Prepares the splash screen as soon as it is loaded, then imports the rest of the app and swaps
 * it in for the splash content.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { showNativeAlert } from '#/platform/nativeAlert';
import { keepSplashScreen, setSystemBackground } from '#/platform/splashScreen';
import { SplashScreenContent } from './startup/SplashScreenContent';

void setSystemBackground('transparent');
void keepSplashScreen();

/** Shows the splash screen while the rest of the app loads; in a browser that is a second script. */
export function Start() {
  const [App, setApp] = useState<ComponentType>();
  // The component is wrapped in a function because React would call a bare one as a state updater.
  useEffect(() => readApp((app) => setApp(() => app)), []);
  return App ? <App /> : <SplashScreenContent />;
}

function readApp(onRead: (app: ComponentType) => void): void {
  import('./App').then(
    ({ App }) => onRead(App),
    (error: unknown) => {
      recordAppError({ file: 'Start', location: 'readApp', message: error });
      // The button repeats the import with the same callback, so the customer can try as often as
      // needed.
      showNativeAlert({
        title: 'The app could not be loaded',
        message: 'Please check your connection and try again.',
        buttons: [{ text: 'Try Again', onPress: () => readApp(onRead) }],
      });
    },
  );
}
