/** What a gift card pays of an amount, and what is left on it; all in cents. */
export function getGiftCardBalances(amount?: number, balance?: number) {
  if (!amount || !balance) return { appliedBalance: 0, remainingBalance: 0 };
  return { appliedBalance: Math.min(amount, balance), remainingBalance: Math.max(0, balance - amount) };
}
