type Priced = { price?: number };
type Dip = Priced & { quantity?: number; options?: (Priced & { modifiers?: Priced[] })[] };

/** What a chosen dip costs, in cents. */
export function getWingsDipsPrice({ price, options = [], quantity }: Dip): number {
  const candidates = [{ price }, ...options, ...(options[0]?.modifiers ?? [])];
  return (candidates.find((candidate) => candidate.price)?.price ?? 0) * (quantity || 1);
}
