/*
 * Checks what the analytics functions send, by reading the calls that the platform services leave
 * in one shared list, `recorded`. Each test builds the functions on a slightly changed state,
 * awaits one of them and compares the recorded calls. The last test calls a converter directly and
 * needs no store.
 */
import { renderHook } from '@testing-library/react-native';
import type { MenuModifier, MenuProduct } from 'client-core';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { analyticsUtils } from '#/foundation/reporting/analyticsUtils';
import { recorded } from '#/platform/browser/recorded';
import { CustomStore } from '#/shell/store/store';
import type { RootState } from '#/state/rootState';
import { useAnalytics } from './useAnalytics';

// The list is shared by all tests, so it is emptied in place; otherwise calls from an earlier test
// would be counted.
beforeEach(() => void recorded.splice(0));

/** The analytics functions for a given state, as a change to the initial one. */
function analyticsOf(change: (state: RootState) => Partial<RootState>) {
  const state = CustomStore.getState();
  // Only the copy's `getState` is replaced, so the real store keeps its state for the next test.
  const store = { ...CustomStore, getState: () => ({ ...state, ...change(state) }) };
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return renderHook(() => useAnalytics(), { wrapper }).result.current;
}

/**
 * Flattens each call to its full name followed by its arguments: index 1 is the event name and
 * index 2 its parameters.
 */
const told = () => recorded.map(({ service, call, args }) => [`${service}.${call}`, ...args]);
const toldAnalytics = () => told().findLast(([name]) => name === 'analytics.logEvent');

test('an event is sent to analytics with session parameters, then to session replay and the experiment service', async () => {
  const { logAddToCart } = analyticsOf(({ customer, order }) => ({
    customer: { ...customer, isGuest: true },
    order: { ...order, cartId: 'cart' },
  }));
  await logAddToCart({ value: 9.99 });

  const session = {
    login_status: 'guest',
    vell_rewards_member: 'false',
    localized: true,
    occasion: 'CARRYOUT',
  };
  // Comparing the whole list checks the order and also that nothing else was called. Session
  // replay gets the same parameters as analytics, because none of its own were given.
  expect(told()).toEqual([
    ['analytics.setUserProperties', expect.objectContaining({ session_type: 'solvane' })],
    ['analytics.setDefaultEventParameters', expect.objectContaining(session)],
    ['analytics.logEvent', 'add_to_cart', { value: 9.99 }],
    ['sessionReplay.recordEvent', 'add_to_cart', { value: 9.99 }],
    ['experiments.track', 'add_to_cart', expect.any(String), undefined, { value: 9.99 }],
  ]);
});

// The two parameter objects must not mix: analytics gets the amounts, session replay only the
// order id.
test('session replay gets a placed order under its own event name', async () => {
  await analyticsOf(() => ({})).logPurchase({ value: 20, tax: 1 }, { orderId: '7' });
  expect(toldAnalytics()).toEqual(['analytics.logEvent', 'purchase', { value: 20, tax: 1 }]);
  expect(told()).toContainEqual(['sessionReplay.recordEvent', 'Order Completed', { orderId: '7' }]);
});

// Prices are in cents: 899 + 99 + 99 = 1097, which is reported as 10.97. The item's own price
// stays at 8.99, without the extras.
test('the value of wings includes their extras, in dollars', async () => {
  const wings = { id: 'wings', name: 'Wings', type: 'WINGS', price: 899 } as MenuProduct;
  const additions = ['ranch', 'celery'].map(
    (id) => ({ id, name: id, type: 'MODIFIER', price: 99 }) as MenuModifier,
  );
  const { logAddWingsToCart } = analyticsOf(({ wingBuilder }) => ({
    wingBuilder: { ...wingBuilder, selectedWings: wings, additionalOptions: additions },
  }));
  // No wings are passed, so the function takes them from the wing builder in the state.
  await logAddWingsToCart('Game Day', 'D1');

  expect(toldAnalytics()?.[2]).toMatchObject({
    value: 10.97,
    items: [{ item_id: 'wings', price: 8.99 }, { item_id: 'ranch' }, { item_id: 'celery', quantity: 1 }],
    deal_description: 'Game Day (D1)',
  });
});

// The converter must fill every gap, since products in lists may be incomplete.
test('a product with nothing but an id still becomes an item', () => {
  expect(analyticsUtils.transformPartialProductToFirebaseAnalyticsItem({ id: 'x' })).toEqual({
    item_id: 'x',
    item_name: 'unknown',
    item_category: 'unknown',
    price: 0,
    quantity: 1,
  });
});
