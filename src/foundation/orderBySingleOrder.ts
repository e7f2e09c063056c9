/** Moves the choice "Order" to the front and keeps the order of the others. */
export function orderBySingleOrder<Item extends { id: string }>(items: readonly Item[]): Item[] {
  return [...items.filter(({ id }) => id === 'Order'), ...items.filter(({ id }) => id !== 'Order')];
}
