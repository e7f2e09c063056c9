/** Subtracts one, but never goes below one. */
export function decrement(quantity: number): number {
  return quantity === 1 ? 1 : quantity - 1;
}
