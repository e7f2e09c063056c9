import appStateSelectors from '#/state/appStateSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useHasPassed } from '#/state/useHasPassed';
import { FloatingCartButton } from './FloatingCartButton';

/** Milliseconds in which the menu comes in. */
const timeOfMenu = 500;

/** Floats over the menu and leads to the cart. At a start the menu is drawn first. */
export function CartButton() {
  const isDue = useAppSelector(appStateSelectors.showCartButtonSelector);
  const isDrawn = useHasPassed(timeOfMenu, isDue);

  return isDrawn && <FloatingCartButton />;
}

export default CartButton;
