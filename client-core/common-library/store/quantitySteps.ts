export const increment = (quantity: number): number => quantity + 1;

/** Subtracts one, but never goes below one. */
export function decrement(quantity: number): number {
  return quantity === 1 ? 1 : quantity - 1;
}
