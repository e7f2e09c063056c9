/** The order placed last. Of two with the same time, the first in the list. */
export function getMostRecentOrder<Order extends { orderTime: string }>(
  orders: readonly Order[] | null | undefined,
): Order | undefined {
  return orders?.reduce<Order | undefined>(
    (latest, order) => (latest && latest.orderTime >= order.orderTime ? latest : order),
    undefined,
  );
}
