import { cleanup, waitFor } from '@testing-library/react-native';
import { orderedLines } from 'client-core';
import { CustomStore } from '#/shell/store/store';
import {
  forgetCustomer,
  removePlacedOrder,
  setUnansweredOrders,
  type UnansweredOrder,
} from '#/state/appStateSlice';
import { readCustomerId } from '#/state/readCustomerId';
import { useLookForOrder } from './useLookForOrder';
import { callServices, changeCart } from '../../../../tests/stand-in/callServices';
import { fillCart } from '../../../../tests/support/fillCart';
import { runInMenu } from '../../../../tests/support/runInMenu';
import { shopAsGuest } from '../../../../tests/support/shopAsGuest';

const { dispatch, getState } = CustomStore;
const shop = shopAsGuest();
const list = 'GET /customer-gateway/v1/orders';
const minute = 60_000;

beforeEach(() => {
  for (const order of getState().appState.placedOrders) dispatch(removePlacedOrder(order));
});
afterEach(() => {
  cleanup();
  dispatch(setUnansweredOrders([]));
});

/** Creates an order in doubt, as if from an earlier run of the app. */
async function leaveInDoubt(facts: Partial<UnansweredOrder> = {}) {
  const cart = await fillCart(shop.services);
  const customerId = await dispatch(readCustomerId());
  const { items, total } = cart;
  const lineIds = items.map(({ cartItemId }) => cartItemId);
  dispatch(
    setUnansweredOrders([
      { customerId, lineIds, lines: orderedLines(cart), sentAt: Date.now(), total, ...facts },
    ]),
  );
  shop.services.forgetRequests();
  return cart;
}

test('an order that reached the store is followed, and the cart is empty', async () => {
  const { storeNumber, total: amount } = await leaveInDoubt({ storeAddress1: '1 Main Street' });
  const call = callServices(shop.services, getState().customer.authToken);
  const recipient = {
    email: 'ann@example.com',
    firstName: 'Ann',
    lastName: 'Lee',
    phoneNumber: '+15552345678',
  };
  await call('PUT', '/ordering-gateway/carts/recipient', recipient);
  const { body } = await call('POST', '/ordering-gateway/orders', {
    agreements: { coppaAgreement: true },
    contactless: false,
    emailOptin: false,
    paymentMethods: [{ amount: { amount, currencyCode: 'USD' }, type: 'CASH' }],
    storeNumber,
  });
  runInMenu(useLookForOrder);
  await waitFor(() => expect(getState().appState.placedOrders).toHaveLength(1));
  expect(getState().appState.placedOrders).toMatchObject([
    { orderId: body.orderID, storeAddress1: '1 Main Street' },
  ]);
  await waitFor(() => expect(getState().order.cart?.items).toEqual([]));
  expect(getState().appState.unansweredOrders).toEqual([]);
});

test('the customer is told when an order has not reached the store after some minutes', async () => {
  await leaveInDoubt({ sentAt: Date.now() - 4 * minute });
  runInMenu(useLookForOrder);
  await waitFor(() => expect(shop.alert?.title).toBe('Your order didn’t go through'));
  expect(getState().appState.unansweredOrders).toEqual([]);
  expect(getState().order.cart?.items).toHaveLength(1);
});

test('the customer is not told again about an order that was said to have failed', async () => {
  await leaveInDoubt({ isPresumedFailed: true, sentAt: Date.now() - 4 * minute });
  runInMenu(useLookForOrder);
  await waitFor(() => expect(getState().appState.unansweredOrders).toEqual([]));
  expect(shop.alert).toBeUndefined();
});

test('a recent order that has not reached the store stays in doubt', async () => {
  await leaveInDoubt();
  runInMenu(useLookForOrder);
  await waitFor(() => expect(shop.services.requests(list)[0]?.status).toBe(200));
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(getState().appState.unansweredOrders).toHaveLength(1);
  expect(shop.alert).toBeUndefined();
});

test('without an order history, the cart shows whether the order never arrived', async () => {
  shop.services.fail(list, { status: 403 });
  await leaveInDoubt({ sentAt: Date.now() - 4 * minute });
  runInMenu(useLookForOrder);
  await waitFor(() => expect(shop.alert?.title).toBe('Your order didn’t go through'));
  shop.services.recover();
});

test('an order is not called missing because the customer has added the same again', async () => {
  shop.services.fail(list, { status: 403 });
  await leaveInDoubt({ sentAt: Date.now() - 4 * minute });
  await changeCart(callServices(shop.services, getState().customer.authToken), 'POST', '/clear');
  await fillCart(shop.services);
  shop.services.forgetRequests();
  runInMenu(useLookForOrder);
  await waitFor(() => expect(shop.services.requests('GET /carts')[0]?.status).toBe(200));
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(getState().appState.unansweredOrders).toHaveLength(1);
  expect(shop.alert).toBeUndefined();
  shop.services.recover();
});

test.each([200, 401, 403])(
  'a guest’s order that is neither in the cart nor in the history (%i) is not called missing, and the app stops looking',
  async (status) => {
    if (status !== 200) shop.services.fail(list, { status });
    const sentAt = Date.now() - 20 * minute;
    await leaveInDoubt({ isGuest: true, sentAt, lines: [], lineIds: [], total: 1 });
    runInMenu(useLookForOrder);
    await waitFor(() => expect(shop.alert).toBeDefined());
    expect(shop.alert?.title).toBe('Did your order go through?');
    expect(getState().appState.unansweredOrders).toEqual([]);
    shop.services.recover();
  },
);

test('the order of a guest whose session has ended is given up with a word', async () => {
  await leaveInDoubt({ customerId: 'former', isGuest: true });
  runInMenu(useLookForOrder);
  await waitFor(() => expect(shop.alert?.subTitle).toContain('We can’t follow it any longer'));
  expect(getState().appState.unansweredOrders).toEqual([]);
});

test('other customers are not told about an order', async () => {
  await leaveInDoubt({ customerId: 'another', sentAt: Date.now() - 4 * minute });
  runInMenu(useLookForOrder);
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(shop.services.requests(list)).toEqual([]);
  expect(getState().appState.unansweredOrders).toHaveLength(1);
});

test('a member who signs in again is told about their order although another member’s is in doubt too', async () => {
  await leaveInDoubt({ sentAt: Date.now() - 4 * minute });
  const { unansweredOrders: own } = getState().appState;
  const others = { customerId: 'another', lines: [], sentAt: Date.now(), total: 1 };
  dispatch(setUnansweredOrders([others, ...own]));
  runInMenu(useLookForOrder);
  await waitFor(() => expect(shop.alert?.title).toBe('Your order didn’t go through'));
  expect(getState().appState.unansweredOrders).toEqual([others]);
});

test('a member’s order in doubt outlives a later one whose customer is unknown', async () => {
  await leaveInDoubt();
  const { unansweredOrders: own } = getState().appState;
  dispatch(setUnansweredOrders([{ lines: [], sentAt: Date.now(), total: 1 }, ...own]));
  dispatch(forgetCustomer());
  expect(getState().appState.unansweredOrders).toEqual(own);
});
