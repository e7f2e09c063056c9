/*
 * Decides which screen opens for a deal, both for a new one and for a cart line being edited. The
 * number of steps is looked at first, then the recipes of the only step. An earlier choice is
 * passed on only if it suits the screen. The result is just a destination, and navigating is left
 * to the caller.
 */
import {
  type CartItem,
  type DealBuilder,
  type DealStepSelection,
  isPizzaSelection,
  isWingsSelection,
  ItemTypes,
  type MenuProduct,
} from 'client-core';
import { UpdateModes } from '#/features/builder-parts/UpdateModes';
import { ScreenNames } from '#/foundation/settings/screenNames';
import type { Destination } from '#/navigation/routes';

type DealDestination = Destination & {
  /** The deal's only pizza, whose builder opens directly. */
  pizza?: MenuProduct;
};

/** The cart line that is being changed, with the choice for the deal's only step. */
type EditedDeal = { line: CartItem; choice?: DealStepSelection };

/** The screen for building a deal. Nothing if the deal has no products. */
export function dealDestination(
  { id: dealId, name: dealName, steps }: DealBuilder,
  edited?: EditedDeal,
): DealDestination | undefined {
  const [dealStep, ...furtherSteps] = steps;
  const [recipe, ...furtherRecipes] = dealStep?.recipes ?? [];
  // Only the first step is checked, and an empty one gives no destination even if further steps
  // have recipes.
  if (!dealStep || !recipe) return undefined;
  const cartItemId = edited?.line.cartItemId;
  // With several steps the screen gets only the deal's id, the mode and the cart line, and no step
  // or choice.
  if (furtherSteps.length > 0) {
    const updateMode = edited ? UpdateModes.updateDeal : UpdateModes.addToDeal;
    return { screen: ScreenNames.MultiStepDealScreen, params: { itemId: dealId, updateMode, cartItemId } };
  }

  const step = { dealStep, dealStepIndex: 0, dealId, dealName };
  const choice = edited?.choice;
  const isSingleRecipe = furtherRecipes.length === 0;
  // One such recipe among several is enough to send the whole step to the pizza screens.
  if (dealStep.recipes.some(({ isCYO, type }) => isCYO || type === ItemTypes.PIZZA)) {
    const kept = choice && isPizzaSelection(choice) ? choice : undefined;
    // With several recipes the customer picks one first, unless an earlier pizza already settles
    // it.
    if (!isSingleRecipe && !kept) {
      return { screen: ScreenNames.DealPizzaScreen, params: { ...step, isMultiStepDeal: false, cartItemId } };
    }
    const itemId = kept?.builder.id || recipe.id;
    const params = { ...step, itemId, cartItemId, dealPizzaBuilderState: kept };
    return { screen: ScreenNames.PizzaBuilder, params, pizza: recipe };
  }
  // Wings beside other recipes go to the product screen below instead.
  if (isSingleRecipe && recipe.type === ItemTypes.WINGS) {
    const dealWingsBuilderState = choice && isWingsSelection(choice) ? choice : undefined;
    const params = { ...step, isSingleStepWingDeal: true, cartItem: edited?.line, dealWingsBuilderState };
    return { screen: ScreenNames.WingsScreen, params };
  }
  return { screen: ScreenNames.DealProductScreen, params: { ...step, isMultiStepDeal: false, cartItemId } };
}

/** Whether a deal has a single product, which is chosen in a popup. */
export function isOneProduct({ steps }: DealBuilder): boolean {
  // A deal without steps or recipes leaves `recipe` undefined, and the answer is false.
  const [recipe, ...others] = steps[0]?.recipes ?? [];
  const isBuilt = recipe?.isCYO || recipe?.type === ItemTypes.PIZZA || recipe?.type === ItemTypes.WINGS;
  return steps.length === 1 && Boolean(recipe) && others.length === 0 && !isBuilt;
}
