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
  /** Called with whether the pizza was added to the cart or its deal, before the next screen opens. */
  onSettled?: (isDone: boolean) => void;
};

/**
 * Loads the pizza that the route names, and adds the built pizza to the cart or to its deal. Components that use this
 * hook don't render again when a topping changes.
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

  // Read once, since the deal leaves its builder when it is added, a moment before this screen closes.
  const [isSingleStepDeal] = useState(() => dealBuilderSelectors.isSingleStepDealSelector(getState()));
  const updateMode = getUpdateMode({
    isDeal: Boolean(dealStep),
    isCartItem: Boolean(cartItemId),
    // An abandoned deal may still be in its builder, and has nothing to do with a pizza ordered on its own.
    isSingleStepDeal: Boolean(dealStep) && isSingleStepDeal,
  });

  /** Resolves to whether the cart, or the deal being built, has taken the pizza. */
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
    // A message about an earlier try no longer applies.
    hideToast();
    // Kept here, since adding the pizza empties the builder.
    const pizza = getState().pizzaBuilder;
    // This screen's pizza may still be loading, while the previous one is shown.
    if (!pizza.builder.id) return;
    const isDone = await put(pizza);
    // A customer who has gone elsewhere in the meantime stays there.
    const leadsOn = isOnTop();
    const isAddition = updateMode === UpdateModes.addToCart || updateMode === UpdateModes.addDealToCart;
    if (isDone && isAddition) void logAddPizzaToCart(pizza, dealName, dealId);
    // The deal has the pizza now, so the next screen must not find it in the builder, unless it is already another one.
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
    /** Adds or updates the pizza. Further presses do nothing until that is done. */
    handleAddToCart: async (addition: Addition = {}): Promise<void> => {
      // A screen that is closing ignores presses.
      if (isOnTop()) await run(() => write(addition));
    },
    handleCancel: (shouldGoBack = true): void => {
      // If another screen is open above, the builder contains its pizza.
      if (isOnTop()) actions.clearPizzaBuilder();
      const { builderID, isSingleStepDealSelector } = dealBuilderSelectors;
      // The customer may be leaving this deal for another, which is in the builder by now.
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
