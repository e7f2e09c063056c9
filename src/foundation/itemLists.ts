/** "CLSS001P|PROD554CA" gives "PROD554CA", by which pictures are named. */
export function stripClassFromItemId(id: string): string {
  return id.replace(/\w*\|/, '');
}

/** The choice "Order" first, the others as they were. */
export function orderBySingleOrder<Item extends { id: string }>(items: readonly Item[]): Item[] {
  return [...items.filter(({ id }) => id === 'Order'), ...items.filter(({ id }) => id !== 'Order')];
}

/** The order placed last; the earlier entry when two share their time. */
export function getMostRecentOrder<Order extends { orderTime: string }>(
  orders: readonly Order[] | null | undefined,
): Order | undefined {
  return orders?.reduce<Order | undefined>(
    (latest, order) => (latest && latest.orderTime >= order.orderTime ? latest : order),
    undefined,
  );
}

export function truncateText(text: string, maximum: number): string {
  return text.length > maximum ? `${text.slice(0, maximum - 3)}...` : text;
}
