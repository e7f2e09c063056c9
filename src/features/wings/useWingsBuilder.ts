import { useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { useStore } from 'react-redux';
import { prependPriceToText } from '#/features/builder-parts/prependPriceToText';
import { getUpdateMode, UpdateModes } from '#/features/builder-parts/UpdateModes';
import dealBuilderSelectors from '#/features/deals/dealBuilderSelectors';
import { useDealBuilderActions } from '#/features/deals/useDealBuilderActions';
import { appCopy } from '#/foundation/copy';
import type { RouteOf } from '#/navigation/routes';
import { useOwnScreen } from '#/navigation/useOwnScreen';
import type { RootState } from '#/state/rootState';
import { useAppSelector } from '#/state/storeHooks';
import { getWingsSizeUpcharge } from './getWingsSizeUpcharge';
import { useLoadedWings } from './useLoadedWings';
import { useReplaceWings } from './useReplaceWings';
import { useShownWings } from './useShownWings';
import { useWingsBuilderActions } from './useWingsBuilderActions';
import wingBuilderSelectors from './wingBuilderSelectors';

/** Loads the wings that the route asks for, and does with what is built what the route is about. */
export function useWingsBuilder() {
  const task = useRoute<RouteOf<'WingsScreen'>>().params ?? {};
  const { cartItem, dealId, dealName, dealStep, dealStepIndex = 0, promotionDefinition } = task;
  const isDeal = Boolean(dealStep);
  const isInCart = Boolean(cartItem);
  // A larger deal opens its steps without its line.
  const isWholeDeal = task.isSingleStepWingDeal || (isDeal && isInCart);
  const updateMode = getUpdateMode({ isDeal, isCartItem: isInCart, isSingleStepDeal: isWholeDeal });

  const actions = useWingsBuilderActions();
  const { handleAddToDeal, handleAddDealToCart, handleUpdateDeal } = useDealBuilderActions();
  const { replaceWings, isDeleting } = useReplaceWings(actions.handleAddWingsToCart);
  const { getState } = useStore<RootState>();
  const { leave } = useOwnScreen();
  const isSending = useRef(false);

  const price = useShownWings(
    (state) => wingBuilderSelectors.calculatedPriceSelector(state, isDeal || isWholeDeal, isWholeDeal),
    isWholeDeal ? isDealGone : undefined,
  );
  const upcharge = getWingsSizeUpcharge(useShownWings(wingBuilderSelectors.selectedSizeSelector));
  const isCartLoading = useAppSelector(wingBuilderSelectors.isCartLoadingSelector);
  const isDealLoading = useAppSelector(dealBuilderSelectors.isAddToCartLoadingSelector);

  const submit = async () => {
    if (isDeal) handleAddToDeal({ step: dealStepIndex, selection: getState().wingBuilder });
    switch (updateMode) {
      case UpdateModes.addToCart:
        return actions.handleAddWingsToCart();
      case UpdateModes.updateCart:
        return cartItem && replaceWings(cartItem);
      case UpdateModes.addDealToCart:
        return handleAddDealToCart();
      case UpdateModes.updateDealInCart:
        return cartItem && handleUpdateDeal({ cartItemId: cartItem.cartItemId });
    }
  };

  return {
    actions,
    ...useLoadedWings(task, actions),
    sections: useShownWings(wingBuilderSelectors.sectionsSelector),
    buttonText: buttonText({ updateMode, upcharge, price: promotionDefinition ? undefined : price }),
    price,
    isPriceLoading: useShownWings(wingBuilderSelectors.isPriceLoadingSelector),
    isSubmitting: isCartLoading || isDealLoading || isDeleting,
    isMultiStepDeal: isDeal,
    dealId,
    dealName,
    handleWingsBuilderSubmit: async (): Promise<void> => {
      if (isSending.current) return;
      isSending.current = true;
      await submit();
      isSending.current = false;
      // Wings of a combo lie upon the list that they were chosen from.
      leave(task.isComboDeal ? 2 : 1);
    },
  };
}

const isDealGone = ({ dealBuilder }: RootState) => !dealBuilder.builder.id;

type ButtonContent = { updateMode: UpdateModes; upcharge: number; price?: number };

function buttonText({ updateMode, upcharge, price }: ButtonContent): string {
  const { addToCart, updateCart, addToDeal } = appCopy.wingBuilder;
  const texts: Record<UpdateModes, string> = {
    addToCart,
    addDealToCart: addToCart,
    updateCart,
    updateDealInCart: updateCart,
    addToDeal,
    updateDeal: addToDeal,
  };
  const text = texts[updateMode];
  return upcharge > 0 ? prependPriceToText(upcharge, text, true) : prependPriceToText(price, text);
}
