import { type MenuModifier, Portion, SlotKeys } from 'client-core';

type Topping = Pick<MenuModifier, 'id' | 'portion'>;

/**
 * The number of toppings after adding or changing this one. Extra toppings count twice, and toppings on one half count
 * fully.
 */
export function getRealNumberOfToppings(selected: readonly Topping[], topping: Topping): number {
  const isExtra = ({ portion }: Topping) => portion === Portion.EXTRA;
  const before = selected.find(({ id }) => id === topping.id);
  const isMore = !before || (isExtra(topping) && !isExtra(before));
  return selected.length + selected.filter(isExtra).length + Number(isMore);
}

/** Whether the price includes as many toppings as the crust allows. */
export function isMaxAllowedToppingsWithinFreePriceRange(
  crust: Pick<MenuModifier, 'maxAllowed' | 'slotPriceRanges'> | null | undefined,
): boolean {
  const included = crust?.slotPriceRanges?.[SlotKeys.pizzaToppings]?.find(({ price }) => !price?.amount);
  if (!crust?.maxAllowed || !included) return false;
  return (included.rangeEnd ?? Infinity) >= crust.maxAllowed;
}
