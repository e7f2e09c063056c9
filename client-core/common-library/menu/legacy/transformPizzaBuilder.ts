/*
 * Sorts the option groups of one pizza's reply into separate lists by their lower-cased names and
 * merges those lists into the pizza's own fields. The group of sizes is read twice: once for its
 * crusts' rules, which are collected into a table by action, and once for the sizes with their
 * crusts. Choices are copied with the subtype of their group, and sold-out ones move to the end of
 * their list.
 */
import type { GqlItem, GqlReply, PizzaBuilderData } from './schema';
import { Placement, Portion, RuleType } from '../../model/domainEnums';
import type { MenuModifier, MenuRules, PizzaBuilder } from '../../model/menu';
import { removeNulls } from '../../network/removeNulls';
import { sortByOutOfStock } from '../menuSorts';
import { parseGqlId } from '../parseGqlId';

/** Sorts a pizza's option groups into the builder's lists. Returns nothing for a pizza without groups. */
export function transformPizzaBuilder(reply: GqlReply<PizzaBuilderData>): PizzaBuilder | undefined {
  const { modifiers: groups, ...pizza } = removeNulls(reply).data.menu.pizza.item;
  if (!groups) return undefined;

  const offer = {
    cheeses: [] as GqlItem[],
    finishers: [] as GqlItem[],
    preferences: [],
    rules: emptyRules(),
    sauces: [] as GqlItem[],
    sizesAndCrusts: [] as GqlItem[],
    toppings: [] as GqlItem[],
  };
  for (const group of groups) {
    const name = group.name?.toLowerCase() ?? '';
    const choices = group.modifiers ?? [];
    switch (name) {
      case 'sizes':
        offer.rules = crustRules(choices);
        offer.sizesAndCrusts = choices.map((size) => sizeWithCrusts(size, pizza.maxAllowed));
        break;
      case 'meats':
      case 'veggies':
        // Meats and veggies share this list but remain separate groups, in the order of the reply.
        // The name also becomes the subtype of each topping.
        offer.toppings.push({ ...group, modifiers: sortByOutOfStock(choices.map(topping(name))) });
        break;
      case 'cheeses':
      case 'sauces':
        // A part without modifiers gets an empty list, because the sort returns one for undefined.
        offer[name] = choices.map((part) => ({
          ...part,
          modifiers: sortByOutOfStock(part.modifiers?.map((choice) => ({ ...choice, subtype: name }))),
        }));
        break;
      default:
        offer.finishers = sortByOutOfStock(choices);
    }
  }
  // The lists come after the pizza's fields, so they win where both have the same name.
  return { ...pizza, ...offer, glutenFree: pizza.glutenFree ?? false } as PizzaBuilder;
}

const topping = (subtype: string) => (choice: GqlItem) => ({
  ...choice,
  placement: Placement.WHOLE,
  portion: Portion.REGULAR,
  subtype,
});

function sizeWithCrusts(size: GqlItem, maxAllowed: GqlItem['maxAllowed']): GqlItem {
  const crusts = (size.modifiers ?? []).map((crust) => ({
    ...crust,
    ...sliceCount(crust),
    subtype: 'crusts',
    maxAllowed,
  }));
  return { ...size, subtype: 'sizes', modifiers: sortByOutOfStock(crusts) };
}

function sliceCount({ nutrition }: GqlItem): Pick<MenuModifier, 'sliceCount'> {
  const { servings, unit } = nutrition?.[0] ?? {};
  // Servings of 8 with the unit 'Slice' give '8 Slices'. If either is missing, or the servings are
  // 0, the empty object adds no field to the crust.
  return servings && unit ? { sliceCount: `${servings} ${unit}s` } : {};
}

/**
 * A function and not a constant, because crustRules pushes into these lists. Shared lists would
 * carry rules from one pizza to the next.
 */
const emptyRules = (): MenuRules => ({ ADD: [], DELETE: [], INCLUDE: [], PRICING: [], RESTRICT: [] });

function crustRules(sizes: GqlItem[]): MenuRules {
  const rules = emptyRules();
  for (const size of sizes) {
    for (const crust of size.modifiers ?? []) {
      for (const { action, actionItem } of crust.rules ?? []) {
        // The service may send an action that the app doesn't know.
        if (!action || !(action in RuleType) || action === 'UNKNOWN' || !actionItem) continue;
        rules[action].push({
          action,
          actionItem,
          crustId: parseGqlId(crust.id),
          sizeId: parseGqlId(size.id),
        });
      }
    }
  }
  return rules;
}
