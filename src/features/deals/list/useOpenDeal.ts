/*
 * Works out which screen a deal starts on, puts the deal into the builder and then opens that
 * screen. With a cart line, the earlier choice goes along so that it can be changed.
 */
import type { CartItem, DealBuilder } from 'client-core';
import { useAnalytics } from '#/analytics/useAnalytics';
import { Navigators } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import { useAppStore } from '#/state/storeHooks';
import { dealDestination } from '../dealDestination';
import { showDealLoadError } from '../dealPress';
import { useDealBuilderActions } from '../useDealBuilderActions';

/** Starts building a deal and opens its screen. */
export function useOpenDeal() {
  // The store is read at the moment of the press, so changes to the deal history cause no render
  // here.
  const { getState } = useAppStore();
  const { handleSetDeal } = useDealBuilderActions();
  const { logCustomizeItem } = useAnalytics();

  return (deal: DealBuilder, line?: CartItem): void => {
    const choice = line && getState().order.dealHistory[line.cartItemId]?.stepSelections[0];
    const destination = dealDestination(deal, line && { line, choice });
    // Leaves before anything is set, so a deal without a screen doesn't stay behind in the
    // builder.
    if (!destination) return showDealLoadError();
    void handleSetDeal(deal, undefined, line?.cartItemId);
    const { screen, params, pizza } = destination;
    if (pizza) {
      void logCustomizeItem({
        currency: 'USD',
        item_id: pizza.id,
        tap_text: appCopy.getStarted,
        value: pizza.price ?? 0,
      });
    }
    openScreen(Navigators.MenuNavigator, screen, params);
  };
}
