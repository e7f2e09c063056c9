import { formatDealPrice, formatPrice, formatPriceWithoutSymbol } from './formatPrice';

/** Every character that is not a digit. */
export const numericDigitsRegex = /\D/g;
/** Ten digits with a valid North American area code and exchange. */
export const validPhoneCodesRegex = /([2-9]\d{2}[2-9]\d{2}\d{4})/;
export const readablePhoneNumberFormatRegex = /(\d{3})(\d{3})(\d{4})$/;
export const onlyLowercaseAlpabeticCharsRegex = /[^a-z]/g;

type Text = string | null | undefined;

export const stringUtils = {
  capitalizeFirstLetter,
  capitalizeEachWord: (text: Text) => eachWord(text, capitalizeFirstLetter),
  /** "PARTY OF ONE" becomes "Party of One". */
  toTitleCase: (text: Text) => eachWord(text, (word) => (word === 'of' ? word : capitalizeFirstLetter(word))),
  formatPrice,
  formatPriceWithoutSymbol,
  formatDealPrice,
  decaseAndRemoveWhitespace: (text: Text) => (text ?? '').toLowerCase().replace(/\s/g, ''),
  /** "(555) 123-4567". Extra digits go in front; fewer than ten digits aren't formatted. */
  formatPhoneNumber: (text: Text) =>
    (text ?? '').replace(numericDigitsRegex, '').replace(readablePhoneNumberFormatRegex, '($1) $2-$3'),
  /** Converts cents to dollars for analytics and wallets. */
  divideBy100: (cents: number) => Math.round(cents) / 100,
  removeUnderscores: (text: string) => text.replace(/_/g, ' '),
  formatToOnlyLowerCaseAlphabeticChars: (text: string) =>
    text.toLowerCase().replace(onlyLowercaseAlpabeticCharsRegex, ''),
};

function capitalizeFirstLetter(text: Text) {
  return text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : '';
}

function eachWord(text: Text, change: (word: string) => string) {
  return (text ?? '').toLowerCase().split(' ').map(change).join(' ');
}
