import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { useRef } from 'react';
import { useAnalytics } from '#/analytics/useAnalytics';
import { cartButtonScreenWhitelist } from '#/foundation/settings/cartButtonScreenWhitelist';
import { ScreenNames } from '#/foundation/settings/screenNames';
import appStateSelectors from '#/state/appStateSelectors';
import { setShowActionSheet, setShowCartButton } from '#/state/appStateSlice';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';

/** The screens that show the order confirmation sheet. */
const actionSheetScreenWhitelist: ReadonlySet<string> = new Set([ScreenNames.Menu]);

type Navigation = Pick<NavigationContainerRef<ParamListBase>, 'isReady' | 'getCurrentRoute'>;

/** Reports screen views, and shows the cart button and the order sheet only on the screens that have them. */
export function useNavigationScreenViewAnalytics(navigationRef: Navigation) {
  const dispatch = useCustomDispatch();
  const { logScreenView, logViewCart, setDefaultEventParameters } = useAnalytics();
  const showsCartButton = useAppSelector(appStateSelectors.showCartButtonSelector);
  const showsActionSheet = useAppSelector(appStateSelectors.showOrderConfirmationActionSheetSelector);
  const lastScreen = useRef<string>(undefined);

  const focusedScreen = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined);

  const onReady = () => {
    lastScreen.current = focusedScreen();
  };

  const onNavigationStateChange = () => {
    const current = focusedScreen();
    if (!current) return;

    if (current !== lastScreen.current) {
      const previous = lastScreen.current;
      lastScreen.current = current;
      setDefaultEventParameters({ previous_screen_name: previous, screen_name: current });
      if (current === ScreenNames.CartScreen) logViewCart();
      // The menu reports its categories itself, each by its own name.
      else if (current !== ScreenNames.ProductCategoryScreen) logScreenView({ screen_name: current });
    }

    const cartButton = cartButtonScreenWhitelist.has(current);
    if (cartButton !== showsCartButton) dispatch(setShowCartButton(cartButton));
    const actionSheet = actionSheetScreenWhitelist.has(current);
    if (actionSheet !== showsActionSheet) dispatch(setShowActionSheet(actionSheet));
  };

  return { onNavigationStateChange, onReady, navigationRef };
}
