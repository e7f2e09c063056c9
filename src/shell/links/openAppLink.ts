import { getStateFromPath } from '@react-navigation/native';
import { navigationRef, openScreen } from '#/shell/navigationRef';
import { pathOf } from './linkParts';
import { appPrefix, linkRoutes } from './linkRoutes';

/** Opens the screen of a link of the app's own scheme. Only the path counts: a query would reach the screen's parameters. */
export function openAppLink(link: string): void {
  if (!link.startsWith(appPrefix) || !navigationRef.isReady()) return;
  const route = getStateFromPath(pathOf(link).slice(appPrefix.length), linkRoutes)?.routes.at(-1);
  const screen = route?.state?.routes.at(-1);
  if (route && screen) openScreen(route.name, screen.name, screen.params);
  else if (route) navigationRef.navigate(route.name);
}
