import { orderApiOrder } from './orderApiOrder';
import { paymentApiTokenization } from './paymentApiTokenization';
import type { Cart } from '../model/cart';
import type { PlaceOrderPayload } from '../model/order';
import { isOrderInDoubt } from '../network/failures';
import { loopbackServices, type ServiceReply } from '../network/loopbackServices';
import { beginSession } from '../store/beginSession';
import { CoreConfigActions } from '../store/coreConfigSlice';
import { makeStore } from '../store/makeStore';
import { OrderActions } from '../store/orderSlice';

const services = loopbackServices();
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  store = makeStore();
});

const cart = {
  cartId: 'cart-1',
  items: [] as Cart['items'],
  recipient: { email: 'a@b.c', phoneNumber: '1' },
  tip: 300,
} as Cart;
const payload: PlaceOrderPayload = {
  cartId: 'cart-1',
  contactless: false,
  emailOptin: true,
  formsOfPayment: [
    { amount: 1000, type: 'cash' },
    { amount: 926, metadata: { token: 'tender', type: 'CARD' }, type: 'creditcard' },
    { amount: 1, metadata: { token: 'unused' }, type: 'giftcard' },
  ],
  gratuity: 0,
  smsOrderUpdate: { phone: '+12145550100', smsConsent: true },
  storeNumber: '311016',
};
const place = () => store.dispatch(paymentApiTokenization.endpoints.placeCustomerOrder.initiate(payload));
const bodyOf = (index: number): unknown => JSON.parse(services.requests[index]?.body ?? 'null');

it('places an order and clears the cart', async () => {
  const reply = { occasion: 'CARRYOUT', orderID: 'order-1', orderNumber: '7', submissionID: 'sub-1' };
  services.answerWith(() => ({ body: reply }));
  store.dispatch(CoreConfigActions.setIsKorvuEcomm(true));
  store.dispatch(CoreConfigActions.setXOriginatingAppId('app'));

  expect((await place()).error).toEqual({ message: 'cart does not exist in redux' });
  expect(services.requests).toEqual([]);

  store.dispatch(OrderActions.setCart(cart));
  const { data } = await place();
  expect(data).toMatchObject({ emailOptin: true, orderId: 'order-1', orderNumber: '7', susId: 'sub-1' });
  expect(services.requests[0]).toMatchObject({
    headers: { 'x-originating-app-id': 'app' },
    path: '/ordering-gateway/orders',
  });
  expect(bodyOf(0)).toEqual({
    agreements: { coppaAgreement: true },
    contactless: false,
    emailOptin: true,
    paymentMethods: [
      { amount: { amount: 1000, currencyCode: 'USD' }, type: 'CASH' },
      { amount: { amount: 926, currencyCode: 'USD' }, paymentToken: 'tender', type: 'CARD' },
      { amount: { amount: 1, currencyCode: 'USD' }, paymentToken: '', type: 'CARD' },
    ],
    smsOptin: true,
    smsPhoneNumber: '+12145550100',
    storeNumber: '311016',
  });
  expect(store.getState().order.orderId).toBe('order-1');
  expect(store.getState().order.cart).toBeUndefined();
});

it('keeps the cart when the order is refused', async () => {
  services.answerWith(() => ({ status: 402, body: { code: 'declined', message: 'No funds' } }));
  store.dispatch(OrderActions.setCart(cart));
  expect((await place()).error).toMatchObject({ data: { errorCode: 'declined' }, status: 402 });
  expect(store.getState().order.cart).toEqual(cart);
});

describe('an order without a proper reply', () => {
  beforeEach(() => {
    store.dispatch(CoreConfigActions.setIsKorvuEcomm(true));
  });

  it.each<[string, ServiceReply, boolean]>([
    ['a gateway that gave up', { status: 504 }, true],
    ['a sign-in page of the network', { body: '<html>' }, true],
    ['a refusal', { status: 400 }, false],
    ['an expired token, while the identity service is down', { status: 401 }, false],
  ])(
    'keeps the cart after %s, and tells whether the store may have the order',
    async (_name, reply, isInDoubt) => {
      services.answerWith(({ path }) => (path.endsWith('/token') ? { status: 503 } : reply));
      const session = {
        authToken: 'old',
        refreshToken: 'refresh',
        tokenType: 'korvu',
        isGuest: true,
      } as const;
      beginSession(store.dispatch, session);
      store.dispatch(OrderActions.setCart(cart));
      expect(isOrderInDoubt((await place()).error)).toBe(isInDoubt);
      expect(store.getState().order.cart).toEqual(cart);
    },
  );

  const seconds = (count: number) => new Date(Date.now() + count * 1000).toISOString();
  const pizza = { line_items: [{ name: 'Pizza', product_code: 'pizza', quantity: 2 }] };
  const sticks = { line_items: [{ name: 'Breadsticks', product_code: 'sticks', quantity: 1 }] };
  const listed = (id: string, time: number, amount: number, lines: object = pizza) => ({
    ...lines,
    order_id: id,
    order_time: seconds(time),
    total: { amount },
  });

  it.each<[string, object[], string | undefined]>([
    ['is found by its total', [listed('known', 0, 1926), listed('lost', 0, 1926, {})], 'lost'],
    ['is found by its items when the history excludes the tip', [listed('lost', 0, 1626)], 'lost'],
    ['is not a different order placed at that time', [listed('sticks', 0, 700, sticks)], undefined],
    ['is not an equal order from yesterday', [listed('old', -86_400, 1926)], undefined],
  ])('%s', async (_name, list, id) => {
    const status = { order_number: '7', estimated_time: 1_800_000_000, store_number: '311016' };
    services.answerWith(({ path }) => ({ body: path.endsWith('/status') ? status : list }));
    const sought = {
      sentAt: Date.now(),
      total: 1926,
      lines: [{ productCode: 'pizza', quantity: 2, choices: '' }],
      knownOrderIds: ['known'],
    };
    const { findSentOrder } = paymentApiTokenization.endpoints;
    const { data } = await store.dispatch(findSentOrder.initiate(sought));
    expect(data?.orderId).toBe(id);
    if (id) expect(data).toMatchObject({ orderNumber: '7', promisedTime: '2027-01-15T08:00:00.000Z' });
  });
});

it("places an order at the legacy service with the cart's tip, and ends its session", async () => {
  services.answerWith(({ path }) =>
    path.endsWith('clear') ? { status: 500 } : { body: { order_id: 'order-2' } },
  );
  store.dispatch(OrderActions.setCart(cart));
  expect((await place()).data).toEqual({ orderId: 'order-2' });
  expect(services.requests.map(({ method, path }) => `${method} ${path}`)).toEqual([
    'POST /bvpay/v1/orders/tokenized',
    'DELETE /bvdapi/v1/session/clear',
  ]);
  expect(bodyOf(0)).toMatchObject({
    customer: { coppa_agreement: true, email: 'a@b.c', phone: '1', phone_extension: '' },
    gratuity: 300,
    store_number: '311016',
  });
});

it('gets the status of the last order, or of another one by its id', async () => {
  services.answerWith(() => ({
    body: { order_number: '7', steps: { in_oven: { status: 'STEP_PENDING' } } },
  }));
  store.dispatch(OrderActions.setOrderId('last'));
  const status = (id?: string) => store.dispatch(orderApiOrder.endpoints.orderStatus.initiate(id));
  expect((await status('')).data?.steps?.inOven?.status).toBe('STEP_PENDING');
  await status('a/b');
  expect(services.requests.map(({ path }) => path)).toEqual([
    '/bvdapi/v2/orders/last/status',
    '/bvdapi/v2/orders/a%2Fb/status',
  ]);
});

it('saves a card by its token', async () => {
  services.answerWith(({ path }) => ({ body: path.endsWith('/tokenize') ? { token: 'tender' } : {} }));
  const payment = { metadata: { nickName: 'mine' }, paymentInfo: { cardNumber: '4111' }, type: 'creditcard' };
  await store.dispatch(paymentApiTokenization.endpoints.addPayment.initiate(payment));
  expect(bodyOf(0)).toEqual({ cardNumber: '4111' });
  expect(bodyOf(1)).toMatchObject({ metadata: { gateway: 'VERIFONE', nick_name: 'mine', token: 'tender' } });
});
