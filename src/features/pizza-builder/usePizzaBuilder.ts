/*
 * Gives the builder's screens one object with the controller's actions and the values to display.
 * The controller comes first, because its update mode and deal step decide the button's text and
 * which loading state counts. The other values are selected from the store, some of them depending
 * on feature decisions. The smaller hooks are exported and can also be used without the
 * controller.
 */
import { useDecisionWithVersion } from '#/analytics/useDecisionWithVersion';
import { prependPriceToText } from '#/features/builder-parts/prependPriceToText';
import { UpdateModes } from '#/features/builder-parts/UpdateModes';
import dealBuilderSelectors from '#/features/deals/dealBuilderSelectors';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { appCopy } from '#/foundation/texts/copy';
import { useAppSelector } from '#/state/storeHooks';
import pizzaBuilderSelectors from './pizzaBuilderSelectors';
import { oosWarningsSelector } from './rules/stock';
import { type PizzaControllerOptions, usePizzaController } from './usePizzaController';
import { useShownPizza } from './useShownPizza';

/** The controller together with the state of the builder. */
export function usePizzaBuilder(options?: PizzaControllerOptions) {
  const controller = usePizzaController(options);
  // The values below the spread replace any of the same name from the controller.
  return {
    ...controller,
    pizzaBuilder: useShownPizza(pizzaBuilderSelectors.pizzaBuilderSelector),
    buttonCopy: useButtonCopy(controller.updateMode, Boolean(controller.dealStep)),
    isAddToCartLoading: useIsCartLoading(Boolean(controller.dealStep)),
    selectedToppingsNames: useShownPizza(pizzaBuilderSelectors.selectedToppingsNamesSelector),
    toppingUpchargeCopy: useToppingUpchargeCopy(),
    oosWarnings: useShownPizza(oosWarningsSelector),
  };
}

/** A deal that is still on its way into the cart doesn't hold up a pizza of its own. */
export function useIsCartLoading(isInDeal: boolean): boolean {
  const isPizzaLoading = useShownPizza(pizzaBuilderSelectors.isAddToCartLoadingSelector);
  const isDealLoading = useAppSelector(dealBuilderSelectors.isAddToCartLoadingSelector);
  // With only the deal loading, this is true inside a deal and false outside one.
  return isPizzaLoading || (isInDeal && isDealLoading);
}

export function useToppingUpchargeCopy(): string | null {
  const [{ enabled }] = useDecisionWithVersion(featureFlags.crustAndToppingUpcharges2);
  // The decision is passed to the selector as an argument, so a changed decision gives a new text
  // without any change in the store.
  return useShownPizza((state) => pizzaBuilderSelectors.toppingUpchargeCopySelector(state, enabled));
}

/** The main button's text, including the pizza's upcharge or the price of the whole deal. */
export function useButtonCopy(updateMode: UpdateModes, isInDeal: boolean): string {
  const { addToCart, addToDeal, updateCart, updateDeal } = appCopy.cartButton;
  // Both decisions and both prices are read before the switch, although some modes use none of
  // them, because hooks must run in the same order on each render.
  const [{ enabled: isStepPriced }] = useDecisionWithVersion(featureFlags.newMultiStepDealsExperience2);
  const [{ enabled: isDealPriced }] = useDecisionWithVersion(
    featureFlags.singlePizzaDealDynamicPricingFeature2,
  );
  const { pizzaTotalPriceSelector, pizzaUpchargeSelector } = pizzaBuilderSelectors;
  const upcharge = useShownPizza((state) => pizzaUpchargeSelector(state, isInDeal, isDealPriced));
  // The total is worked out from the upcharge, so the upcharge has to be selected first.
  const total = useShownPizza((state) => pizzaTotalPriceSelector(state, upcharge, isInDeal, isDealPriced));
  // There is no default case. With strict null checks, a new mode without a text of its own is a
  // type error here.
  switch (updateMode) {
    case UpdateModes.addToCart:
      // A pizza outside a deal gets the plain text without a price.
      return addToCart;
    case UpdateModes.updateCart:
      return updateCart;
    case UpdateModes.addToDeal:
      // Modes that stay within the deal show the pizza's upcharge. The two below that write the
      // deal to the cart show the total instead.
      return prependPriceToText(upcharge, addToDeal, true, !isStepPriced);
    case UpdateModes.updateDeal:
      return prependPriceToText(upcharge, updateDeal, true);
    case UpdateModes.addDealToCart:
      return prependPriceToText(total, addToCart, false, !isDealPriced);
    case UpdateModes.updateDealInCart:
      return prependPriceToText(total, updateCart, false, !isDealPriced);
  }
}
