type Cents = number | null | undefined;

/** "$1,234.56", empty without an amount; with `dropCents` the cents are cut off, not rounded. */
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

/** Half a cent counts as a whole one, everywhere: `toFixed` goes by how a fraction is stored, now up, now down. */
function dollarsAndCents(cents: number) {
  return (Math.round(cents) / 100).toFixed(2).replace(/\B(?=(\d{3})+\.)/g, ',');
}
