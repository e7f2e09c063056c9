import { type MenuModifier, Placement, Portion } from 'client-core';

type Choice<Field extends keyof MenuModifier> = Pick<MenuModifier, Field> | null | undefined;

/** What a pizza adds to the price of its deal, in cents. A topping on one half can result in half a cent. */
export function calculatePizzaUpcharge(
  crust: Choice<'upcharge' | 'upcharges'>,
  cheese: Choice<'price'>,
  toppings: readonly Pick<MenuModifier, 'placement' | 'portion'>[] = [],
): number {
  const slot = crust?.upcharges?.find(({ slotCode }) => slotCode.toLowerCase().includes('toppings'));
  const count = toppings.reduce((sum, topping) => sum + toppingCount(topping), 0);
  // Ranges with an end are included in the price. Toppings in the open-ended range are charged.
  const toppingsPrice = (slot?.weightPriceRanges ?? [])
    .filter(({ rangeEnd }) => rangeEnd === null || rangeEnd === undefined)
    .reduce(
      (sum, { rangeStart, price }) => sum + Math.max(0, count - (rangeStart ?? 0)) * (price?.amount ?? 0),
      0,
    );
  return (crust?.upcharge ?? 0) + (cheese?.price ?? 0) + toppingsPrice;
}

function toppingCount({ placement, portion }: Pick<MenuModifier, 'placement' | 'portion'>): number {
  const share = placement === Placement.WHOLE ? 1 : placement ? 0.5 : 0;
  return share + (portion === Portion.EXTRA ? 1 : 0);
}
