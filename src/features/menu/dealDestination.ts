import { type DealBuilder, ItemTypes, type MenuProduct } from 'client-core';
import type { UpdateModes } from '#/features/builder-parts/UpdateModes';
import { ScreenNames } from '#/foundation/screenNames';
import type { Destination } from '#/navigation/routes';

export type DealDestination = Destination & {
  /** The one pizza of the deal, which is built at once. */
  pizza?: MenuProduct;
};

/** Where a deal is built; nowhere when it offers nothing. */
export function dealDestination(
  { id: dealId, name: dealName, steps }: DealBuilder,
  updateMode: UpdateModes,
): DealDestination | undefined {
  const [dealStep, ...furtherSteps] = steps;
  const [recipe, ...furtherRecipes] = dealStep?.recipes ?? [];
  if (!dealStep || !recipe) return undefined;
  if (furtherSteps.length > 0) {
    return { screen: ScreenNames.MultiStepDealScreen, params: { itemId: dealId, updateMode } };
  }

  const step = { dealStep, dealStepIndex: 0, dealId, dealName };
  const isSingleRecipe = furtherRecipes.length === 0;
  if (dealStep.recipes.some(({ isCYO, type }) => isCYO || type === ItemTypes.PIZZA)) {
    return isSingleRecipe
      ? { screen: ScreenNames.PizzaBuilder, params: { ...step, itemId: recipe.id }, pizza: recipe }
      : { screen: ScreenNames.DealPizzaScreen, params: { ...step, isMultiStepDeal: false } };
  }
  if (isSingleRecipe && recipe.type === ItemTypes.WINGS) {
    return { screen: ScreenNames.WingsScreen, params: { ...step, isSingleStepWingDeal: true } };
  }
  return { screen: ScreenNames.DealProductScreen, params: { ...step, isMultiStepDeal: false } };
}
