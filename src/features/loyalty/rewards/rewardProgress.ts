/**
 * How far some points have come towards a reward, from 0 to 1. Fewer than none are left when the points have expired
 * that the cart takes.
 */
export function rewardProgress(points: number, price: number): number {
  return price > 0 ? Math.min(1, Math.max(0, points / price)) : 0;
}
