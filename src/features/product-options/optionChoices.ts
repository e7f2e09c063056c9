import { ItemTypes, type MenuModifier, type MenuProduct, type ModifierGroup } from 'client-core';
import { orderBySingleOrder } from '#/foundation/orderBySingleOrder';

/** What one row of a popup chooses from: a group of options or, for fries, a size with its seasonings. */
export type OptionGroup = ModifierGroup | MenuModifier;

/** The same seasoning has the same id in each size of fries. */
const isSame = (one: MenuModifier, other: MenuModifier) =>
  one.id === other.id && one.variantCode === other.variantCode;

export const isChosen = (selected: MenuModifier[], choice: MenuModifier) =>
  selected.some((other) => isSame(other, choice));

/** The sizes of fries stand in rows of their own, each with its seasonings. */
export function rowGroups(
  product: Pick<MenuProduct, 'name'> | undefined,
  groups: OptionGroup[],
): OptionGroup[] {
  const sizes = groups[0]?.modifiers ?? [];
  const isFries = product?.name.toLowerCase().includes('fries');
  return isFries && sizes.some(({ modifiers }) => modifiers?.length) ? sizes : groups;
}

/** The choices of each row, by the id of its group. */
export const choicesByGroup = (groups: OptionGroup[]): Map<string, MenuModifier[]> =>
  new Map(groups.flatMap(({ id, modifiers }) => (modifiers ? [[id, orderBySingleOrder(modifiers)]] : [])));

/** Puts a choice in the place of its group's current one. */
export function choose(
  selected: MenuModifier[],
  choice: MenuModifier,
  group: OptionGroup,
  groups: OptionGroup[],
): MenuModifier[] {
  if (group.type === ItemTypes.SIZE) {
    // A seasoning brings its size along, and there is one of both.
    const replaced = groups.flatMap((size) => [size as MenuModifier, ...(size.modifiers ?? [])]);
    return [...selected.filter((other) => !isChosen(replaced, other)), group as MenuModifier, choice];
  }
  const current = currentChoice(selected, group);
  return [...selected.filter((other) => !current || !isSame(other, current)), choice];
}

export const currentChoice = (selected: MenuModifier[], { modifiers = [] }: OptionGroup) =>
  modifiers.find((choice) => isChosen(selected, choice));

/** The usual choices of a product, with the next one of the group where one is sold out. */
export function startingChoices(product: MenuProduct): MenuModifier[] {
  const groups = rowGroups(product, product.options);
  return groups.reduce((selected, group) => {
    const next = currentChoice(selected, group)?.outOfStock
      ? group.modifiers?.find(({ outOfStock }) => !outOfStock)
      : undefined;
    return next ? choose(selected, next, group, groups) : selected;
  }, product.selectedOptions);
}

const upgradeGroups = ['Pasta Topp', 'Pasta Side Item'];

/** What a pasta can be upgraded to. */
export function pastaUpgrade(groups: OptionGroup[]): MenuModifier | undefined {
  const group = groups.find(({ name, modifiers }) => upgradeGroups.includes(name) && modifiers?.length);
  const upgrade = group?.modifiers?.[0];
  return upgrade?.outOfStock ? undefined : upgrade;
}
