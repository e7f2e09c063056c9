import { type CartItem, editDeal, isPizzaSelection, isWingsSelection } from 'client-core';
import type { OneProductDealProps } from '#/features/deals/list/OneProductDeal';
import { useDealPress } from '#/features/deals/list/useDealPress';
import { useReportDealPress } from '#/features/deals/useReportDealPress';
import { showToast } from '#/platform/toast';
import { useAppSelector, useAppStore } from '#/state/storeHooks';

/** Reopens a deal of the cart with the choices it was made from. One of a single product opens over the cart. */
export function useEditDealLine() {
  const { dispatch, getState } = useAppStore();
  const { pressDeal, oneProductDeal } = useDealPress();
  const reportPress = useReportDealPress();
  const { line } = oneProductDeal;
  const choice = useAppSelector(({ order }) => line && order.dealHistory[line.cartItemId]?.stepSelections[0]);
  const product = choice && !isPizzaSelection(choice) && !isWingsSelection(choice) ? choice : undefined;

  return {
    handleEditDeal: async (pressed: CartItem): Promise<void> => {
      // First the choices, then the deal: starting another deal would drop them.
      await dispatch(editDeal(pressed));
      if (!(pressed.cartItemId in getState().order.dealHistory)) askToChooseAgain();
      reportPress(pressed);
      await pressDeal(pressed.id, pressed);
    },
    editedOneProductDeal: { ...oneProductDeal, choice: product } satisfies OneProductDealProps,
  };
}

/** For a deal whose choices neither this run nor the cart tells. */
function askToChooseAgain() {
  showToast({
    type: 'infoToast',
    text1: 'Please choose your items again',
    text2: 'Your cart keeps this deal as it was until you update it.',
    visibilityTime: 6000,
  });
}
