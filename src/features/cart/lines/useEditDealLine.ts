import { type CartItem, editDeal, isPizzaSelection, isWingsSelection } from 'client-core';
import type { OneProductDealProps } from '#/features/deals/list/OneProductDeal';
import { useDealPress } from '#/features/deals/list/useDealPress';
import { useReportDealPress } from '#/features/deals/useReportDealPress';
import { showToast } from '#/platform/toast';
import { useAppSelector, useAppStore } from '#/state/storeHooks';

/**
 * Opens a deal of the cart for editing, with its current choices. A deal of a single product opens in a popup over the
 * cart.
 */
export function useEditDealLine() {
  const { dispatch, getState } = useAppStore();
  const { pressDeal, oneProductDeal } = useDealPress();
  const reportPress = useReportDealPress();
  const { line } = oneProductDeal;
  const choice = useAppSelector(({ order }) => line && order.dealHistory[line.cartItemId]?.stepSelections[0]);
  const product = choice && !isPizzaSelection(choice) && !isWingsSelection(choice) ? choice : undefined;

  return {
    handleEditDeal: async (pressed: CartItem): Promise<void> => {
      // The choices must be restored before the deal is opened, because starting another deal would drop them.
      await dispatch(editDeal(pressed));
      if (!(pressed.cartItemId in getState().order.dealHistory)) askToChooseAgain();
      reportPress(pressed);
      await pressDeal(pressed.id, pressed);
    },
    editedOneProductDeal: { ...oneProductDeal, choice: product } satisfies OneProductDealProps,
  };
}

/** For a deal whose choices can't be restored. */
function askToChooseAgain() {
  showToast({
    type: 'infoToast',
    text1: 'Please choose your items again',
    text2: 'Your cart keeps this deal as it was until you update it.',
    visibilityTime: 6000,
  });
}
