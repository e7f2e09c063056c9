/** The progress towards a reward, from 0 to 1. The points can be negative if some that the cart uses have expired. */
export function rewardProgress(points: number, price: number): number {
  return price > 0 ? Math.min(1, Math.max(0, points / price)) : 0;
}
