import { justNumbers } from '#/foundation/forms/cardNumbers';

/** The digits of a phone number in any format, without the country code 1. */
export function phoneDigits(text: string): string {
  const digits = justNumbers(text);
  return digits.length === 11 && digits.startsWith('1') ? digits.slice(1) : digits;
}

export const withCountryCode = (phone: string): string => `+1${phoneDigits(phone)}`;
