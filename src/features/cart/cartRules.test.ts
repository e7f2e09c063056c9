/*
 * Checks rules of the cart without rendering a screen: wallet lines, item counts, gift cards,
 * preselected choices, refused promotions, conflicts and calls to a store. The tests up to the
 * conflicts pass plain objects to a function and compare its result. The removal of lines also
 * needs a filled cart in the store and a service that can be made to fail, and the phone call is
 * checked through the recorded link.
 */
import {
  type Cart,
  type CartItem,
  type CartModifier,
  type CartWarning,
  getStore,
  type MenuProduct,
} from 'client-core';
import { failedItemsInCartCheck } from '#/for-outsiders/failedItemsInCartCheck';
import { getGiftCardBalances } from '#/for-outsiders/getGiftCardBalances';
import { recorded } from '#/platform/browser/recorded';
import { callPhoneNumber } from './callPhoneNumber';
import { isConflictCartItem } from './isConflictCartItem';
import { getSelectedOptionForCartItem } from './lines/cartItemChoices';
import { getCartItemCount } from './lines/cartItems';
import { isResolvableWarning } from './promotionOutcome';
import { shapeApplePayLineItems } from './walletPay';
import { fillCart } from '../../../tests/support/fillCart';
import { shopAsGuest } from '../../../tests/support/shopAsGuest';

const shop = shopAsGuest();

const line = (cartItemId: string, more: Partial<CartItem> = {}): CartItem => ({
  cartItemId,
  id: cartItemId,
  name: `Line ${cartItemId}`,
  price: 100,
  quantity: 1,
  type: 'PRODUCT',
  isLineup: false,
  ...more,
});

test('the wallet shows lines, fees, taxes and the total', () => {
  const cart: Cart = {
    type: 'KORVU',
    items: [line('1', { price: 123456 }), line('2')],
    fees: [
      { name: 'Free', amount: 0 },
      { name: 'Delivery Fee', amount: 250 },
    ],
    tax: [
      { name: 'A', amount: 100 },
      { name: 'B', amount: 0 },
      { name: 'C', amount: 50 },
    ],
    tip: 0,
    subtotal: 123556,
    total: 2000,
  };
  // Amounts in cents become dollars with a thousands separator. A fee of 0 is listed but a tax of
  // 0 isn't, and C comes before A. The total isn't the sum of these lines, which shows that it is
  // taken as given.
  expect(shapeApplePayLineItems(cart, 2000).map(({ label, amount }) => `${label}: ${amount}`)).toEqual([
    'Line 1: 1,234.56',
    'Line 2: 1.00',
    'Free: 0.00',
    'Delivery Fee: 2.50',
    'C: 0.50',
    'A: 1.00',
    'Total: 20.00',
  ]);
});

test('a line without a quantity counts as one', () => {
  expect(getCartItemCount([{ quantity: 2 }, { quantity: 0 }, { quantity: 3 }])).toBe(6);
});

// The applied balance is the smaller of the two amounts: a total of 1000 and a card with 2500
// leave 1500. For a total of 0 both results are 0, even with 1000 on the card.
test.each([
  [1000, 2500, { appliedBalance: 1000, remainingBalance: 1500 }],
  [2500, 1000, { appliedBalance: 1000, remainingBalance: 0 }],
  [0, 1000, { appliedBalance: 0, remainingBalance: 0 }],
])('a total of %i is paid as far as possible with a gift card of %i', (amount, balance, expected) => {
  expect(getGiftCardBalances(amount, balance)).toEqual(expected);
});

test('editing a line preselects its variant, size and slot choices', () => {
  // The sizes single and double have no variant code of their own; the code belongs to a seasoning
  // inside them and so stands for both choices.
  const seasonings = (size: string) => [
    { id: 'salt', variantCode: `${size}-salt` },
    { id: 'cajun', variantCode: `${size}-cajun` },
  ];
  const options = [
    {
      modifiers: [
        { id: 'small', variantCode: 'S' },
        { id: 'single', modifiers: seasonings('single') },
        { id: 'double', modifiers: seasonings('double') },
      ],
    },
    { slotCode: 'dips', modifiers: [{ id: 'ranch', weightCode: 'NONE' }, { id: 'garlic' }] },
  ];
  const selected = (variantCode?: string) => {
    // The line holds TWICE while the menu says NONE, so the result shows that the weight of the
    // line wins.
    const dips = { id: 'dips', slotCode: 'dips', modifiers: [{ id: 'ranch', weightCode: 'TWICE' }] };
    const chosen = line('1', { variantCode, modifiers: [dips as CartModifier] });
    return getSelectedOptionForCartItem(chosen, { options } as MenuProduct);
  };
  expect(selected('S').map(({ id }) => id)).toEqual(['small', 'ranch']);
  expect(selected('double-cajun')).toMatchObject([
    { id: 'double' },
    { id: 'cajun', variantCode: 'double-cajun' },
    { id: 'ranch', weightCode: 'TWICE' },
  ]);
  // Without a variant code nothing is preselected, not even the ranch that the line holds.
  expect(selected()).toEqual([]);
});

type Reason = NonNullable<CartWarning['reasons']>[number];
// One reason that the customer can't remedy is enough for false, as the last case shows. An
// invalid promotion is judged by its message.
test.each<[string, Reason[], boolean]>([
  ['none', [], true],
  ['too small a subtotal', [{ __typename: 'SubtotalRequirementNotMet' }], true],
  ['nothing to discount', [{ __typename: 'PromotionIsInvalid', message: 'NO_DISCOUNTABLE_SUBTOTAL' }], true],
  ['an invalid promotion', [{ __typename: 'PromotionIsInvalid', message: 'EXPIRED' }], false],
  [
    'too small a subtotal, and an unknown code',
    [{ __typename: 'SubtotalRequirementNotMet' }, { __typename: 'RedemptionCodeNotFound' }],
    false,
  ],
])('whether the customer can still earn a promotion refused for %s', (_name, reasons, expected) => {
  expect(isResolvableWarning({ __typename: 'PromotionNotApplied', reasons })).toBe(expected);
});

// An empty message is accepted but a missing one isn't, and an amount in CHF makes the whole list
// fail the check.
test.each([
  ['no conflicts', { type: 'Conflict', data: [] }, true],
  [
    'a limit',
    { type: 'Conflict', data: [{ message: '', maximum: { amount: 1, currencyCode: 'USD' } }] },
    true,
  ],
  ['another type', { type: 'Fail', data: [] }, false],
  ['a conflict without a message', { type: 'Conflict', data: [{ lineItemId: '1' }] }, false],
  [
    'money of another country',
    { type: 'Conflict', data: [{ message: '', minimum: { amount: 1, currencyCode: 'CHF' } }] },
    false,
  ],
])('%s', (_name, failedItems, expected) => {
  expect(isConflictCartItem(failedItems)).toBe(expected);
});

test('lines that the new store does not offer are removed from the cart', async () => {
  const { services } = shop;
  const { getState } = getStore();
  const cart = await fillCart(services, 3);
  const [first, second, third] = cart.items.map(({ cartItemId }) => cartItemId);
  const check = async () => {
    const onSuccess = jest.fn();
    const onError = jest.fn();
    const oldCartItems = cart.items.map((item, index) => ({ ...item, name: `Pizza ${index + 1}` }));
    // The first line is reported twice but must appear once in the result, and the third has a
    // conflict that doesn't lead to removal. The expected results name the first line before the
    // second, although it is reported after it.
    const data = [
      { lineItemId: second, message: 'Occasion is not available for line item' },
      { lineItemId: first, message: 'Product does not exist on menu' },
      { lineItemId: first, message: 'Variant does not exist on menu' },
      { lineItemId: third, message: 'Price has changed' },
    ];
    const failedItems = { type: 'Conflict', data } as const;
    await failedItemsInCartCheck({ cart: { ...cart, failedItems }, oldCartItems, onSuccess, onError });
    return { removed: onSuccess.mock.calls, failed: onError.mock.calls };
  };

  // Makes the deletions fail, so onError gets the ids of both lines and onSuccess isn't called.
  services.fail('DELETE /carts/items', {}, 2);
  expect(await check()).toEqual({ removed: [], failed: [[[first, second]]] });

  // The failures are used up, so the same check now succeeds and passes on names from the old
  // items instead of ids.
  expect(await check()).toEqual({ removed: [[['Pizza 1', 'Pizza 2']]], failed: [] });
  expect(getState().order.cart?.items.map(({ cartItemId }) => cartItemId)).toEqual([third]);
});

test('a store is called without the dashes of its number', async () => {
  await callPhoneNumber('972-555-0123');
  // The function resolves even when the call fails, so the recorded link is what proves that it
  // was opened.
  expect(recorded.at(-1)).toEqual({ service: 'links', call: 'openLink', args: ['tel:+19725550123'] });
});
