import { type CartItem, editDeal, isPizzaSelection, isWingsSelection } from 'client-core';
import type { OneProductDealProps } from '#/features/deals/list/OneProductDeal';
import { useDealsList } from '#/features/deals/list/useDealsList';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';

/** Reopens a deal of the cart with the choices it was made from. One of a single product opens over the cart. */
export function useEditDealLine() {
  const dispatch = useCustomDispatch();
  const deals = useDealsList({ editing: true, skipGetDeals: true });
  const { dealBuilder: deal, dealLineBeingEdited: line, closeInterstitial: close } = deals;
  const choice = useAppSelector(({ order }) => line && order.dealHistory[line.cartItemId]?.stepSelections[0]);
  const product = choice && !isPizzaSelection(choice) && !isWingsSelection(choice) ? choice : undefined;

  return {
    handleEditDeal: async (pressed: CartItem): Promise<void> => {
      // First the choices, then the deal: starting another deal would drop them.
      await dispatch(editDeal(pressed));
      await deals.handleDealPress(pressed.id, pressed);
    },
    editedOneProductDeal: { deal, line, choice: product, close } satisfies OneProductDealProps,
  };
}
