/*
 * Gives a row of the deal screen its text and its press handler. The step's selection is read from
 * the store by index and turned into a description, which goes to the default check and back to
 * the caller. Pressing the row leads to the pizza builder, the wings screen or a list of products,
 * depending on the recipe types, their number and whether an existing choice is being edited.
 * Nothing is stored here except through the default check; the screens get the step, its index and
 * the deal's id and name as parameters.
 */
import {
  type DealStepSelection,
  isPizzaSelection,
  isWingsSelection,
  ItemTypes,
  type MenuProduct,
} from 'client-core';
import { useAnalytics } from '#/analytics/useAnalytics';
import { currentChoice, rowGroups } from '#/features/product-options/optionChoices';
import {
  getPizzaDescription,
  getProductDescription,
  getWingsDescription,
} from '#/foundation/products/itemDescriptions';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { openScreen } from '#/navigation/navigationRef';
import type { DealBuilderItemProps } from './DealBuilderItem';
import { canAutoAddDealStep } from '../canAutoAddDealStep';
import dealBuilderSelectors from '../dealBuilderSelectors';
import { useDealBuilderDefaultVariantCodeCheck } from '../useDealBuilderDefaultVariantCodeCheck';
import { useShownDeal } from '../useShownDeal';

const stack = Navigators.MenuNavigator;

/** The current choice for a step of a deal, and the screen for changing it. */
export function useDealBuilderItem({
  dealBuilderStep: dealStep,
  index: dealStepIndex,
  dealId,
  dealName,
  cartItemId,
  isMultiStepDeal = false,
  buttonText = dealStep.name.toLowerCase().includes('pizza') ? 'Build Your Pizza' : 'Choose',
}: DealBuilderItemProps) {
  // Selections are keyed by the step's index in the deal, so the index passed in must be that one
  // and not the row's position within a section.
  const selection = useShownDeal(
    (state) => dealBuilderSelectors.selectedDealBuilderItems(state)[dealStepIndex],
  );
  // Stays undefined while nothing is chosen, which is how the default check below can tell an open
  // step from a filled one.
  const selectedItemDetails = selection && describe(selection);
  useDealBuilderDefaultVariantCodeCheck({
    step: dealStep,
    selectedStepItem: selectedItemDetails,
    stepIndex: dealStepIndex,
  });
  const { logCustomizeItem } = useAnalytics();
  const step = { dealStep, dealStepIndex, dealId, dealName };
  const { recipes } = dealStep;
  const [firstRecipe] = recipes;
  const holds = (kind: ItemTypes) => recipes.some(({ type }) => type === kind);

  const buildPizza = (isEdit: boolean) => {
    // Only an edit of a pizza hands its state to the builder. In other cases `kept` is undefined
    // and the builder gets the first recipe's id.
    const kept = isEdit && selection && isPizzaSelection(selection) ? selection : undefined;
    const itemId = kept?.builder.id ?? firstRecipe?.id ?? '';
    const value = firstRecipe?.price ?? 0;
    void logCustomizeItem({ currency: 'USD', item_id: itemId, tap_text: buttonText, value });
    openScreen(stack, ScreenNames.PizzaBuilder, { ...step, cartItemId, itemId, dealPizzaBuilderState: kept });
  };

  const openStep = (isEdit = false): void => {
    // Melts have no place in the pizza screens, so a step with both pizzas and melts goes on to
    // the checks below.
    if (holds(ItemTypes.PIZZA) && !holds(ItemTypes.MELT)) {
      // With three pizzas, a first choice opens the list of pizzas, while an edit skips the list
      // and goes to the builder.
      if (isEdit || recipes.length === 1) return buildPizza(isEdit);
      return openScreen(stack, ScreenNames.DealPizzaScreen, { ...step, cartItemId, isMultiStepDeal });
    }
    const wings = isEdit && selection && isWingsSelection(selection) ? selection : undefined;
    if (wings || (holds(ItemTypes.WINGS) && recipes.length === 1)) {
      // Without an edit there is a single recipe here and it passes. When wings W2 out of W1, W2
      // and W3 are edited, only W2 is kept, so the screen gets a step with one recipe.
      const only = recipes.filter(({ id }) => !wings || id === wings.selectedWings?.id);
      const params = { ...step, dealStep: { ...dealStep, recipes: only }, dealWingsBuilderState: wings };
      return openScreen(stack, ScreenNames.WingsScreen, params);
    }
    if (recipes.length === 0) return;
    // A step with nothing but one wings recipe has returned above, so wings here stand beside
    // other products.
    const isComboDeal = holds(ItemTypes.WINGS);
    openScreen(stack, ScreenNames.DealProductScreen, { ...step, cartItemId, isComboDeal, isMultiStepDeal });
  };

  return {
    buttonText,
    openStep,
    selectedItemDetails,
    hasChoice: !canAutoAddDealStep(dealStep),
  };
}

function describe(selection: DealStepSelection): string {
  if (isPizzaSelection(selection)) return getPizzaDescription(selection);
  return isWingsSelection(selection) ? getWingsDescription(selection) : describeProduct(selection);
}

/** Includes the chosen options, such as the seasoning of fries. */
function describeProduct(product: MenuProduct): string {
  // Groups with fewer than two modifiers offer no choice and are left out. The empty array drops
  // groups in which nothing is chosen, so "Fries" with the seasoning "Cajun" reads "Fries, Cajun".
  const chosen = rowGroups(product, product.options)
    .filter(({ modifiers = [] }) => modifiers.length > 1)
    .flatMap((group) => currentChoice(product.selectedOptions, group)?.name ?? []);
  return [getProductDescription(product), ...chosen].join(', ');
}
