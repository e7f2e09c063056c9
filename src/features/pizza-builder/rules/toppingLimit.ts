import { type MenuModifier, Portion, SlotKeys } from 'client-core';

type Topping = Pick<MenuModifier, 'id' | 'portion'>;

/** What a crust has to bear once this topping is added or changed: an extra one weighs double, half a one full. */
export function getRealNumberOfToppings(selected: readonly Topping[], topping: Topping): number {
  const isExtra = ({ portion }: Topping) => portion === Portion.EXTRA;
  const before = selected.find(({ id }) => id === topping.id);
  const isMore = !before || (isExtra(topping) && !isExtra(before));
  return selected.length + selected.filter(isExtra).length + Number(isMore);
}

/** Whether every topping that a crust takes is included in its price. */
export function isMaxAllowedToppingsWithinFreePriceRange(
  crust: Pick<MenuModifier, 'maxAllowed' | 'slotPriceRanges'> | null | undefined,
): boolean {
  const included = crust?.slotPriceRanges?.[SlotKeys.pizzaToppings]?.find(({ price }) => !price?.amount);
  if (!crust?.maxAllowed || !included) return false;
  return (included.rangeEnd ?? Infinity) >= crust.maxAllowed;
}
