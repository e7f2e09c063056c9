import type { DealProduct } from 'client-core';
import { sortByOOS } from '#/foundation/products/productUtils';

type Listed = Pick<DealProduct, 'id' | 'displayOrder' | 'outOfStock'>;

/** The deals that a remote rule applies to, as a list or as a text containing their ids. */
export type DealRule = { bundleCode: string | string[]; position?: number | string };

const ruleFor = (rules: DealRule[], { id }: Listed) =>
  rules.find(({ bundleCode }) => bundleCode.includes(id));

/** Sorts the deals of the rules first, in the order of the rules, then the lineup's card, then all others. */
export function sortByPriority<Deal extends Listed>(deals: Deal[], lineup: Deal, rules: DealRule[]): Deal[] {
  const rest = [...deals];
  const first = rules.flatMap(({ bundleCode }) => {
    const place = rest.findIndex(({ id }) => bundleCode.includes(id));
    return place < 0 ? [] : rest.splice(place, 1);
  });
  return sortByOOS([...first, lineup, ...rest]);
}

/** Puts the deals of the rules at their given positions, and fills the remaining positions with the others. */
export function sortByPosition<Deal extends Listed>(deals: Deal[], lineup: Deal, rules: DealRule[]): Deal[] {
  const all = [lineup, ...deals];
  const placed: Deal[] = [];
  const others: Deal[] = [];
  for (const deal of all) {
    const rule = ruleFor(rules, deal);
    if (rule) placed.push({ ...deal, displayOrder: placeOf(rule, all.length) });
    else others.push(deal);
  }
  if (placed.length === 0) return sortByOOS(all);

  const taken = new Set<number>();
  const inPlace = [...placed, ...others].map((deal) => {
    let place = deal.displayOrder;
    while (taken.has(place)) place += 1;
    taken.add(place);
    return { ...deal, displayOrder: place };
  });
  return sortByOOS(inPlace.sort((one, other) => one.displayOrder - other.displayOrder));
}

function placeOf({ position }: DealRule, count: number): number {
  if (typeof position === 'number') return position;
  if (position === 'bottom') return count + 1;
  return position === 'middle' ? Math.floor(count / 2) : 0;
}
