/*
 * Pins down the exact output of the helpers that format prices, names, phone and card numbers,
 * sold-out messages, tips and nutrition, and of the rules for reward points. Pure text helpers
 * share one table of results and expected values. Nested nutrition and the sum of points have
 * tests of their own, and the expiry rules run against a fixed clock.
 */
import * as cardNumbers from '#/for-outsiders/cardNumbers';
import { truncateText } from '#/for-outsiders/truncateText';
import { generateTipCopy } from './generateTipCopy';
import { stringUtils } from './stringUtils';
import { formatCreditCardNumber } from '../forms/cardNumbers';
import { convertNutritionToString, flattenNutrition } from '../products/nutritionText';
import { createOOSMsg } from '../products/soldOutMessage';
import { stripClassFromItemId } from '../products/stripClassFromItemId';
import { calculateVellRewardsPoints, getVellRewardsExpirationDetails } from '../vellRewardsPoints';

// The helpers are called while this table is being built, so one that throws stops the file from
// loading instead of failing a single row. In the title, `%#` is the row's index and `%j` the
// actual result.
test.each([
  [stringUtils.formatPrice(123456789), '$1,234,567.89'],
  [stringUtils.formatPrice(100.5), '$1.01'],
  [stringUtils.formatPrice(0), '$0.00'],
  [stringUtils.formatPrice(null), ''],
  [stringUtils.formatPrice(199, true), '$1'],
  [stringUtils.formatPrice(-123456), '$-1,234.56'],
  [stringUtils.formatPriceWithoutSymbol(undefined), '0.00'],
  [stringUtils.formatDealPrice(100000), '$1,000.00'],
  [stringUtils.toTitleCase('PARTY OF ONE'), 'Party of One'],
  [stringUtils.capitalizeEachWord('large  PAN'), 'Large  Pan'],
  [stringUtils.decaseAndRemoveWhitespace('Pepperoni \n Pizza'), 'pepperonipizza'],
  [stringUtils.formatPhoneNumber('1 555.123.4567'), '1(555) 123-4567'],
  [stringUtils.formatPhoneNumber('123-45'), '12345'],
  [formatCreditCardNumber('4111-1111 1111'), '4111 1111 1111'],
  [cardNumbers.formatCCNumber('378282246310005', 'american-express'), '3782 822463 10005'],
  [cardNumbers.formatCCNumber('411111', 'visa'), '4111 11'],
  [cardNumbers.formatCCNumber('4111111', 'unknown'), '4111111'],
  [cardNumbers.format2DigitExpirationDate('122'), '12/2'],
  [cardNumbers.formatDateToGiftCardPayload('12/25'), '120125'],
  [createOOSMsg(['Ham']), 'Ham is sold out'],
  [createOOSMsg(['Ham', 'Olives']), 'Ham and Olives are sold out'],
  [createOOSMsg(['Ham', 'Olives', 'Basil']), 'Ham, Olives, and Basil are sold out'],
  [truncateText('12345678901', 10), '1234567...'],
  [stripClassFromItemId('CLSS001P|PROD554CA|X'), 'PROD554CA|X'],
  [generateTipCopy('Cash', false, false), "Since you've chosen with cash, you can add a tip at the door."],
  [generateTipCopy('Credit/Debit', true, false), ''],
  [
    convertNutritionToString({ calories: 290, servings: '8', unit: 'slice', units: 'Slice' }),
    '8 Slice | 290 cal/slice',
  ],
  [
    convertNutritionToString({ calories: 40, servings: '', unit: 'dip', name: 'Marinara Dip' }),
    'Marinara | 40 cal/dip',
  ],
  [convertNutritionToString({ calories: 250, servings: '1', unit: 'slice' }), '250 cal/slice'],
])('%#: gives %j', (given, expected) => expect(given).toBe(expected));

test('nested nutrition is flattened in order', () => {
  const nested = {
    calories: 1,
    additionalNutrition: [{ calories: 2, additionalNutrition: [{ calories: 3 }] }],
  };
  // A parent comes before its nested entries, and those before the next sibling. Going level by
  // level would give 1, 4, 2, 3.
  expect(flattenNutrition([nested, { calories: 4 }]).map(({ calories }) => calories)).toEqual([1, 2, 3, 4]);
});

test('points are based on whole dollars of the sum, without rounding errors', () => {
  // 1499 + 399 = 1898 cents, which is 18 whole dollars and 36 points. Cutting each amount
  // separately would give 14 + 3 = 17 dollars and only 34.
  expect(calculateVellRewardsPoints(1499, [{ amount: 399 }])).toBe(36);
  // In dollars these add up to 6.999999999999999.
  expect(calculateVellRewardsPoints(1, [{ amount: 664 }, { amount: 35 }])).toBe(14);
});

describe('the expiry of points', () => {
  // Months count from zero, so this is March 4, 2025, at 2 p.m. local time.
  beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 2, 4, 14) }));
  afterEach(() => jest.useRealTimers());

  // The given date is the first day without the points. A message appears from one day ahead, and
  // its count is one less than the difference: March 19 is 15 days away and gives 14.
  test.each([
    ['2025-03-04', 0, undefined],
    ['2025-03-05', 120, 'All your points expire after today!'],
    ['2025-03-06', 120, '1 days until all your points expire!'],
    ['2025-03-19', 120, '14 days until all your points expire!'],
    ['2025-03-20', 120, undefined],
  ])('on %s leaves %i points', (date, finalAvailablePoints, message) => {
    expect(getVellRewardsExpirationDetails(date, 120)).toMatchObject({ finalAvailablePoints });
    // Read separately because `toMatchObject` with an undefined `message` would fail if the
    // property were absent.
    expect(getVellRewardsExpirationDetails(date, 120).message).toBe(message);
  });

  test('needs a date', () => {
    expect(() => getVellRewardsExpirationDetails('soon', 1)).toThrow('Invalid expiration date');
  });
});
