/*
 * Joins the request, the sorting and the two ways of taking a deal into one object for the screen.
 * A deal is either added to the cart at once from its ready payload, or loaded and opened through
 * `useDealPress`.
 */
import { type CartItemInput, type DealProduct, useAddCartItemMutation } from 'client-core';
import { useAnalytics } from '#/analytics/useAnalytics';
import { addItemToCartWithCallbacks } from '#/features/builder-parts/addItemToCartWithCallbacks';
import { useGetQuickAddDeals } from '#/features/product-cards/useGetQuickAddDeals';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { useOneAtATime } from '#/state/useOneAtATime';
import { useReportDealPress } from '../useReportDealPress';
import { useDealPress } from './useDealPress';
import { useDealSorting } from './useDealSorting';
import { useStoreDeals } from './useStoreDeals';

/** The sorted list of the store's deals, and the handler for pressing one. */
export function useDealsList() {
  const { data, ...request } = useStoreDeals();
  // Hidden deals are dropped before the sorting, so they take up no position and don't count
  // towards "middle" or "bottom".
  const visibleDeals = (data?.products ?? []).filter(({ hidden }) => !hidden);
  const products = useDealSorting({ deals: visibleDeals });
  const quickAddDealIds = useGetQuickAddDeals();
  const { pressDeal, loadingDealId, oneProductDeal } = useDealPress();
  const reportPress = useReportDealPress();
  const { logAddDealToCart } = useAnalytics();
  const [addItemToCart] = useAddCartItemMutation();
  const { run, running } = useOneAtATime();

  const addDeal = (item: CartItemInput) =>
    addItemToCartWithCallbacks({
      item,
      quantity: 1,
      addItemToCart,
      onSuccess: (line) => void logAddDealToCart(line),
      onError: (error) =>
        recordAppError({ file: 'useDealsList', location: 'handleQuickAddDealToCart', message: error }),
    });

  // `data` stays undefined until there is an answer, which lets the screen tell waiting from an
  // empty list.
  return {
    ...request,
    data: data && { ...data, products },
    oneProductDeal,
    // Covers both ways: the deal being loaded by a press, and the ids that `addDealAtOnce` hands
    // to `run`.
    isBusy: ({ id }: DealProduct) => id === loadingDealId || running.includes(id),
    /** The cart line of a deal that is added with one tap. */
    quickAddOf: ({ id, quickAddPayload }: DealProduct) =>
      (quickAddDealIds[id] && quickAddPayload) || undefined,
    addDealAtOnce: (item: CartItemInput) => run(() => addDeal(item), item.id),
    pressDeal: (deal: DealProduct) => {
      // The index is the deal's place among the visible deals before the sorting, so the lineup's
      // card isn't counted.
      reportPress(deal, { index: visibleDeals.findIndex(({ id }) => id === deal.id) });
      return pressDeal(deal.id);
    },
  };
}
