import type { MenuModifier, ModifierGroup } from 'client-core';

/*
 * What the sizes and crusts of a recipe add to the price of a deal, in cents. The recipe's base is its cheapest crust.
 * A size adds the difference between its cheapest crust and that base, and a crust the difference to the cheapest of
 * its size.
 */

type Options = readonly Pick<ModifierGroup, 'id' | 'modifiers'>[];
type Size = Pick<MenuModifier, 'modifiers'>;

export function getRecipeUpchargeAmount(options: Options): number {
  return leastUpcharge(
    sizesIn(options)
      .flatMap(crustsOf)
      .filter(({ variantCode }) => variantCode),
  );
}

export function getSizeUpchargeAmount(size: Size, options: Options): number {
  return leastUpcharge(crustsOf(size)) - getRecipeUpchargeAmount(options);
}

export function getCrustUpchargeAmount(
  { upcharge = 0, variantCode }: Pick<MenuModifier, 'upcharge' | 'variantCode'>,
  options: Options,
): number {
  const size = sizesIn(options).find((candidate) =>
    crustsOf(candidate).some((crust) => crust.variantCode === variantCode),
  );
  return upcharge - (size ? leastUpcharge(crustsOf(size)) : getRecipeUpchargeAmount(options));
}

const sizesIn = (options: Options): Size[] =>
  options.find(({ id }) => id.toLowerCase().includes('size'))?.modifiers ?? [];

const crustsOf = ({ modifiers = [] }: Size) => modifiers;

/** Ignores crusts without an upcharge. */
function leastUpcharge(crusts: Pick<MenuModifier, 'upcharge'>[]): number {
  const upcharges = crusts.flatMap(({ upcharge }) => upcharge ?? []);
  return upcharges.length > 0 ? Math.min(...upcharges) : 0;
}
