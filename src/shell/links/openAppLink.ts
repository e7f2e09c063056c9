import { getStateFromPath } from '@react-navigation/native';
import { pathOf } from '#/navigation/linkParts';
import { appPrefix, linkRoutes } from '#/navigation/linkRoutes';
import { navigationRef, openRoute } from '#/navigation/navigationRef';

/** Opens the screen of a link of the app's own scheme. Only the path counts: a query would reach the screen's parameters. */
export function openAppLink(link: string): void {
  if (!link.startsWith(appPrefix) || !navigationRef.isReady()) return;
  const route = getStateFromPath(pathOf(link).slice(appPrefix.length), linkRoutes)?.routes.at(-1);
  const screen = route?.state?.routes.at(-1);
  if (route && screen) openRoute(route.name, screen.name, screen.params);
  else if (route) navigationRef.navigate(route.name);
}
