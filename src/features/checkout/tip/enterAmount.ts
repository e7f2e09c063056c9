import { justNumbers } from '#/foundation/forms/cardNumbers';
import { formatPrice } from '#/foundation/texts/formatPrice';

/**
 * The new amount in cents after the shown text was edited. Digits are added and removed at the right, wherever the
 * cursor is.
 */
export function enterAmount(cents: number, text: string): number {
  const shown = formatPrice(cents);
  const difference = [...shown].findIndex((character, index) => character !== text[index]);
  const caret = difference < 0 ? shown.length : difference;
  const [before, after, typed = ''] = [shown.slice(0, caret), shown.slice(caret), text[caret]];

  if (text === before + typed + after) return Number(`${cents}${justNumbers(typed)}`);
  if (text === before + after.slice(1)) return Math.floor(cents / 10);
  // The text was replaced, or typed faster than the field updates.
  return Number(justNumbers(text));
}
