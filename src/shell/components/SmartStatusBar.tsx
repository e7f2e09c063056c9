import { StatusBar } from 'react-native';
import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';

/** The system's status bar, styled as the focused screen requested. */
export function SmartStatusBar() {
  const style = useAppSelector(appStateSelectors.statusBarColorSelector);
  return <StatusBar animated barStyle={style === 'light' ? 'light-content' : 'dark-content'} />;
}
