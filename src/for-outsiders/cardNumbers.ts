import { removeAllNonNumericCharacters } from '#/foundation/forms/cardNumbers';

/** After how many digits a brand's numbers have a gap. */
const gaps: Readonly<Record<string, readonly number[] | undefined>> = {
  visa: [4, 8, 12],
  mastercard: [4, 8, 12],
  discover: [4, 8, 12],
  jcb: [4, 8, 12],
  unionpay: [4, 8, 12],
  maestro: [4, 8, 12],
  'american-express': [4, 10],
  'diners-club': [4, 10],
};

/** Groups a number's digits as its brand does; the number of an unknown brand stays as it is. */
export function formatCCNumber(cardNumber: string, brand: string): string {
  const ends = gaps[brand];
  if (!ends) return cardNumber;
  return [0, ...ends]
    .map((start, index) => cardNumber.slice(start, ends[index]))
    .filter(Boolean)
    .join(' ');
}

/** "1225" gives "12/25". */
export function format2DigitExpirationDate(text: string): string {
  return text.length === 3 || text.length === 4 ? `${text.slice(0, 2)}/${text.slice(2)}` : text;
}

/** Both parts are empty until the month and the year are complete. */
export function getMonthAndYearObject(expiry: string): { month: string; year: string } {
  const digits = removeAllNonNumericCharacters(expiry);
  return digits.length === 4 ? { month: digits.slice(0, 2), year: digits.slice(2) } : { month: '', year: '' };
}

/** "12/25" gives "120125": month, first day, year. */
export function formatDateToGiftCardPayload(expiry: string): string {
  return `${expiry.slice(0, 2)}01${expiry.slice(3, 5)}`;
}
