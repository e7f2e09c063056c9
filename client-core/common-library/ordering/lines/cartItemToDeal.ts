/*
 * Reopens a deal line by matching each step with a choice on the line and rebuilding that choice
 * from the recipe the step still offers. Pizzas and melts, wings and other products each take
 * their own path, the first two through the same transforms as single lines. A path that can't
 * restore a valid selection returns undefined, and the step then gets no entry in the result.
 */
import { transformCartItemToPizzaBuilderState } from './cartItemToPizza';
import { dipsOfLine, transformCartItemToWingBuilder } from './cartItemToWings';
import { chosenOptions } from './chosenOptions';
import { transformKorvuPizzaProductToPizzaBuilder } from '../../menu/transforms/transformKorvuPizzaProductToPizzaBuilder';
import type { DealBuilderState, DealStepSelection } from '../../model/builderState';
import type { CartItem, CartModifier } from '../../model/cart';
import type { DealStep } from '../../model/deal';
import { ItemTypes } from '../../model/domainEnums';
import type { MenuProduct } from '../../model/menu';
import { transformKorvuWingsProductToWingBuilderState } from '../wingsOffer';

/** The selections of a deal line, by step. A step is open again if the deal no longer offers its selection. */
export function reopenStepSelections(
  { modifiers = [] }: CartItem,
  steps: readonly DealStep[],
): DealBuilderState['stepSelections'] {
  // The copy is needed because choices are removed from it below, and the line's own modifiers
  // must stay intact.
  const choices = [...modifiers];
  const selections: DealBuilderState['stepSelections'] = {};
  steps.forEach((step, index) => {
    // Several steps can share an id. Their choices are in the order of the steps.
    const place = choices.findIndex(({ id }) => id === step.id);
    // Steps a, b, a with the choices a1, a2, b get a1, b and a2. A choice is taken out even if it
    // can't be reopened, so it doesn't slip to a later step with the same id.
    const [choice] = place < 0 ? [] : choices.splice(place, 1);
    const selection = choice && reopen(choice, step);
    if (selection) selections[index] = selection;
  });
  return selections;
}

function reopen(
  { modifiers: [product], specialInstructions }: CartModifier,
  { recipes }: DealStep,
): DealStepSelection | undefined {
  const recipe = recipes.find(({ id, outOfStock }) => id === product?.id && !outOfStock);
  if (!product || !recipe) return undefined;
  // Gives the product the fields of a cart line, so the transforms for single lines accept it. The
  // line id is empty because the product has none of its own.
  const line = { ...product, cartItemId: '', isLineup: false, quantity: 1, specialInstructions };
  if (recipe.type === ItemTypes.PIZZA || recipe.type === ItemTypes.MELT) return pizza(line, recipe);
  if (recipe.type === ItemTypes.WINGS) return wings(line, recipe);
  const selectedOptions = chosenOptions(line, recipe);
  return selectedOptions.length > 0 ? { ...recipe, selectedOptions, specialInstructions } : undefined;
}

function pizza(line: CartItem, recipe: MenuProduct): DealStepSelection | undefined {
  const builder = transformKorvuPizzaProductToPizzaBuilder(recipe);
  const { cartItemId: _none, ...state } = transformCartItemToPizzaBuilderState(line, builder);
  // A lost crust opens the step again. A lost cheese, sauce or topping doesn't.
  return state.selectedCrust ? state : undefined;
}

function wings(line: CartItem, recipe: MenuProduct): DealStepSelection | undefined {
  const offer = transformKorvuWingsProductToWingBuilderState(recipe, []);
  const state = transformCartItemToWingBuilder(line, offer);
  // The sauce carries the variant, so wings without one can't be ordered. This covers both a
  // missing sauce and the empty choice.
  if (!state.selectedSauce?.variantCode) return undefined;
  return { ...state, selectedDips: dipsOfLine(line, recipe) };
}
