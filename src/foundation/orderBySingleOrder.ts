/** The choice "Order" first, the others as they were. */
export function orderBySingleOrder<Item extends { id: string }>(items: readonly Item[]): Item[] {
  return [...items.filter(({ id }) => id === 'Order'), ...items.filter(({ id }) => id !== 'Order')];
}
