/*
 * Turns a pizza or melt line from the cart into the state of the pizza builder. The line stores
 * slots with codes, so each is looked up in the builder's menu: size and crust by variant code,
 * cheese by weight, sauce by id and weight, toppings by id. What is no longer offered becomes null
 * or is left out. The helpers are exported in part, so a change to commonState, choicesIn,
 * crustOfVariant or asOnLine can reach other callers.
 */
import { computeNutrition } from '../../menu/computeNutrition';
import { choicesOnCrust } from '../../menu/rules/variantExclusions';
import type { PizzaBuilderState } from '../../model/builderState';
import type { CartItem, CartModifier } from '../../model/cart';
import { SlotKeys } from '../../model/codeMaps';
import { ItemTypes } from '../../model/domainEnums';
import type { MenuModifier, PizzaBuilder } from '../../model/menu';

type Selections = Pick<
  PizzaBuilderState,
  'selectedCheese' | 'selectedCrust' | 'selectedSauce' | 'selectedSize' | 'selectedToppings'
>;

/** Reopens a pizza or melt line for editing, with the choices that the menu still offers. */
export function transformCartItemToPizzaBuilderState(
  line: CartItem,
  builder: PizzaBuilder,
): PizzaBuilderState & { cartItemId: string } {
  // Returns the content of the first slot with one of the codes, or an empty list, so pizza and
  // melt lines can share the lookups below.
  const slot = (...codes: string[]) =>
    line.modifiers?.find((node) => codes.includes(node.id))?.modifiers ?? [];
  const [cheese] = slot(SlotKeys.pizzaCheese, SlotKeys.meltCheese);
  const [sauce] = slot(SlotKeys.pizzaSauce, SlotKeys.meltSauce);
  const toppings = choicesIn(builder.toppings);
  // A line has no size of its own. With 'large-thin' the result is the size that contains the
  // crust with that variant.
  const selectedSize = builder.sizesAndCrusts.find((size) => crustOfVariant(size, line.variantCode)) ?? null;

  // Sauces are narrowed by id before the weight is compared, since different sauces can share a
  // weight. If marinara and a later ranch both come as 'extra', a line with marinara would
  // otherwise reopen with ranch. Cheese is compared by weight alone.
  const selections: Selections = {
    selectedCheese: amountInStock(choicesIn(builder.cheeses), cheese),
    selectedCrust: (selectedSize && crustOfVariant(selectedSize, line.variantCode)) ?? null,
    selectedSauce: amountInStock(
      choicesIn(builder.sauces).filter(({ id }) => id === sauce?.id),
      sauce,
    ),
    selectedSize,
    selectedToppings: slot(SlotKeys.pizzaToppings).flatMap((node) => {
      const topping = toppings.find((choice) => choice.id === node.id);
      return topping && !topping.outOfStock ? [asOnLine(topping, node)] : [];
    }),
  };
  // The choices for the crust must follow commonState, because they replace the complete lists it
  // returns.
  return {
    ...commonState(line, builder, selections),
    ...choicesOnCrust(builder, selections.selectedCrust),
    cartItemId: line.cartItemId,
    isCartLoading: false,
    isPriceLoading: false,
    price: line.price ?? 0,
  };
}

/**
 * Leaves out price, loading flags and line id, which the caller above adds itself. The type is
 * PIZZA for melts too.
 */
export function commonState(line: CartItem, builder: PizzaBuilder, selections: Selections) {
  const { cheeses, glutenFree, sauces, sizesAndCrusts, toppings } = builder;
  const { selectedCheese, selectedCrust, selectedSauce, selectedSize, selectedToppings } = selections;
  return {
    builder,
    cheeses,
    glutenFree,
    maxToppingsAllowed: selectedCrust?.maxAllowed ?? null,
    nutrition: computeNutrition(selectedSize, selectedCrust, selectedCheese, selectedSauce, selectedToppings),
    quantity: line.quantity ?? 1,
    sauces,
    ...selections,
    sizesAndCrusts,
    specialInstructions: line.specialInstructions ?? '',
    toppings,
    type: ItemTypes.PIZZA,
  };
}

export function choicesIn(groups: MenuModifier[]): MenuModifier[] {
  return groups.flatMap((group) => group.modifiers ?? []);
}

export function crustOfVariant(size: MenuModifier, variantCode = ''): MenuModifier | undefined {
  return size.modifiers?.find((crust) => crust.variantCode === variantCode);
}

/** Finds the cheese or sauce in the same amount as on the line. */
function amountInStock(choices: MenuModifier[], onLine: CartModifier | undefined): MenuModifier | null {
  if (!onLine) return null;
  const { weightCode } = onLine;
  // If several choices in stock have the weight, the last one wins.
  return choices.findLast((choice) => !choice.outOfStock && choice.weightCode === weightCode) ?? null;
}

/** The topping with the same placement and portion as on the line. */
export function asOnLine(topping: MenuModifier, node: CartModifier | undefined): MenuModifier {
  if (!node) return topping;
  const { placement, portion, weightCode } = node;
  // Placement and portion are taken from the line even if undefined, while an empty weight keeps
  // the one from the menu.
  return { ...topping, placement, portion, ...(weightCode && { weightCode }) };
}
