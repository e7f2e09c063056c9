import { SizeKeys, WeightKeys } from '../../model/codeMaps';
import { ItemTypes } from '../../model/domainEnums';
import type { MenuModifier, MenuProduct, PizzaBuilder } from '../../model/menu';

/** Maps the extra dips of the wings to the same dips on the menu. */
export const ArdeloMap: Readonly<Partial<Record<string, string>>> = {
  'CLSS010AD|TOPP937BC': 'CLSS070A|TOPP954BC',
  'CLSS010AD|TOPP938RN': 'CLSS070A|TOPP952RN',
  'CLSS010AD|TOPP939M': 'CLSS070A|TOPP953M',
  'CLSS010WS|TOPP937BC': 'CLSS070A|TOPP954BC',
  'CLSS010WS|TOPP938RN': 'CLSS070A|TOPP952RN',
  'CLSS010WS|TOPP939M': 'CLSS070A|TOPP953M',
};

/*
 * Most variants exclude nothing. Records, lists and groups that lose nothing are returned as they are, so that the
 * components showing them don't render again.
 */

/** Removes the excluded weights from every choice, and the choices that have none left. */
export function reduceModifiersForVariant(variantCode: string, modifiers: MenuModifier[]): MenuModifier[] {
  const reduced = modifiers.flatMap((modifier) => {
    const { excludedVariants, weights = [] } = modifier;
    const allowed = weights.filter((weight) => !excludedVariants?.[weight]?.includes(variantCode));
    if (allowed.length === 0) return [];
    return allowed.length === weights.length ? modifier : { ...modifier, weights: allowed };
  });
  return sameWhereEqual(modifiers, reduced);
}

export function removeCheeseWeightsExcludedByVariant(
  variantCode: string,
  { cheeses }: PizzaBuilder,
): MenuModifier[] {
  return reduceGroups(variantCode, cheeses);
}

export function removeSauceWeightsExcludedByVariant(
  variantCode: string,
  { sauces }: PizzaBuilder,
): MenuModifier[] {
  return reduceGroups(variantCode, sauces);
}

function reduceGroups(variantCode: string, groups: MenuModifier[]): MenuModifier[] {
  if (!variantCode) return groups;
  const reduced = groups.map((group) => reduceGroup(variantCode, group));
  return sameWhereEqual(
    groups,
    reduced.filter(({ modifiers }) => modifiers?.length),
  );
}

function reduceGroup(variantCode: string, group: MenuModifier): MenuModifier {
  const modifiers = reduceModifiersForVariant(variantCode, group.modifiers ?? []);
  return modifiers === group.modifiers ? group : { ...group, modifiers };
}

function sameWhereEqual<Item>(before: Item[], after: Item[]): Item[] {
  const isEqual =
    after.length === before.length && after.every((item, position) => item === before[position]);
  return isEqual ? before : after;
}

/** Always returns the meats and the veggies, even if they are empty. */
export function removeToppingWeightsExcludedByVariant(
  variantCode: string,
  { toppings }: PizzaBuilder,
): MenuModifier[] {
  if (!variantCode) return toppings;
  const reduced = [0, 1].map((position) => reduceGroup(variantCode, toppings[position] ?? emptyToppings));
  return sameWhereEqual(toppings, reduced);
}

const emptyToppings: MenuModifier = { displayOrder: 0, id: '', name: '', type: ItemTypes.GROUP };

/** What the pizza offers on a crust. */
export function choicesOnCrust(
  builder: PizzaBuilder,
  crust: MenuModifier | null,
): Pick<PizzaBuilder, 'cheeses' | 'sauces' | 'toppings'> {
  const variantCode = crust?.variantCode ?? '';
  return {
    cheeses: removeCheeseWeightsExcludedByVariant(variantCode, builder),
    sauces: removeSauceWeightsExcludedByVariant(variantCode, builder),
    toppings: removeToppingWeightsExcludedByVariant(variantCode, builder),
  };
}

/** The dips that go with the chosen sauce, according to the wings' own extra dips. */
export function removeDipsExcludedByVariant(
  variantCode: string,
  dips: MenuProduct[],
  extraDips: MenuModifier[],
): MenuProduct[] {
  const allowed = new Set(
    extraDips
      .filter(({ excludedVariants }) => !excludedVariants?.[WeightKeys.none]?.includes(variantCode))
      .map(({ id }) => ArdeloMap[id]),
  );
  return dips
    .filter(({ selectedOptions }) => {
      const dip = selectedOptions.find(
        ({ optionTypeCode }) => !optionTypeCode || !SizeKeys.has(optionTypeCode),
      );
      return dip && allowed.has(dip.id);
    })
    .map((dip) => ({ ...dip }));
}
