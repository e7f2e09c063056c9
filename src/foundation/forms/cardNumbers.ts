/*
 * Strips typed card numbers and regroups them in fours for display.
 */
import { numericDigitsRegex } from '../texts/stringUtils';

export function removeAllNonNumericCharacters(text: string): string {
  return text.replace(numericDigitsRegex, '');
}

export const justNumbers = removeAllNonNumericCharacters;

export function insertSpaceAfterEveryFourDigits(text: string): string {
  // The lookahead demands a further digit, so no space trails the last group: "12345678" gives
  // "1234 5678", and "1234" stays as it is.
  return text.replace(/\d{4}(?=\d)/g, '$& ');
}

export function formatCreditCardNumber(text: string): string {
  return insertSpaceAfterEveryFourDigits(removeAllNonNumericCharacters(text));
}
