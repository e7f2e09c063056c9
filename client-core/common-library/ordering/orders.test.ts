import { orderApiOrder } from './orderApiOrder';
import { paymentApiTokenization } from './paymentApiTokenization';
import type { Cart } from '../model/cart';
import type { PlaceOrderPayload } from '../model/order';
import { isOrderInDoubt } from '../network/failures';
import { loopbackServices, type ServiceReply } from '../network/loopbackServices';
import { changeSession } from '../network/session';
import { CoreConfigActions } from '../store/coreConfigSlice';
import { makeStore } from '../store/makeStore';
import { OrderActions } from '../store/orderSlice';

const services = loopbackServices();
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  store = makeStore();
});

const cart = { cartId: 'cart-1', recipient: { email: 'a@b.c', phoneNumber: '1' }, tip: 300 } as Cart;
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

it('places an order, and ends the cart with it', async () => {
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

describe('when the answer to an order is lost', () => {
  const seconds = (count: number) => new Date(Date.now() + count * 1000).toISOString();
  const known = { order_id: 'known', order_time: seconds(-30) };
  const lost = { order_id: 'lost', order_time: seconds(0), occasion: 'CARRYOUT' };
  const status = { order_number: '7', estimated_time: 1_800_000_000, store_number: '311016' };

  /** What the service answers, in turn; the last one stands. */
  let orders: ServiceReply[];
  let lists: ServiceReply[];
  const next = (replies: ServiceReply[]) => (replies.length > 1 ? replies.shift() : replies[0]) ?? {};
  const sentOrders = () => services.requests.filter(({ method }) => method === 'POST').length;

  beforeEach(() => {
    store.dispatch(CoreConfigActions.setIsKorvuEcomm(true));
    store.dispatch(OrderActions.setCart(cart));
    store.dispatch(OrderActions.setOrderId('known'));
    changeSession();
    const wait = globalThis.setTimeout;
    const quick = (delay = 0) => (delay < 10_000 ? delay / 20 : delay);
    jest.spyOn(globalThis, 'setTimeout').mockImplementation((run, delay) => wait(run, quick(delay)));
    services.answerWith(({ method, path }) =>
      method === 'POST' ? next(orders) : path.endsWith('/status') ? { body: status } : next(lists),
    );
  });

  it.each([
    ['a gateway that gave up', { status: 504 }],
    ['a sign-in page of the network', { body: '<html>' }],
  ])('%s hides no order that the store has', async (_name, reply) => {
    [orders, lists] = [[reply], [{ body: [known] }, { body: [known, lost] }]];
    expect((await place()).data).toMatchObject({
      orderId: 'lost',
      orderNumber: '7',
      promisedTime: '2027-01-15T08:00:00.000Z',
    });
    expect(store.getState().order).toMatchObject({ orderId: 'lost' });
    expect(store.getState().order.cart).toBeUndefined();
  });

  it('an order that the store lacks has failed, and is looked for again before the next one', async () => {
    [orders, lists] = [[{ status: 500 }], [{ body: [known] }]];
    expect((await place()).error).toMatchObject({ status: 500 });
    lists = [{ body: [lost, known] }];
    expect((await place()).data).toMatchObject({ orderId: 'lost' });
    expect(sentOrders()).toBe(1);
  });

  it('without the list nobody knows, and none is sent before somebody does', async () => {
    [orders, lists] = [[{ status: 500 }, { body: { orderID: 'second' } }], [{ status: 503 }]];
    expect(isOrderInDoubt((await place()).error)).toBe(true);
    expect(isOrderInDoubt((await place()).error)).toBe(true);
    expect(sentOrders()).toBe(1);
    lists = [{ body: [known] }];
    expect((await place()).data).toMatchObject({ orderId: 'second' });
  });

  it('an order refused after one in doubt may stand for that one', async () => {
    [orders, lists] = [[{ status: 500 }, { status: 400 }], [{ body: [] }]];
    await place();
    lists = [{ body: [] }, { body: [lost] }];
    expect((await place()).data).toMatchObject({ orderId: 'lost' });
  });
});

it('orders from the legacy service with the tip of the cart, and ends its session', async () => {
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

it('follows the last order placed, and another by its id', async () => {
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
