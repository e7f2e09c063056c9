import type { Cart, CartWarning, Store, StoreHours, StorePaymentType } from 'client-core';
import { DateTime, Settings } from 'luxon';
import { osType } from '#/foundation/osType';
import { getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';
import { CustomStore } from '#/shell/store/store';
import type { AppState } from './appStateSlice';
import orderSelectors from './orderSelectors';
import type { RootState } from './rootState';

const zone = 'America/Chicago';
const itIs = (time: string) => jest.setSystemTime(DateTime.fromISO(time, { zone }).toMillis());

beforeAll(() => {
  jest.useFakeTimers();
  Settings.defaultZone = zone;
});
beforeEach(() => itIs('2025-03-04T12:00'));
afterEach(() => jest.restoreAllMocks());
afterAll(() => {
  jest.useRealTimers();
  Settings.defaultZone = 'system';
});

type Changes = {
  store?: Partial<Store>;
  cart?: Partial<Cart>;
  occasion?: AppState['occasion'];
  balance?: number;
};

/** The app's state with an order in progress. */
function stateWith({ store, cart, occasion = 'CARRYOUT', balance = 0 }: Changes): RootState {
  const state = CustomStore.getState();
  const { checkoutState, appState, order } = state;
  return {
    ...state,
    appState: { ...appState, occasion },
    order: { ...order, store: store as Store | undefined, cart: cart as Cart | undefined },
    checkoutState: { giftCard: { ...checkoutState.giftCard, balance } },
  };
}

const types: StorePaymentType[] = [
  { type: 'cash', occasions: ['CARRYOUT', 'DELIVERY'] },
  { type: 'creditcard', occasions: ['DELIVERY'] },
  { type: 'giftcard', occasions: ['CARRYOUT'] },
  { type: 'applepay', occasions: ['CARRYOUT'] },
];
type PaymentCase = Changes & { contactless?: boolean; types?: null; isIos?: boolean };
const tomorrow = { requestedTime: '2025-03-05T12:00:00-06:00' };

test.each<[string, PaymentCase, string[]]>([
  ['carryout', {}, ['Gift Card', 'Pay in Store']],
  ['delivery', { occasion: 'DELIVERY' }, ['Cash', 'Credit/Debit']],
  ['contactless delivery', { occasion: 'DELIVERY', contactless: true }, ['Credit/Debit']],
  ['carryout on iOS', { isIos: true }, ['Apple Pay', 'Gift Card', 'Pay in Store']],
  ['carryout tomorrow on iOS', { isIos: true, cart: tomorrow }, ['Gift Card', 'Pay in Store']],
  ['a store that names no payment types', { types: null }, []],
])('the payment methods for %s', (_name, { contactless = false, isIos = false, ...rest }, expected) => {
  jest.spyOn(osType, 'isIos').mockReturnValue(isIos);
  const state = stateWith({ ...rest, store: { metadata: { applePayEnabled: true } } });
  const accepted = 'types' in rest ? null : [...types];
  const methods = orderSelectors.allowedPaymentMethodsSelector(state, true, contactless, accepted, true);
  expect(
    Object.entries(methods)
      .filter(([, isAllowed]) => isAllowed)
      .map(([method]) => method)
      .sort(),
  ).toEqual(expected);
});

const hours: StoreHours[] = [
  {
    occasionId: 'CARRYOUT',
    days: [1, 2, 3, 4, 5, 6, 7],
    intervalStartTime: '10:00:00',
    duration: '12:00:00',
  },
];

test.each([
  ['ahead', true, false, true],
  ['not ahead, as the store wants it', false, false, false],
  ['not ahead, as the flag wants it', true, true, false],
])('after closing time, a store takes orders %s', (_name, allowsFutureOrders, isDisabled, expected) => {
  jest.spyOn(getOptimizelyInstance, 'isFeatureEnabled').mockReturnValue(isDisabled);
  const store = { timezone: zone, hours, allowsFutureOrders };
  const state = stateWith({ store, cart: { occasionId: 'CARRYOUT' } });
  expect(orderSelectors.isCheckoutPossibleSelector(state)).toBe(true);
  // Only the time changes, not the state.
  itIs('2025-03-04T23:00');
  expect(orderSelectors.isCheckoutPossibleSelector(state)).toBe(expected);
});

test.each([
  [2000, 1200, 2000, -800],
  [0, 1200, 1500, -300],
  [0, 0, 1500, -1500],
  [undefined, undefined, 1500, 0],
])('a delivery minimum of %s cents, with %s in the cart', (minOrder, subtotal, minimum, remaining) => {
  const occasions = [{ occasionId: 'DELIVERY' as const, name: '', minOrder }];
  const state = stateWith({ store: { occasions }, cart: { subtotal } });
  expect(orderSelectors.deliveryMinimumSelector(state)).toBe(minimum);
  expect(orderSelectors.remainingSubtotalForMinimumSelector(state)).toBe(remaining);
});

test.each([
  [2500, 1000, '$15.00'],
  [2500, 3000, '$0.00'],
  [0, 1000, '$0.00'],
])('for a total of %i, a gift card of %i leaves %s', (total, balance, formattedTotal) => {
  const state = stateWith({ cart: { total }, balance });
  expect(orderSelectors.checkoutSummaryDataSelector(state)).toMatchObject({ formattedTotal });
});

test('a scheduled order shows its time', () => {
  const state = stateWith({ cart: { requestedTime: '2024-03-05T17:30:00-06:00' } });
  expect(orderSelectors.scheduleAheadMsgSelector(state)).toBe('Scheduled for:\nTue Mar 05 at 5:30 PM');
});

test('warnings about unknown codes are filtered out, and otherwise the list stays the same object', () => {
  const unknown: CartWarning = {
    __typename: 'PromotionNotApplied',
    reasons: [{ __typename: 'RedemptionCodeNotFound' }],
  };
  const other: CartWarning = { __typename: 'LoyaltyOfferNotApplied' };
  const select = orderSelectors.cartWarningsWithoutRedemptionCodeNotFoundErrorSelector;
  const cart = { warnings: [unknown, null, other] };
  expect(select(stateWith({ cart }))).toEqual([other]);
  expect(select(stateWith({ cart }))).toBe(select(stateWith({ cart })));
});
