import { type CartItem, editDeal } from 'client-core';
import { UpdateModes } from '#/features/builder-parts/UpdateModes';
import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { openScreen } from '#/navigation/navigationRef';
import { useCustomDispatch } from '#/state/storeHooks';

/** Reopens a deal of the cart with the choices it was made from. */
export function useEditDealLine(): (line: CartItem) => void {
  const dispatch = useCustomDispatch();
  return (line) => {
    void dispatch(editDeal(line));
    openScreen(Navigators.MenuNavigator, ScreenNames.MultiStepDealScreen, {
      itemId: line.id,
      cartItemId: line.cartItemId,
      updateMode: UpdateModes.updateDeal,
    });
  };
}
