import { useRoute } from '@react-navigation/native';
import { getWingsSizeUpcharge } from '#/features/builder-parts/getWingsSizeUpcharge';
import { prependPriceToText } from '#/features/builder-parts/prependPriceToText';
import { getUpdateMode, UpdateModes } from '#/features/builder-parts/UpdateModes';
import { useShown } from '#/features/builder-parts/useShown';
import dealBuilderSelectors from '#/features/deals/dealBuilderSelectors';
import { useDealBuilderActions } from '#/features/deals/useDealBuilderActions';
import { useLetGoOfSentDeal } from '#/features/deals/useLetGoOfSentDeal';
import { isDealGone } from '#/features/deals/useShownDeal';
import { appCopy } from '#/foundation/texts/copy';
import type { RouteOf } from '#/navigation/routes';
import { useOwnScreen } from '#/navigation/useOwnScreen';
import { hideToast } from '#/platform/toast';
import { useAppSelector, useAppStore } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';
import { useChangeWings } from './useChangeWings';
import { useLoadedWings } from './useLoadedWings';
import { areWingsGone, useShownWings } from './useShownWings';
import { useWingsBuilderActions } from './useWingsBuilderActions';
import wingBuilderSelectors from './wingBuilderSelectors';

/** Loads the wings that the route names, and adds the built wings to the cart or to their deal. */
export function useWingsBuilder() {
  const task = useRoute<RouteOf<'WingsScreen'>>().params ?? {};
  const { cartItem, dealStep, dealStepIndex = 0, promotionDefinition } = task;
  const isDeal = Boolean(dealStep);
  const isInCart = Boolean(cartItem);
  // Only a deal with a single step opens its wings together with its line of the cart.
  const isWholeDeal = task.isSingleStepWingDeal || (isDeal && isInCart);
  const updateMode = getUpdateMode({ isDeal, isCartItem: isInCart, isSingleStepDeal: isWholeDeal });

  const actions = useWingsBuilderActions();
  const { handleAddToDeal, handleAddDealToCart, handleUpdateDeal } = useDealBuilderActions();
  const { changeWings, isDeleting } = useChangeWings(actions);
  const { getState } = useAppStore();
  const { leave } = useOwnScreen();
  const { run } = useOneAtATime();
  // The wings of a combo were opened from a list, which already does this for their deal.
  useLetGoOfSentDeal(task.isComboDeal ? undefined : task.dealId);

  const price = useShown(
    (state) => wingBuilderSelectors.calculatedPriceSelector(state, isDeal, isWholeDeal),
    isWholeDeal ? isDealGone : areWingsGone,
  );
  const upcharge = getWingsSizeUpcharge(useShownWings(wingBuilderSelectors.selectedSizeSelector));
  const isCartLoading = useAppSelector(wingBuilderSelectors.isCartLoadingSelector);
  const isDealLoading = useAppSelector(dealBuilderSelectors.isAddToCartLoadingSelector);

  /** Resolves to whether the cart, or the deal, has taken the wings. If not, the screen stays open for another try. */
  const submit = async (): Promise<boolean> => {
    if (isDeal) handleAddToDeal({ step: dealStepIndex, selection: getState().wingBuilder });
    switch (updateMode) {
      case UpdateModes.addToCart:
        return actions.handleAddWingsToCart();
      case UpdateModes.updateCart:
        return !cartItem || changeWings(cartItem);
      case UpdateModes.addDealToCart:
        return handleAddDealToCart();
      case UpdateModes.updateDealInCart:
        return !cartItem || handleUpdateDeal(cartItem);
      default:
        return true;
    }
  };

  return {
    actions,
    ...useLoadedWings(task, actions),
    buttonText: buttonText({ updateMode, upcharge, price: promotionDefinition ? undefined : price }),
    price,
    isPriceLoading: useShownWings(wingBuilderSelectors.isPriceLoadingSelector),
    isSubmitting: isCartLoading || (isDeal && isDealLoading) || isDeleting,
    handleWingsBuilderSubmit: (): Promise<void> =>
      run(async () => {
        // A message about an earlier try no longer applies.
        hideToast();
        // The wings of a combo were opened from a list, which closes too.
        if (await submit()) leave(task.isComboDeal ? 2 : 1);
      }),
  };
}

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
