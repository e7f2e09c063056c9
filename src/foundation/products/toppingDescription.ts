import { Placement, Portion } from 'client-core';

type Topping = {
  name?: string;
  /** One amount for the whole pizza, or one for each half; 2 is extra. */
  quantities?: readonly number[];
  placement?: string;
  portion?: string;
};

const sides: Readonly<Record<string, string | undefined>> = {
  [Placement.LEFT]: ' (Left)',
  [Placement.RIGHT]: ' (Right)',
};

/** "Extra Pepperoni" or "Mushroom (Right)"; empty for a topping that isn't on the pizza. */
export function getToppingDescription(topping: Topping): string {
  const where = placed(topping);
  if (!where) return '';
  const extra = where.portion === Portion.EXTRA ? 'Extra ' : '';
  return `${extra}${topping.name ?? ''}${sides[where.placement] ?? ''}`;
}

function placed({ quantities, placement, portion }: Topping) {
  if (quantities) {
    const [left, right] = quantities;
    const isExtra = quantities.some((amount) => amount > 1);
    return {
      placement: right === 0 ? Placement.LEFT : right && !left ? Placement.RIGHT : Placement.WHOLE,
      portion: isExtra ? Portion.EXTRA : Portion.REGULAR,
    };
  }
  return placement && portion ? { placement, portion } : undefined;
}
