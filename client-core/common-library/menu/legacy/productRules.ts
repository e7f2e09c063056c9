/*
 * Converts items of the legacy service into products, after cutting their sizes and crusts down to
 * those that INCLUDE rules name. `applyProductRules` unwraps the reply for a single product and
 * leaves the work to `applyProductRulesById`, which also serves lists of items.
 */
import type { GqlItem, GqlReply, ProductData } from './schema';
import { RuleType } from '../../model/domainEnums';
import type { MenuProduct, MenuRule } from '../../model/menu';
import { parseGqlId } from '../parseGqlId';
import { transformGqlItem } from './transformProducts';

export const applyProductRules = ({ data }: GqlReply<ProductData>, rules: MenuRule[]): MenuProduct =>
  applyProductRulesById(data.store.menu.item, rules);

/** Keeps only the sizes and choices that the rules include, or everything if the rules include nothing. */
export function applyProductRulesById(item: GqlItem, rules: MenuRule[]): MenuProduct {
  // Sizes and crusts share this one set. With L and thin in it, `size/L` keeps `crust/thin` and
  // loses `crust/pan`.
  const included = new Set(
    rules.filter(({ action }) => action === RuleType.INCLUDE).map(({ actionItem }) => actionItem.id),
  );
  if (included.size === 0) return transformGqlItem(item);

  const onlyIncluded = (choices: GqlItem[] | null | undefined) =>
    choices?.filter(({ id }) => included.has(parseGqlId(id)));
  const modifiers = item.modifiers?.map((group) => {
    // Other groups, such as toppings, pass through whole.
    if (group.name !== 'Sizes') return group;
    // A crust survives only inside a size that is included itself, so rules that name just a crust
    // leave no sizes.
    const sizes = onlyIncluded(group.modifiers)?.map((size) => ({
      ...size,
      modifiers: onlyIncluded(size.modifiers),
    }));
    return { ...group, modifiers: sizes };
  });
  return transformGqlItem({ ...item, modifiers });
}
