import { formatPrice } from '#/foundation/texts/formatPrice';

/** "+$1.50 - Add to Deal". A price of 0 is left out. */
export function prependPriceToText(
  cents: number | null | undefined,
  text: string,
  withPlus = false,
  isPriceHidden = false,
): string {
  if (!cents || isPriceHidden) return text;
  return `${withPlus ? '+' : ''}${formatPrice(cents)} - ${text}`;
}
