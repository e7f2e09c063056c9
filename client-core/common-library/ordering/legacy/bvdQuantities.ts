/*
 * Converts between the service's counts and the app's placement and portion. When reading, a count
 * is an index into portions: 0 is NONE, 1 is REGULAR and 2 is EXTRA.
 */
import { Placement, Portion } from '../../model/domainEnums';

const portions: readonly (Portion | undefined)[] = [Portion.NONE, Portion.REGULAR, Portion.EXTRA];

/** Reads the legacy service's counts: one for the whole item, or its left and its right half. */
export function transformQuantities(counts: number[]): { placement: Placement; portion?: Portion } {
  // A single count stands for both halves, so [2] is WHOLE and EXTRA. With unequal halves the
  // larger one wins: [1, 2] becomes RIGHT and EXTRA.
  const [left = 0, right = left] = counts;
  if (counts.length < 1 || counts.length > 2) return { placement: Placement.WHOLE, portion: Portion.NONE };
  if (left > right) return { placement: Placement.LEFT, portion: portions[left] };
  if (right > left) return { placement: Placement.RIGHT, portion: portions[right] };
  return { placement: Placement.WHOLE, portion: portions[left] };
}

/**
 * RIGHT with EXTRA gives [0, 2], and WHOLE with REGULAR gives [1, 1].
 */
export function transformPlacementPortionToQuantities(placement: Placement, portion: Portion): number[] {
  const count = portion === Portion.EXTRA ? 2 : 1;
  return [placement === Placement.RIGHT ? 0 : count, placement === Placement.LEFT ? 0 : count];
}
