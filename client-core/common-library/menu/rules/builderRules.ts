import type { WingBuilder } from '../../model/builderState';
import { ItemTypes, RuleType } from '../../model/domainEnums';
import type { MenuModifier, MenuProduct, MenuRule, PizzaBuilder } from '../../model/menu';
import { sortByDisplayOrder } from '../menuSorts';
import { parseGqlId } from '../parseGqlId';

/** The sizes that a deal step names, in the order of its rules, with the crusts that it names. */
export function applyPizzaBuilderIncludeRules(builder: PizzaBuilder, rules: MenuRule[]): MenuModifier[] {
  const idsOf = (type: string): string[] =>
    rules.filter(({ actionItem }) => actionItem.type === type).map(({ actionItem }) => actionItem.id);
  const crustIds = new Set(idsOf(ItemTypes.MODIFIER));
  return idsOf(ItemTypes.SIZE).flatMap((sizeId) => {
    const size = builder.sizesAndCrusts.find(({ id }) => parseGqlId(id) === sizeId);
    if (!size) return [];
    if (!size.modifiers) return { ...size };
    const crusts = size.modifiers.filter(({ id }) => crustIds.has(parseGqlId(id))).sort(sortByDisplayOrder);
    return { ...size, modifiers: crusts };
  });
}

/** Removes choices that this crust can't have in this size, and groups left without choices. */
export function applyPizzaBuilderRules(
  crustId: string,
  sizeId: string,
  { cheeses, rules, sauces, toppings }: PizzaBuilder,
): Pick<PizzaBuilder, 'cheeses' | 'sauces' | 'toppings'> {
  const crust = parseGqlId(crustId);
  const size = parseGqlId(sizeId);
  const restricted = new Set(
    (rules?.[RuleType.RESTRICT] ?? [])
      .filter((rule) => rule.crustId === crust && rule.sizeId === size)
      .map(({ actionItem }) => actionItem.id),
  );
  const withoutRestricted = (group: MenuModifier): MenuModifier =>
    restricted.size === 0
      ? group
      : { ...group, modifiers: group.modifiers?.filter(({ id }) => !restricted.has(id)) };
  const allowed = (groups: MenuModifier[]): MenuModifier[] =>
    groups.map(withoutRestricted).filter(({ modifiers }) => modifiers?.length);
  return { cheeses: allowed(cheeses), sauces: allowed(sauces), toppings: allowed(toppings) };
}

/** Keeps only the choices of each wings product that a deal step names. */
export function applyWingBuilderIncludeRules(builder: WingBuilder, rules: MenuRule[]): WingBuilder {
  const included = new Set(
    rules.filter(({ action }) => action === RuleType.INCLUDE).map(({ actionItem }) => actionItem.id),
  );
  return {
    dips: builder.dips,
    wings: builder.wings.map((wings): MenuProduct => ({
      ...wings,
      options: wings.options.map((group) => ({
        ...group,
        modifiers: (group.modifiers ?? []).filter(({ id }) => included.has(parseGqlId(id))),
      })),
    })),
  };
}
