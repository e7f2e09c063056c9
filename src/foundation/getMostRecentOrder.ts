/** The order placed last; the earlier entry when two share their time. */
export function getMostRecentOrder<Order extends { orderTime: string }>(
  orders: readonly Order[] | null | undefined,
): Order | undefined {
  return orders?.reduce<Order | undefined>(
    (latest, order) => (latest && latest.orderTime >= order.orderTime ? latest : order),
    undefined,
  );
}
