/**
 * Adds one to a quantity and sets no upper limit.
 */
export const increment = (quantity: number): number => quantity + 1;
