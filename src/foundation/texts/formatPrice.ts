type Cents = number | null | undefined;

/** "$1,234.56", or an empty text without an amount. `dropCents` cuts the cents off without rounding. */
export function formatPrice(cents: Cents, dropCents = false): string {
  if (cents === undefined || cents === null) return '';
  const dollars = `$${dollarsAndCents(cents)}`;
  return dropCents ? dollars.slice(0, dollars.indexOf('.')) : dollars;
}

/** "1,234.56", and "0.00" without an amount. */
export function formatPriceWithoutSymbol(cents: Cents): string {
  return dollarsAndCents(cents || 0);
}

/** "$1,234.56", and "$0.00" without an amount. */
export function formatDealPrice(cents: Cents): string {
  return `$${dollarsAndCents(cents || 0)}`;
}

/** Rounds half a cent up. `toFixed` alone would round it up or down depending on how the fraction is stored. */
function dollarsAndCents(cents: number) {
  return (Math.round(cents) / 100).toFixed(2).replace(/\B(?=(\d{3})+\.)/g, ',');
}
