/** Entries without a display order stay next to their neighbors. */
export function sortByDisplayOrder(a: { displayOrder?: number }, b: { displayOrder?: number }): number {
  if (a.displayOrder === undefined || b.displayOrder === undefined) return 0;
  return a.displayOrder - b.displayOrder;
}

/** Moves sold-out entries to the end, and otherwise keeps the order. */
export function sortByOutOfStock<Entry extends { outOfStock?: boolean | null }>(
  entries: readonly Entry[] | null | undefined,
): Entry[] {
  if (!Array.isArray(entries)) return [];
  const list: Entry[] = entries;
  return [...list.filter((entry) => !entry.outOfStock), ...list.filter((entry) => entry.outOfStock)];
}
