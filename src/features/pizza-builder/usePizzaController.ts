import { useNavigation } from '@react-navigation/native';
import type { PizzaBuilderState } from 'client-core';
import { useState } from 'react';
import { useStore } from 'react-redux';
import { useAnalytics } from '#/analytics/useAnalytics';
import { getUpdateMode, UpdateModes } from '#/features/builder-parts/UpdateModes';
import dealBuilderSelectors from '#/features/deals/dealBuilderSelectors';
import { useDealBuilderActions } from '#/features/deals/useDealBuilderActions';
import { useDealNavigation } from '#/features/deals/useDealNavigation';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { useOwnScreen } from '#/navigation/useOwnScreen';
import { hideToast } from '#/platform/toast';
import type { RootState } from '#/state/rootState';
import { useOneAtATime } from '#/state/useOneAtATime';
import { useLoadedPizza } from './useLoadedPizza';
import { usePizzaBuilderActions } from './usePizzaBuilderActions';
import { usePizzaTask } from './usePizzaTask';

export type PizzaControllerOptions = { itemId?: string; fromModal?: boolean };

type WriteCallbacks = {
  onSuccess?: () => void;
  /** After either outcome. */
  onSettled?: () => void;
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
  const { getState } = useStore<RootState>();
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

  const fillStep = (selection: PizzaBuilderState) => handleAddToDeal({ step: dealStepIndex, selection });
  const moveOn = () => navigate({ dealId, updateMode, cartItemId });

  const write = async ({ onSuccess, onSettled }: WriteCallbacks): Promise<boolean> => {
    // What it says of an earlier try no longer holds.
    hideToast();
    // An addition empties the builder.
    const pizza = getState().pizzaBuilder;
    // The screen may still show the pizza before while its own is on the way.
    if (!pizza.builder.id) return false;
    let isDone = false;
    /** Nobody is taken along who has gone elsewhere in the meantime. */
    let leadsOn = false;
    const finish = () => {
      isDone = true;
      leadsOn = Boolean(dealStep) && isOnTop();
      onSuccess?.();
    };
    switch (updateMode) {
      case UpdateModes.updateCart:
        await actions.updatePizza({ cartItemId, onSuccess: finish });
        if (isDone) leave();
        break;
      case UpdateModes.addToDeal:
      case UpdateModes.updateDeal:
        fillStep(pizza);
        finish();
        break;
      case UpdateModes.addToCart:
        await actions.addPizzaToCartFunction({ onSuccess: finish });
        if (isDone) void logAddPizzaToCart(pizza, dealName, dealId);
        break;
      case UpdateModes.addDealToCart:
        fillStep(pizza);
        await handleAddDealToCart({ onSuccess: finish });
        if (isDone) void logAddPizzaToCart(pizza, dealName, dealId);
        break;
      case UpdateModes.updateDealInCart:
        fillStep(pizza);
        await actions.updateDeal({ cartItemId, onSettled: finish });
    }
    // The deal holds the pizza now; the next screen must not find it here.
    if (isDone && dealStep) actions.clearPizzaBuilder();
    onSettled?.();
    if (leadsOn) moveOn();
    else if (isDone && dealStep) leave();
    return isDone;
  };

  return {
    ...actions,
    ...query,
    updateMode,
    /** One press, one write. */
    handleAddToCart: async (callbacks: WriteCallbacks = {}): Promise<void> => {
      // A screen that is on its way out takes no press.
      if (isOnTop()) await run(() => write(callbacks));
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
