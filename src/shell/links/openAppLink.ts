import { getStateFromPath } from '@react-navigation/native';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { pathOf } from '#/navigation/linkParts';
import { appPrefix, linkRoutes } from '#/navigation/linkRoutes';
import { navigationRef, openRoute } from '#/navigation/navigationRef';

/** Opens the screen of a link of the app's own scheme. Only the path counts: a query would reach the screen's parameters. */
export function openAppLink(link: string): void {
  if (!link.startsWith(appPrefix) || !navigationRef.isReady()) return;
  const { stack, screen } = routeOf(link);
  if (stack && screen) openRoute(stack.name, screen.name, screen.params);
  else if (stack) navigationRef.navigate(stack.name);
}

/** Whether a link leads to a screen on the road of an order. The rewards and the inbox can be looked at before. */
export function needsCart(link: string): boolean {
  const { stack, screen } = routeOf(link);
  const isOpen = screen?.name === ScreenNames.VellRewards || screen?.name === ScreenNames.Inbox;
  return stack?.name === Navigators.MenuNavigator && !isOpen;
}

function routeOf(link: string) {
  const stack = getStateFromPath(pathOf(link).slice(appPrefix.length), linkRoutes)?.routes.at(-1);
  return { stack, screen: stack?.state?.routes.at(-1) };
}
