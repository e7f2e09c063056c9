/** Entries without an order keep their place among their neighbours. */
export function sortByDisplayOrder(a: { displayOrder?: number }, b: { displayOrder?: number }): number {
  if (a.displayOrder === undefined || b.displayOrder === undefined) return 0;
  return a.displayOrder - b.displayOrder;
}

/** What can be had first, what is sold out last; each part keeps its order. */
export function sortByOutOfStock<Entry extends { outOfStock?: boolean | null }>(
  entries: readonly Entry[] | null | undefined,
): Entry[] {
  if (!Array.isArray(entries)) return [];
  const list: Entry[] = entries;
  return [...list.filter((entry) => !entry.outOfStock), ...list.filter((entry) => entry.outOfStock)];
}
