/*
 * Turns the menu's modifier groups into the lists the builder shows. Toppings are flattened out of
 * their groups, while sauces are also checked against a list of names and ids that comes from a
 * feature flag. Both then go through processModifiers, which drops hidden choices and splits the
 * rest by stock, so that the callers can put the sold-out ones behind the others. The section list
 * is separate from this and only wraps the choices it is given.
 */
import type { MenuModifier } from 'client-core';
import type { BuilderSection } from '#/features/builder-parts/builderSection';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';
import { noSauceModifier } from './noSauceModifier';

/* The sections of the pizza builder. Sold-out choices come last. */

type Choices = MenuModifier[] | null | undefined;

export function transformPizzaBuilderToSections(choices: {
  sizes?: Choices;
  crusts?: Choices;
  sauces?: Choices;
  cheeses?: Choices;
  toppings?: Choices;
}): BuilderSection[] {
  // A missing or null list becomes an empty section, so callers always get the same five sections
  // in this order.
  return [
    { componentId: 'size', title: 'Choose a Size', data: choices.sizes ?? [] },
    { componentId: 'crust', title: 'Choose a Crust', data: choices.crusts ?? [] },
    { componentId: 'sauce', title: 'Sauce', data: choices.sauces ?? [] },
    { componentId: 'cheese', title: 'Cheese', data: choices.cheeses ?? [] },
    { componentId: 'topping', title: 'Toppings', data: choices.toppings ?? [] },
  ];
}

/** The toppings of all groups in one list. */
export function transformToppings(groups: Choices): MenuModifier[] | null {
  if (!groups) return null;
  const { inStockModifiers, outOfStockModifiers } = processModifiers(choicesIn(groups));
  // Filtering keeps the menu's order within each half: A (sold out), B, C becomes B, C, A.
  return [...inStockModifiers, ...outOfStockModifiers];
}

/** The sauces that aren't hidden by a feature flag, followed by "No Sauce". */
export function transformSauces(sauces: Choices): MenuModifier[] | null {
  if (!sauces) return null;
  const hidden = hiddenSauces();
  const standard = choicesIn(sauces).find(({ selected, outOfStock }) => selected && !outOfStock);
  // The preselected sauce stays off the hidden list while it is in stock. An entry may be an id or
  // a name, so both are deleted. The set is new for each call, so this doesn't affect later calls.
  if (standard) {
    hidden.delete(standard.id);
    hidden.delete(standard.name.trim());
  }
  const { inStockModifiers, outOfStockModifiers } = processModifiers(sauces, hidden);
  return [...inStockModifiers, ...outOfStockModifiers, noSauceModifier];
}

/** Separates choices by stock, without those in `hidden`, which contains names and ids. */
export function processModifiers<Choice extends Pick<MenuModifier, 'id' | 'name' | 'outOfStock'>>(
  choices: readonly Choice[],
  hidden: ReadonlySet<string> = new Set(),
) {
  // Only the choice's name is trimmed, so an entry in `hidden` has to match it exactly, including
  // case.
  const shown = choices.filter(({ id, name }) => !hidden.has(id) && !hidden.has(name.trim()));
  return {
    inStockModifiers: shown.filter(({ outOfStock }) => !outOfStock),
    outOfStockModifiers: shown.filter(({ outOfStock }) => outOfStock),
  };
}

/** Names or ids. */
function hiddenSauces(): Set<string> {
  const flag = featureFlags.sauceBlacklist;
  if (!getOptimizelyInstance.isFeatureEnabled(flag)) return new Set();
  const list = getOptimizelyInstance.getFeatureVariableJSON(flag, 'blacklist') as { data?: unknown } | null;
  // Anything but an array under `data` hides nothing.
  return new Set(Array.isArray(list?.data) ? list.data : []);
}

const choicesIn = (groups: MenuModifier[]) => groups.flatMap(({ modifiers = [] }) => modifiers);
