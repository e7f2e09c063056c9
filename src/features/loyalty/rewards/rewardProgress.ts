/** How far some points have come towards a reward, from 0 to 1. More may lie in the cart than there is, and a reward may cost nothing. */
export function rewardProgress(points: number, price: number): number {
  return price > 0 ? Math.min(1, Math.max(0, points / price)) : 0;
}
