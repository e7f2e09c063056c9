import { getStateFromPath } from '@react-navigation/native';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { pathOf } from '#/navigation/linkParts';
import { appPrefix, linkRoutes } from '#/navigation/linkRoutes';
import { navigationRef, openRoute } from '#/navigation/navigationRef';

/**
 * Opens the screen that a link of the app's own scheme names. The link's query is ignored; it would end up in the
 * screen's parameters.
 */
export function openAppLink(link: string): void {
  if (!link.startsWith(appPrefix) || !navigationRef.isReady()) return;
  const { stack, screen } = routeOf(link);
  if (stack && screen) openRoute(stack.name, screen.name, screen.params);
  else if (stack) navigationRef.navigate(stack.name);
}

/** Whether the screen that a link names needs a cart. The rewards and the inbox can be opened without one. */
export function needsCart(link: string): boolean {
  const { stack, screen } = routeOf(link);
  const isOpen = screen?.name === ScreenNames.VellRewards || screen?.name === ScreenNames.Inbox;
  return stack?.name === Navigators.MenuNavigator && !isOpen;
}

function routeOf(link: string) {
  const stack = getStateFromPath(pathOf(link).slice(appPrefix.length), linkRoutes)?.routes.at(-1);
  return { stack, screen: stack?.state?.routes.at(-1) };
}
