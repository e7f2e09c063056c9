import { ItemTypes, type MenuModifier, type MenuProduct, type ModifierGroup } from 'client-core';
import { orderBySingleOrder } from '#/foundation/orderBySingleOrder';

/** The choices of one row in a popup: a group of options or, for fries, a size with its seasonings. */
export type OptionGroup = ModifierGroup | MenuModifier;

/** The same seasoning has the same id in each size of fries. */
const isSame = (one: MenuModifier, other: MenuModifier) =>
  one.id === other.id && one.variantCode === other.variantCode;

export const isChosen = (selected: MenuModifier[], choice: MenuModifier) =>
  selected.some((other) => isSame(other, choice));

/** Fries have a row for each size, with its seasonings. */
export function rowGroups(
  product: Pick<MenuProduct, 'name'> | undefined,
  groups: OptionGroup[],
): OptionGroup[] {
  const sizes = groups[0]?.modifiers ?? [];
  const isFries = product?.name.toLowerCase().includes('fries');
  return isFries && sizes.some(({ modifiers }) => modifiers?.length) ? sizes : groups;
}

/** The choices by the id of their group. */
export const choicesByGroup = (groups: OptionGroup[]): Map<string, MenuModifier[]> =>
  new Map(groups.flatMap(({ id, modifiers }) => (modifiers ? [[id, orderBySingleOrder(modifiers)]] : [])));

/** Replaces the current choice of a group. */
export function choose(
  selected: MenuModifier[],
  choice: MenuModifier,
  group: OptionGroup,
  groups: OptionGroup[],
): MenuModifier[] {
  if (group.type === ItemTypes.SIZE) {
    // Choosing a seasoning also chooses its size. Only one of each can be chosen.
    const replaced = groups.flatMap((size) => [size as MenuModifier, ...(size.modifiers ?? [])]);
    return [...selected.filter((other) => !isChosen(replaced, other)), group as MenuModifier, choice];
  }
  const current = currentChoice(selected, group);
  return [...selected.filter((other) => !current || !isSame(other, current)), choice];
}

export const currentChoice = (selected: MenuModifier[], { modifiers = [] }: OptionGroup) =>
  modifiers.find((choice) => isChosen(selected, choice));

/** A product's default choices. Sold-out ones are replaced by the next in their group. */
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

/** A pasta's upgrade, if it has one. */
export function pastaUpgrade(groups: OptionGroup[]): MenuModifier | undefined {
  const group = groups.find(({ name, modifiers }) => upgradeGroups.includes(name) && modifiers?.length);
  const upgrade = group?.modifiers?.[0];
  return upgrade?.outOfStock ? undefined : upgrade;
}
