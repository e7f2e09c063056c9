import { ItemTypes, type MenuProduct } from 'client-core';
import { useState } from 'react';
import { UpdateModes } from '#/features/builder-parts/UpdateModes';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { openScreen } from '#/navigation/navigationRef';
import type { DealStepScreenParams } from '#/navigation/routeParameters';
import { useGoBack } from '#/navigation/useGoBack';
import { useOwnScreen } from '#/navigation/useOwnScreen';
import { useAppStore } from '#/state/storeHooks';
import { useDealBuilderActions } from '../useDealBuilderActions';
import { useDealNavigation } from '../useDealNavigation';
import { useFillOnlyStep } from '../useFillOnlyStep';
import { useLetGoOfSentDeal } from '../useLetGoOfSentDeal';

const stack = Navigators.MenuNavigator;

/** Handles a press on a product: fries, wings and melts open their own choices, anything else fills the step. */
export function useChooseDealProduct(step: DealStepScreenParams, openFries: (fries: MenuProduct) => void) {
  const { dealId, dealName, dealStep, dealStepIndex, isMultiStepDeal, cartItemId } = step;
  const { getState } = useAppStore();
  const { goBack } = useGoBack();
  const { isOnTop, leave } = useOwnScreen();
  const { navigate } = useDealNavigation();
  const { handleAddToDeal } = useDealBuilderActions();
  const { isSending, fillOnlyStep } = useFillOnlyStep();
  const [takenId, setTakenId] = useState<string>();
  useLetGoOfSentDeal(dealId);

  const take = async (selection: MenuProduct): Promise<void> => {
    if (isMultiStepDeal) {
      handleAddToDeal({ step: dealStepIndex, selection });
      return goBack();
    }
    if (isSending) return;
    setTakenId(selection.id);
    const isDone = await fillOnlyStep({ selection, cartItemId });
    const updateMode = cartItemId ? UpdateModes.updateDealInCart : UpdateModes.addDealToCart;
    if (!isDone) return;
    // A customer who has gone elsewhere in the meantime stays there.
    if (isOnTop()) navigate({ dealId, updateMode });
    else leave();
  };

  const choose = (product: MenuProduct): void => {
    const choice = { dealId, dealName, dealStepIndex };
    if (product.name.toLowerCase().includes('fries')) {
      const kept = getState().dealBuilder.stepSelections[dealStepIndex];
      return openFries(kept && 'options' in kept && kept.id === product.id ? kept : product);
    }
    if (product.type === ItemTypes.WINGS) {
      const line = getState().order.cart?.items.find((item) => item.cartItemId === cartItemId);
      return openScreen(stack, ScreenNames.WingsScreen, {
        ...choice,
        // The wings builder loads the first recipe of its step.
        dealStep: { ...dealStep, recipes: [product] },
        isComboDeal: true,
        isSingleStepWingDeal: !isMultiStepDeal,
        cartItem: isMultiStepDeal ? undefined : line,
      });
    }
    if (product.type === ItemTypes.MELT) {
      const dealInfo = { ...choice, dealStep, isMultiStepDeal };
      const params = { itemId: product.id, isMelt: true, dealInfo, cartItemId };
      return openScreen(stack, ScreenNames.PizzaInterstitialModal, params);
    }
    void take(product);
  };

  return { choose, take, sendingId: isSending ? takenId : undefined };
}
