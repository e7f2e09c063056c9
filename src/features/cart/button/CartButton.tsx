import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useHasPassed } from '#/state/useHasPassed';
import { FloatingCartButton } from './FloatingCartButton';

/** The duration of the menu's opening transition, in milliseconds. */
const timeOfMenu = 500;

/** The floating button that opens the cart. It is rendered after the menu, so as not to delay that. */
export function CartButton() {
  const isDue = useAppSelector(appStateSelectors.showCartButtonSelector);
  const isDrawn = useHasPassed(timeOfMenu, isDue);

  return isDrawn && <FloatingCartButton />;
}

export default CartButton;
