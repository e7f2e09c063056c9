import { act, waitFor } from '@testing-library/react-native';
import {
  customerApi,
  DiningOccasion,
  type KorvuCart,
  logout,
  OrderActions,
  orderApiCart,
  orderApiOrder,
} from 'client-core';
import { PaymentMethods } from '#/foundation/paymentMethods';
import { ScreenNames } from '#/foundation/settings/screenNames';
import * as platformAnalytics from '#/platform/analytics';
import { recorded } from '#/platform/browser/recorded';
import { showToast } from '#/platform/toast';
import { CustomStore } from '#/shell/store/store';
import {
  forgetCustomer,
  removePlacedOrder,
  setItemsRemovedFromCart,
  setOccasion,
  setStoreIsOpening,
  setUnansweredOrders,
} from '#/state/appStateSlice';
import { type CustomAlertOptions, customAlertRef } from '#/ui/customAlert';
import { setRecipient } from './completeCart';
import { type CheckoutPress, placeOrder } from './placeOrder';
import { callServices, changeCart, tollanPizza } from '../../../../tests/stand-in/callServices';
import type { Services } from '../../../../tests/stand-in/startServices';
import { fillCart } from '../../../../tests/support/fillCart';
import { openScreens, runInMenu } from '../../../../tests/support/runInMenu';
import { serveGuest, signInAsGuest } from '../../../../tests/support/serveGuest';
import { type CheckoutForm, ContactInfoSectionName, FormHandlerAction } from '../checkoutForms';
import { INITIAL_CHECKOUT_STATE } from '../checkoutStateSlice';
import { settleUnansweredOrder } from '../unanswered-order/unansweredOrder';

jest.mock('#/platform/toast', () => ({ showToast: jest.fn(), hideError: jest.fn() }));

const { dispatch, getState } = CustomStore;
const { createCustomerCart, getCart, updateTip } = orderApiCart.endpoints;
const address = { address1: '1 Main Street', city: 'Plano', state: 'TX', postalCode: '75024' };
let services: Services;

beforeAll(async () => {
  services = await serveGuest();
});
afterAll(() => services.close());
beforeEach(async () => {
  services.recover();
  await signInAsGuest();
  await fillCart(services);
  dispatch(setOccasion(DiningOccasion.CARRYOUT));
  for (const order of getState().appState.placedOrders) dispatch(removePlacedOrder(order));
  services.forgetRequests();
  jest.mocked(showToast).mockClear();
});

const contact = { firstName: 'Ann', lastName: 'Lee', email: 'ann@example.com', phoneNumber: '5552345678' };
const analytics = {
  logOrderSubmitted: jest.fn(),
  logAddPaymentInfo: jest.fn(),
  logOrderFailed: jest.fn(),
};

const payment = (method: PaymentMethods): CheckoutPress['payment'] => ({
  selectedPaymentMethod: method,
  selectedSavedPayment: null,
  CCFormOfPayment: { paymentMethod: 'token' },
  setCCFormOfPayment: jest.fn(),
  appliedGiftCard: INITIAL_CHECKOUT_STATE.giftCard,
  cardForm: null,
  initiatePayment: jest.fn(),
});

type CardForm = NonNullable<CheckoutPress['payment']['cardForm']>;

const typedCard = (readCard: CardForm['triggerSaveActionAsync']): CheckoutPress['payment'] => ({
  ...payment(PaymentMethods.CreditDebit),
  CCFormOfPayment: null,
  cardForm: {
    makeSession: jest.fn(),
    triggerSaveActionAsync: readCard,
    tokenizeSavedPayment: jest.fn(),
    tokenizeGiftCard: jest.fn(),
    tokenizeApplePay: jest.fn(),
  },
});

function contactForms(): CheckoutPress['forms'] {
  const form: CheckoutForm = { values: contact, validate: async () => true };
  const registration = {
    name: ContactInfoSectionName,
    action: FormHandlerAction.AddToValidation,
    formRef: { current: form },
  };
  return new Map([[ContactInfoSectionName, registration]]);
}

function press(changes: Partial<CheckoutPress> = {}, method: PaymentMethods = PaymentMethods.PayInStore) {
  return dispatch(
    placeOrder({
      forms: contactForms(),
      payment: payment(method),
      isPaymentMethodOffered: true,
      hasGiftCardWarning: false,
      tipsByHand: method !== PaymentMethods.CreditDebit,
      showPaymentMethods: jest.fn(),
      showOrder: jest.fn(),
      seenOrder: {},
      deliveryInstructions: '',
      isContactlessChecked: false,
      isSmsChecked: false,
      promoEmailOptin: true,
      analytics,
      confirmPayment: jest.fn(),
      ...changes,
    }),
  );
}

const sent = (route: string) => services.requests(route).map(({ body }) => body);
const orders = () => sent('POST /ordering-gateway/orders');
const toasts = () => jest.mocked(showToast).mock.calls.map(([{ text1 }]) => text1);

/** Makes the cart a scheduled delivery. */
async function chooseDelivery() {
  const storeNumber = getState().order.store?.storeId ?? '';
  const requestedTime = new Date(Date.now() + 86_400_000).toISOString();
  const wanted = { storeNumber, occasion: DiningOccasion.DELIVERY, deliveryAddress: address, requestedTime };
  await dispatch(createCustomerCart.initiate(wanted)).unwrap();
  dispatch(setOccasion(DiningOccasion.DELIVERY));
  services.forgetRequests();
  return requestedTime;
}

test('a delivery is ordered with new instructions and its time, and then a carryout cart is created', async () => {
  const requestedTime = await chooseDelivery();
  dispatch(setItemsRemovedFromCart(['Cold Brew']));
  await press({ deliveryInstructions: 'Ring twice' }, PaymentMethods.Cash);
  expect(orders()).toHaveLength(1);
  expect(sent('POST /ordering-gateway/carts')).toMatchObject([
    {
      occasion: 'DELIVERY',
      requestedTime,
      deliveryAddress: { ...address, deliveryInstructions: 'Ring twice' },
    },
    { occasion: 'CARRYOUT' },
  ]);
  const { appState, checkoutState, order } = getState();
  expect(appState.occasion).toBe('CARRYOUT');
  expect(appState.itemsRemovedFromCart).toBeUndefined();
  expect(appState.placedOrders.at(-1)).toMatchObject({
    occasionId: 'DELIVERY',
    storeNumber: order.store?.storeId,
  });
  expect(appState.orderConfirmationGuestDetails).toMatchObject({ guestPhone: '5552345678' });
  expect(checkoutState.isPlacingOrder).toBe(false);
});

test('the driver also gets the instructions for a contactless drop-off', async () => {
  await chooseDelivery();
  await press({ deliveryInstructions: 'Ring twice', isContactlessChecked: true }, PaymentMethods.Cash);
  expect(orders()).toMatchObject([{ contactless: true }]);
  expect(sent('POST /ordering-gateway/carts')[0]).toMatchObject({
    deliveryAddress: { deliveryInstructions: 'Ring twice' },
  });
});

test('placing an order waits for a tip that is being saved, and a second press does nothing', async () => {
  const before = getState().order.cart?.total ?? 0;
  services.slowDown('PUT /carts/tip', 200);
  void dispatch(updateTip.initiate(300));
  await Promise.all([press({}, PaymentMethods.CreditDebit), press({}, PaymentMethods.CreditDebit)]);
  expect(orders()).toMatchObject([{ paymentMethods: [{ amount: { amount: before + 300 } }] }]);
});

test.each([
  ['after the press', []],
  ['while an earlier order is being looked for', [{ lines: [], sentAt: Date.now() - 240_000, total: 1 }]],
])('a card is not charged a tip whose removal fails to be saved %s', async (_name, earlier) => {
  const { items } = await dispatch(updateTip.initiate(300)).unwrap();
  const lineIds = items.map(({ cartItemId }) => cartItemId);
  dispatch(setUnansweredOrders(earlier.map((order) => ({ ...order, lineIds }))));
  services.slowDown('GET /customer-gateway/v1/orders', 500);
  services.slowDown('PUT /carts/tip', 200);
  services.fail('PUT /carts/tip');
  void dispatch(updateTip.initiate(0));
  await press({}, PaymentMethods.CreditDebit);
  expect(toasts()).toEqual(['Your order has changed']);
  expect(orders()).toEqual([]);
});

test('a gift card that is refused after the press does not hold up an order paid otherwise', async () => {
  services.slowDown('POST /giftcard/balance', 200);
  services.fail('POST /giftcard/balance');
  void dispatch(orderApiOrder.endpoints.checkBvGiftCardBalance.initiate({ number: '1', pin: '1' }));
  await press();
  expect(toasts()).toEqual(['Order Success']);
});

test('a card is only charged the total that the customer has seen', async () => {
  const call = callServices(services, getState().customer.authToken);
  const products = [{ configuredProduct: tollanPizza, quantity: 1 }];
  // The customer adds a pizza on another phone while the card is being processed.
  const readCard = async () => {
    await changeCart(call, 'POST', '/items', { products });
    return { paymentMethod: 'token' };
  };
  const card = payment(PaymentMethods.CreditDebit);
  await press({ payment: typedCard(readCard) });
  expect(toasts()).toEqual(['Your order has changed']);
  expect(orders()).toEqual([]);
  await press({ payment: card });
  expect(orders()).toMatchObject([
    { paymentMethods: [{ amount: { amount: getState().order.cart?.total } }] },
  ]);
});

test.each([
  ['read', async () => ({ paymentMethod: 'token' })],
  ['refused', () => Promise.reject(new Error('The card was refused.'))],
])('a card that is %s after the sign-out is no concern of the next customer', async (_outcome, result) => {
  const readCard = () => {
    logout();
    return result();
  };
  await press({ payment: typedCard(readCard) });
  expect(toasts()).toEqual([]);
  expect(sent('PUT /carts/recipient')).toEqual([]);
});

test.each(['PUT /carts/recipient', 'GET /customer'])(
  'a sign-out during %s ends the order without a word to the next customer',
  async (route) => {
    dispatch(customerApi.util.resetApiState());
    services.slowDown(route, 1000, 1);
    const order = press();
    await waitFor(() => expect(services.requests('PUT /carts/recipient')).toHaveLength(1));
    await new Promise((resolve) => setTimeout(resolve, 100));
    logout();
    dispatch(forgetCustomer());
    await order;
    expect(toasts()).toEqual([]);
    expect(orders()).toEqual([]);
  },
);

test('the end of a former customer’s press does not release the button for a second one', async () => {
  let refuseCard = () => {};
  const readCard = () =>
    new Promise<never>((_resolve, reject) => {
      refuseCard = () => reject(new Error('The card was refused.'));
    });
  const former = press({ payment: typedCard(readCard) });
  await waitFor(() => expect(getState().checkoutState.isPlacingOrder).toBe(true));
  await new Promise((resolve) => setTimeout(resolve, 100));
  logout();
  dispatch(forgetCustomer());
  await signInAsGuest();
  await fillCart(services);
  services.slowDown('POST /ordering-gateway/orders', 300);
  const next = press();
  refuseCard();
  await former;
  expect(getState().checkoutState.isPlacingOrder).toBe(true);
  await next;
  expect(getState().checkoutState.isPlacingOrder).toBe(false);
});

test('an order that is paid in the store has no tip', async () => {
  const before = getState().order.cart?.total;
  void dispatch(updateTip.initiate(300));
  await press();
  expect(orders()).toMatchObject([{ paymentMethods: [{ amount: { amount: before } }] }]);
});

test('errors after the store has accepted the order do not look like a failed order', async () => {
  jest.spyOn(platformAnalytics, 'logEvent').mockRejectedValueOnce(new Error('no analytics'));
  services.fail('POST /ordering-gateway/carts');
  await press();
  expect(getState().appState.placedOrders.at(-1)?.orderId).toBe(getState().order.orderId);
  expect(toasts()).toEqual(['Order Success']);
});

const checkout = { name: ScreenNames.CheckoutScreen };
const builder = (params: object) => ({ name: ScreenNames.PizzaBuilder, params });

test.each([
  ['at the checkout leads to the menu', [checkout], 1],
  ['while another pizza is being built leaves it open', [checkout, builder({ itemId: 'pizza' })], 3],
  [
    'while one of its pizzas is being changed leads to the menu',
    [checkout, builder({ cartItemId: 'line' })],
    1,
  ],
])('an order that is answered %s', async (_name, screens, open) => {
  runInMenu(() => undefined, [{ name: ScreenNames.Menu }, ...screens]);
  await act(() => press());
  expect(openScreens().names).toHaveLength(open);
});

describe('an order whose answer is lost', () => {
  const { setTimeout } = globalThis;
  let alert: CustomAlertOptions | undefined;
  beforeEach(() => {
    alert = undefined;
    customAlertRef.current = { show: (options) => (alert = options), hide: () => (alert = undefined) };
    const quick = (delay = 0) => (delay < 5_000 ? delay / 20 : delay);
    // No mock, because the test renderer would think that all timers are fake.
    const wait = (run: () => void, delay?: number) => setTimeout(run, quick(delay));
    globalThis.setTimeout = Object.assign(wait, setTimeout);
  });
  afterEach(() => {
    globalThis.setTimeout = setTimeout;
    dispatch(setUnansweredOrders([]));
  });

  const call = (method: string, path: string, body?: unknown) =>
    callServices(services, getState().customer.authToken)(method, path, body);
  const readCart = () => dispatch(getCart.initiate(undefined, { forceRefetch: true, subscribe: false }));

  /** The service gives up on the order, but the store receives it later, when the app has stopped waiting. */
  async function placeLate(status = 504) {
    services.fail('POST /ordering-gateway/orders', { status }, 1);
    await press();
    if (status === 504) expect(alert?.title).toBe('Did your order go through?');
    else expect(toasts()).toEqual(['There was an issue with your order 😢']);
    const [order] = orders();
    return async () => {
      expect((await call('POST', '/ordering-gateway/orders', order)).status).toBe(200);
      services.forgetRequests();
    };
  }

  test('is found at the next press, which does not send another one', async () => {
    const arrive = await placeLate();
    await arrive();
    await press();
    expect(orders()).toEqual([]);
    expect(getState().appState).toMatchObject({ placedOrders: [{ isAsap: true }] });
    expect(getState().order.cart?.items).toEqual([]);
  });

  test('is found before a different one is sent', async () => {
    const arrive = await placeLate();
    await arrive();
    const products = [{ configuredProduct: tollanPizza, quantity: 2 }];
    await changeCart(call, 'POST', '/items', { products });
    await readCart();
    await press();
    expect(orders()).toHaveLength(1);
    expect(getState().appState.placedOrders).toHaveLength(2);
  });

  test.each([
    ['the store does not have it yet', () => undefined],
    ['the orders cannot be read', () => services.fail('GET /customer-gateway/v1/orders')],
    [
      'nobody knows whose it is',
      () => {
        dispatch(customerApi.util.resetApiState());
        services.fail('GET /customer');
      },
    ],
  ])('is asked about while %s', async (_name, disturb) => {
    await placeLate();
    disturb();
    await press();
    expect(alert?.title).toBe('Your last order may still go through');
    expect(orders()).toHaveLength(1);
    alert?.onTransparentButtonPress?.();
    await waitFor(() => expect(getState().appState.placedOrders).toHaveLength(1));
    expect(orders()).toHaveLength(2);
  });

  /** Presses again, and holds the answer back that tells whether the store has the first order. */
  async function pressWhileLooking(changes?: Partial<CheckoutPress>) {
    await placeLate();
    alert = undefined;
    services.forgetRequests();
    const release = services.holdAnswer('GET /customer-gateway/v1/orders');
    const order = press(changes);
    await waitFor(() => expect(services.requests('GET /customer-gateway/v1/orders')).toHaveLength(1));
    return { order, release };
  }

  test('is asked about after the customer has left the checkout, whose contact details are kept', async () => {
    const forms = contactForms();
    const { order, release } = await pressWhileLooking({ forms });
    forms.clear();
    release();
    await order;
    alert?.onTransparentButtonPress?.();
    await waitFor(() => expect(getState().appState.placedOrders).toHaveLength(1));
    expect(sent('PUT /carts/recipient')).toMatchObject([{ email: contact.email }]);
  });

  test('is not asked about once the customer has signed out', async () => {
    const { order, release } = await pressWhileLooking();
    logout();
    dispatch(forgetCustomer());
    release();
    await order;
    expect(alert).toBeUndefined();
  });

  test('is asked about although another member’s order, which came later, is in doubt too', async () => {
    await placeLate();
    const { unansweredOrders: earlier } = getState().appState;
    const others = { customerId: 'another', lines: [], sentAt: Date.now(), total: 1 };
    dispatch(setUnansweredOrders([others, ...earlier]));
    await press();
    expect(alert?.title).toBe('Your last order may still go through');
    expect(orders()).toHaveLength(1);
    dispatch(setUnansweredOrders([]));
  });

  test.each([504, 503])('is followed beside the next one, and counted as a purchase (%i)', async (status) => {
    const arrive = await placeLate(status);
    await press();
    alert?.onTransparentButtonPress?.();
    await waitFor(() => expect(getState().checkoutState.isPlacingOrder).toBe(false));
    expect(getState().appState.placedOrders).toHaveLength(1);
    await fillCart(services);
    await dispatch(setRecipient({ ...contact, phoneNumber: '+15552345678' }));
    await arrive();
    recorded.splice(0);
    await dispatch(settleUnansweredOrder());
    const [, first] = getState().appState.placedOrders;
    expect(toasts().at(-1)).toBe('Your first order went through too');
    await waitFor(() =>
      expect(recorded.find(({ call }) => call === 'logEvent')?.args).toEqual([
        'purchase',
        expect.objectContaining({ transaction_id: first?.orderId, value: expect.any(Number) }),
      ]),
    );
    expect(getState().appState.unansweredOrders).toEqual([]);
  });

  test('is not forgotten when the answer to the next one is lost, too', async () => {
    const arrive = await placeLate();
    services.fail('POST /ordering-gateway/orders', { status: 504 }, 1);
    await press({ isOrderedAgain: true });
    await arrive();
    await dispatch(settleUnansweredOrder());
    expect(toasts()).toEqual(['Order Success']);
    await fillCart(services);
    await dispatch(setRecipient({ ...contact, phoneNumber: '+15552345678' }));
    await arrive();
    await dispatch(settleUnansweredOrder());
    expect(toasts()).toEqual(['Order Success', 'Your first order went through too']);
    expect(getState().appState).toMatchObject({ placedOrders: [{}, {}], unansweredOrders: [] });
  });

  test('of a guest who signs in meanwhile is given up with a word', async () => {
    services.delayAnswer('POST /ordering-gateway/orders', 500, 1);
    const order = press();
    await waitFor(() => expect(orders()).toHaveLength(1));
    await signInAsGuest();
    await order;
    expect(alert?.subTitle).toContain('We can’t follow it any longer');
    expect(getState().appState.unansweredOrders).toEqual([]);
  });

  test('is spoken of before a guest who has signed in orders again', async () => {
    await placeLate();
    await signInAsGuest();
    await fillCart(services);
    services.forgetRequests();
    await press();
    expect(alert?.subTitle).toContain('check there before you order again');
    expect(orders()).toEqual([]);
    await press();
    expect(orders()).toHaveLength(1);
  });

  test('is still the first of its kind if the one that should overtake it is refused', async () => {
    const arrive = await placeLate();
    await press();
    services.fail('POST /ordering-gateway/orders', { status: 400 }, 1);
    alert?.onTransparentButtonPress?.();
    await waitFor(() => expect(getState().checkoutState.isPlacingOrder).toBe(false));
    await press();
    expect(alert?.title).toBe('Your last order may still go through');
    await arrive();
    await dispatch(settleUnansweredOrder());
    expect(toasts().at(-1)).toBe('Order Success');
  });

  test('has failed if the service says so and its history does not list it, but may still arrive', async () => {
    const arrive = await placeLate(500);
    expect(alert).toBeUndefined();
    expect(getState().order.cart?.items).toHaveLength(1);
    await arrive();
    await dispatch(settleUnansweredOrder());
    expect(toasts().at(-1)).toBe('Order Success');
  });

  test('is only looked for once if the customer has waited long enough for the answer', async () => {
    const now = Date.now;
    jest.spyOn(Date, 'now').mockImplementation(() => now() + (orders().length ? 35_000 : 0));
    await placeLate();
    jest.mocked(Date.now).mockRestore();
    expect(services.requests('GET /customer-gateway/v1/orders')).toHaveLength(1);
  });
});

describe('an order that was changed on another phone', () => {
  const tomorrow = new Date(Date.now() + 86_400_000).toISOString();
  const carryout = { occasion: 'CARRYOUT' };
  test.each<[string, object]>([
    ['is for another time', { ...carryout, requestedTime: tomorrow }],
    ['is delivered', { ...carryout, occasion: 'DELIVERY', deliveryAddress: address }],
  ])('is not placed when it %s, but shown with the changes', async (_name, wanted) => {
    const call = callServices(services, getState().customer.authToken);
    await changeCart(call, 'POST', '', { ...wanted, storeNumber: getState().order.store?.storeId });
    await press();
    expect(orders()).toEqual([]);
    expect(toasts()).toEqual(['Your order has changed']);
    await press({}, PaymentMethods.Cash);
    expect(orders()).toHaveLength(1);
  });

  test('is not placed by a double tap if it was reloaded after the customer looked at it', async () => {
    const seenOrder = { current: getState().order.cart };
    await chooseDelivery();
    const firstTap = press({ seenOrder }, PaymentMethods.Cash);
    await waitFor(() => expect(toasts()).toEqual(['Your order has changed']));
    await press({ seenOrder }, PaymentMethods.Cash);
    await firstTap;
    expect(orders()).toEqual([]);
    await press({ seenOrder }, PaymentMethods.Cash);
    expect(orders()).toHaveLength(1);
  });

  test('is not placed when it is empty', async () => {
    await changeCart(callServices(services, getState().customer.authToken), 'POST', '/clear');
    await press();
    expect(orders()).toEqual([]);
    expect(toasts()).toEqual(['Your cart is empty now']);
  });
});

test.each([false, true])(
  'a place chosen while the order is under way stays chosen, its answer lost: %s',
  async (isLost) => {
    services.delayAnswer('POST /ordering-gateway/orders', 500);
    if (isLost) services.loseAnswer('POST /ordering-gateway/orders');
    const order = press();
    await waitFor(() => expect(orders()).toHaveLength(1));
    const storeNumber = getState().order.store?.storeId ?? '';
    const delivery = { storeNumber, occasion: DiningOccasion.DELIVERY, deliveryAddress: address };
    dispatch(setStoreIsOpening(true));
    const cart = dispatch(createCustomerCart.initiate(delivery));
    await Promise.all([order, cart]);
    dispatch(setStoreIsOpening(false));
    expect(sent('POST /ordering-gateway/carts')).toMatchObject([{ occasion: 'DELIVERY' }]);
    expect(getState()).toMatchObject({
      appState: { occasion: 'DELIVERY' },
      order: { cart: { occasionId: 'DELIVERY' } },
    });
  },
);

test.each([
  ['the time', () => ({ message: 'Store closed at promised time' }), 'choose another one in your cart'],
  [
    'an item',
    () => ({
      message: 'Product does not exist on menu',
      lineItemId: getState().order.cart?.items[0]?.cartItemId,
    }),
    'Tollan Pizza isn’t available right now',
  ],
])('an order that is refused because of %s says what to change', async (_cause, conflict, advice) => {
  const orderabilityConflicts = [conflict()];
  services.changeAnswer('PUT /carts/recipient', (reply) => {
    const { cart } = reply as KorvuCart;
    return { cart: { ...cart, orderabilityConflicts } };
  });
  services.fail('POST /ordering-gateway/orders', { status: 400 });
  await press();
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ text2: expect.stringContaining(advice) }));
});

test.each<[string, () => Partial<CheckoutPress>, string]>([
  [
    'a form of payment that is no longer offered',
    () => ({ isPaymentMethodOffered: false }),
    'There was an issue with using Pay in Store',
  ],
  [
    'a store without a number',
    () => {
      const { store } = getState().order;
      if (store) dispatch(OrderActions.setStore({ ...store, storeNumber: '' }));
      return {};
    },
    'There was an issue with using Pay in Store',
  ],
  [
    'a recipient that the service refuses',
    () => {
      services.fail('PUT /carts/recipient', { status: 400 });
      return {};
    },
    'There was an issue with your order, please try again',
  ],
  [
    'an order that the store refuses',
    () => {
      services.fail('POST /ordering-gateway/orders', { status: 400 });
      return {};
    },
    'There was an issue with your order 😢',
  ],
])('%s is told once, and the button works again', async (_name, prepare, toast) => {
  await press(prepare());
  expect(toasts()).toEqual([toast]);
  expect(getState().order.cart?.items).toHaveLength(1);
  expect(getState().checkoutState.isPlacingOrder).toBe(false);
});
