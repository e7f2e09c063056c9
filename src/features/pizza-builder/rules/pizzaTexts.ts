/*
 * Builds the short texts that describe a pizza, taking names from the menu, the deal and the
 * current selection.
 */
import type { MenuModifier, PizzaBuilderState } from 'client-core';
import { getToppingDescription } from '#/foundation/products/toppingDescription';
import { plainText } from '#/foundation/texts/plainText';

export function getPizzaHeaderTitle(names: {
  isSingleStepDeal: boolean;
  dealBuilderName?: string;
  dealStepName?: string;
  pizzaBuilderName?: string;
}): string {
  const { isSingleStepDeal, dealBuilderName, dealStepName, pizzaBuilderName } = names;
  // An empty name counts as missing, so the next one is used. The deal's own name comes first only
  // if it has a single step.
  return plainText((isSingleStepDeal && dealBuilderName) || dealStepName || pizzaBuilderName);
}

/** "Extra Cheese, Pepperoni, Mushrooms (Left)" */
export function getHeaderDescription({
  selectedCheese,
  selectedToppings,
}: Pick<PizzaBuilderState, 'selectedCheese' | 'selectedToppings'>): string {
  return [selectedCheese?.name, ...selectedToppings.map(getToppingDescription)].filter(Boolean).join(', ');
}

const sizesWithPicture = ['Large', 'Medium', 'Personal'] as const;

export function getPizzaSizeNameWithOther({ name }: Pick<MenuModifier, 'name'>) {
  // The match is exact: "Large" stays "Large", but "large" gives "Other".
  return sizesWithPicture.find((known) => known === name) ?? 'Other';
}
