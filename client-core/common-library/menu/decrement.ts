/** A quantity of one stays. */
export function decrement(quantity: number): number {
  return quantity === 1 ? 1 : quantity - 1;
}
