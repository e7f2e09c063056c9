import { act, waitFor } from '@testing-library/react-native';
import { CustomerActions, OrderActions, orderApi, orderApiCart } from 'client-core';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { showToast } from '#/platform/toast';
import { CustomStore } from '#/shell/store/store';
import { setOccasion } from '#/state/appStateSlice';
import { useCartScreen } from './useCartScreen';
import { recipientOf } from './useKeepRecipient';
import { callServices, changeCart, tollanPizza } from '../../../tests/stand-in/callServices';
import { fillCart } from '../../../tests/support/fillCart';
import { openScreens, runInMenu } from '../../../tests/support/runInMenu';
import { shopAsGuest } from '../../../tests/support/shopAsGuest';

jest.mock('#/platform/toast', () => ({ showToast: jest.fn(), hideError: jest.fn() }));

const { dispatch, getState } = CustomStore;
const { CartScreen, CheckoutScreen, Menu } = ScreenNames;
const shop = shopAsGuest();

beforeEach(() => void dispatch(setOccasion('CARRYOUT')));

const lineup = { productCode: 'CLSS070A|PROD525BS', variantCode: 'variant_CLSS070_525BS_SIZE186DZ' };
const lemonade = { productCode: 'CLSS032CB|PROD405LM', variantCode: 'variant_CLSS032_405LM_SIZE105B' };

async function openCart(...products: object[]) {
  await fillCart(shop.services, 0);
  const call = callServices(shop.services, getState().customer.authToken);
  const lines = products.map((configuredProduct) => ({ configuredProduct, quantity: 1 }));
  await changeCart(call, 'POST', '/items', { products: lines });
  await dispatch(
    orderApiCart.endpoints.getCart.initiate(undefined, { forceRefetch: true, subscribe: false }),
  );
  shop.services.forgetRequests();
  const cart = runInMenu(useCartScreen, [{ name: Menu }, { name: CartScreen }]);
  await settled(cart);
  return cart;
}

/** The cart is fetched again after every change. */
async function settled(cart: { current: ReturnType<typeof useCartScreen> }) {
  await waitFor(() => expect(cart.current.yourOrderActions.updateCartLoading).toBe(false));
  await act(() => Promise.all(dispatch(orderApi.util.getRunningQueriesThunk())));
}

test.each([
  ['an order that goes on without it', 'CARRYOUT', [lineup, tollanPizza], [Menu, CartScreen, CheckoutScreen]],
  ['a delivery that is then too small', 'DELIVERY', [lineup, lemonade], [Menu, CartScreen]],
  ['an order that is then empty', 'CARRYOUT', [lineup], [Menu]],
] as const)('a lone item of the lineup is taken out of %s', async (_name, occasion, products, screens) => {
  const cart = await openCart(...products);
  act(() => void dispatch(setOccasion(occasion)));
  act(() => cart.current.handleCheckoutPress());
  expect(shop.alert).toMatchObject({
    title: 'Deal minimum not met',
    suppressHideOnTransparentButtonPress: true,
  });
  act(() => shop.alert?.onTransparentButtonPress?.());
  await waitFor(() => expect(shop.hideAlert).toHaveBeenCalled());
  if (products.length > 1) await settled(cart);
  expect(openScreens().names).toEqual(screens);
  expect(showToast).toHaveBeenCalledTimes(products.length - 1);
  expect(getState().order.cart?.items).toHaveLength(products.length - 1);
});

test('the alert about a lone item of the lineup also closes while another line is being removed', async () => {
  const cart = await openCart(lineup, lemonade);
  const [lone, other] = getState().order.cart?.items ?? [];
  if (!lone || !other) throw new Error('The cart is empty.');
  act(() => cart.current.handleCheckoutPress());
  let removal: Promise<void> | undefined;
  act(() => {
    removal = cart.current.yourOrderActions.handleDeleteItem(other);
  });
  await act(async () => shop.alert?.onTransparentButtonPress?.());
  expect(shop.hideAlert).toHaveBeenCalled();
  await act(async () => removal);
  expect(getState().order.cart?.items).toMatchObject([{ cartItemId: lone.cartItemId }]);
});

test.each([
  ['chosen for a time at which the store is closed', '2025-03-05T09:00:00Z', true, 'Reschedule', true],
  ['that would be ready after the store has closed', undefined, true, 'Schedule for Later', true],
  ['that comes too late for a store without orders ahead', undefined, false, 'OK', false],
])(
  'an order %s cannot go on to the checkout',
  async (_name, requestedTime, allowsFutureOrders, button, schedules) => {
    const cart = await openCart(tollanPizza);
    const { cart: stored, store } = getState().order;
    if (!stored || !store) throw new Error('There is no cart.');
    const orderabilityConflicts = [{ message: 'Store closed at promised time' }];
    act(() => {
      dispatch(OrderActions.setStore({ ...store, allowsFutureOrders }));
      dispatch(OrderActions.setCart({ ...stored, requestedTime, orderabilityConflicts }));
    });
    act(() => cart.current.handleCheckoutPress());
    expect(shop.alert?.redButtonText).toBe(button);
    act(() => shop.alert?.onRedButtonPress?.());
    expect(cart.current.showScheduleForLater).toBe(schedules);
    expect(openScreens().names).toEqual([Menu, CartScreen]);
  },
);

test('changing the time of an order removes its tip', async () => {
  const cart = await openCart(tollanPizza);
  await act(() => dispatch(orderApiCart.endpoints.updateTip.initiate(300, { track: false })));
  const time = new Date(Date.now() + 86_400_000);
  await act(() => cart.current.handleScheduleAhead(time));
  await waitFor(() => expect(getState().order.cart?.tip).toBe(0));
  await act(() => cart.current.handleScheduleAhead());
  await settled(cart);

  const { storeId: storeNumber } = getState().order.store ?? {};
  expect(shop.services.requests('POST /carts').map(({ body }) => body)).toEqual([
    { storeNumber, occasion: 'CARRYOUT', requestedTime: time.toISOString() },
    { storeNumber, occasion: 'CARRYOUT' },
  ]);
  expect(shop.services.requests('PUT /carts/tip')).toHaveLength(2);
});

test('the recipient of a member’s order is set once', async () => {
  const { access_token: authToken } = shop.services.addMember({ phone: '9725550100' });
  dispatch(CustomerActions.setAuthToken({ authToken, tokenType: 'korvu', isGuest: false }));
  dispatch(CustomerActions.setIsGuest(false));
  await openCart(tollanPizza);
  await waitFor(() => expect(getState().order.cart?.recipient?.phoneNumber).toBe('+19725550100'));
  await settled(runInMenu(useCartScreen, [{ name: Menu }, { name: CartScreen }]));
  expect(shop.services.requests('PUT /carts/recipient')).toHaveLength(1);
});

test.each([
  [{ phone: '9725550100', phoneExtension: '12' }, '+19725550100x12'],
  [{ phone: '+19725550100' }, '+19725550100'],
  [{}, undefined],
])('a profile with %j gives the phone number %s', (fields, phoneNumber) => {
  const profile = { customerId: '1', email: 'ada@example.com', firstName: 'Ada', lastName: 'Byron' };
  expect(recipientOf({ ...profile, ...fields })?.phoneNumber).toBe(phoneNumber);
});
