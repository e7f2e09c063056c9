import { formatPrice } from '#/foundation/texts/formatPrice';

/** "+$1.50 - Add to Deal"; a price of 0 stays away. */
export function prependPriceToText(
  cents: number | null | undefined,
  text: string,
  withPlus = false,
  isPriceHidden = false,
): string {
  if (!cents || isPriceHidden) return text;
  return `${withPlus ? '+' : ''}${formatPrice(cents)} - ${text}`;
}
