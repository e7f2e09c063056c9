type Priced = { price?: number };
type Dip = Priced & { quantity?: number; options?: (Priced & { modifiers?: Priced[] })[] };

/** The price of a chosen dip, in cents. */
export function getWingsDipsPrice({ price, options = [], quantity }: Dip): number {
  const candidates = [{ price }, ...options, ...(options[0]?.modifiers ?? [])];
  return (candidates.find((candidate) => candidate.price)?.price ?? 0) * (quantity || 1);
}
