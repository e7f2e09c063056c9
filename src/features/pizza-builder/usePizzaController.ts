import { useNavigation } from '@react-navigation/native';
import type { PizzaBuilderState } from 'client-core';
import { useState } from 'react';
import { useAnalytics } from '#/analytics/useAnalytics';
import { getUpdateMode, UpdateModes } from '#/features/builder-parts/UpdateModes';
import dealBuilderSelectors from '#/features/deals/dealBuilderSelectors';
import { useDealBuilderActions } from '#/features/deals/useDealBuilderActions';
import { useDealNavigation } from '#/features/deals/useDealNavigation';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { useOwnScreen } from '#/navigation/useOwnScreen';
import { hideToast } from '#/platform/toast';
import { useAppStore } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';
import { useLoadedPizza } from './useLoadedPizza';
import { usePizzaBuilderActions } from './usePizzaBuilderActions';
import { usePizzaTask } from './usePizzaTask';

export type PizzaControllerOptions = { itemId?: string; fromModal?: boolean };

type Addition = {
  /** Hears whether the pizza is in the cart or its deal, before the way leads on. */
  onSettled?: (isDone: boolean) => void;
};

/**
 * Loads the pizza that the route names, and does with what is built of it what the route asks for. Whoever uses it
 * doesn't render again for a choice.
 */
export function usePizzaController({ itemId = '', fromModal = false }: PizzaControllerOptions = {}) {
  const task = usePizzaTask(fromModal);
  const { cartItemId, dealId, dealName, dealStep, dealStepIndex } = task;
  const actions = usePizzaBuilderActions();
  const query = useLoadedPizza({
    task,
    itemId: itemId || task.itemId,
    actions,
    choosesItself: fromModal,
  });
  const { getState } = useAppStore();
  const { isOnTop, leave } = useOwnScreen();
  const { handleAddToDeal, handleAddDealToCart, handleClearDealBuilder } = useDealBuilderActions();
  const { navigate } = useDealNavigation();
  const { logAddPizzaToCart } = useAnalytics();
  const isOneOpen = useIsOneOpen();
  const { run } = useOneAtATime();

  // The deal leaves its builder with the addition, and the screen a moment later.
  const [isSingleStepDeal] = useState(() => dealBuilderSelectors.isSingleStepDealSelector(getState()));
  const updateMode = getUpdateMode({
    isDeal: Boolean(dealStep),
    isCartItem: Boolean(cartItemId),
    // A deal that was left behind has nothing to do with a pizza of its own.
    isSingleStepDeal: Boolean(dealStep) && isSingleStepDeal,
  });

  /** Gives whether the cart, or the deal being built, has taken the pizza. */
  const put = async (pizza: PizzaBuilderState): Promise<boolean> => {
    if (dealStep) handleAddToDeal({ step: dealStepIndex, selection: pizza });
    switch (updateMode) {
      case UpdateModes.addToCart:
        return actions.addPizzaToCartFunction();
      case UpdateModes.updateCart:
        return actions.updatePizza({ cartItemId });
      case UpdateModes.addDealToCart:
        return handleAddDealToCart();
      case UpdateModes.updateDealInCart:
        return actions.updateDeal({ cartItemId });
      default:
        return true;
    }
  };

  const write = async ({ onSettled }: Addition): Promise<void> => {
    // What it says of an earlier try no longer holds.
    hideToast();
    // An addition empties the builder.
    const pizza = getState().pizzaBuilder;
    // The screen may still show the pizza before while its own is on the way.
    if (!pizza.builder.id) return;
    const isDone = await put(pizza);
    // A customer who has gone elsewhere in the meantime isn't taken along.
    const leadsOn = isOnTop();
    const isAddition = updateMode === UpdateModes.addToCart || updateMode === UpdateModes.addDealToCart;
    if (isDone && isAddition) void logAddPizzaToCart(pizza, dealName, dealId);
    // The deal holds the pizza now; the next screen must not find it here. By now there may be another one.
    if (isDone && dealStep && getState().pizzaBuilder === pizza) actions.clearPizzaBuilder();
    onSettled?.(isDone);
    if (!isDone) return;
    if (dealStep && leadsOn) navigate({ dealId, updateMode, cartItemId });
    else leave();
  };

  return {
    ...actions,
    ...query,
    updateMode,
    /** One press, one write. */
    handleAddToCart: async (addition: Addition = {}): Promise<void> => {
      // A screen that is on its way out takes no press.
      if (isOnTop()) await run(() => write(addition));
    },
    handleCancel: (shouldGoBack = true): void => {
      actions.clearPizzaBuilder();
      const { builderID, isSingleStepDealSelector } = dealBuilderSelectors;
      // Another deal may have been begun to leave this one.
      const isOwnDeal = builderID(getState()) === dealId && isSingleStepDealSelector(getState());
      const isStillBuilt = isOneOpen(ScreenNames.DealPizzaScreen, ScreenNames.MultiStepDealScreen);
      if (isOwnDeal && !isStillBuilt) handleClearDealBuilder();
      if (shouldGoBack) leave();
    },

    cartItemId,
    dealId,
    dealName,
    dealStep,
    promotionDefinition: task.promotionDefinition,
    navParams: task.navParams,
  };
}

function useIsOneOpen() {
  const navigation = useNavigation();
  return (...screens: string[]) =>
    Boolean(navigation.getState()?.routes.some(({ name }) => screens.includes(name)));
}
