import { customerApiAccount } from './customerApiAccount';
import { customerApiAddress } from './customerApiAddress';
import { customerApiOrder } from './customerApiOrder';
import { customerApiPromotion } from './customerApiPromotion';
import { loyaltyApiAccount } from './loyaltyApiAccount';
import { isType } from '../../for-outsiders/isType';
import { loopbackServices, type ServiceReply } from '../../network/loopbackServices';
import { CoreConfigActions } from '../../store/coreConfigSlice';
import { CustomerActions } from '../../store/customerSlice';
import { makeStore } from '../../store/makeStore';
import { customerApiAuth } from '../legacy/customerApiAuth';
import { customerApiFavorite } from '../legacy/customerApiFavorite';

const services = loopbackServices();
let store: ReturnType<typeof makeStore>;
let reply: ServiceReply;

beforeEach(() => {
  reply = { body: {} };
  services.answerWith(() => reply);
  store = makeStore();
});
/** Waits for the queries that run again after a change. */
const settle = () => Promise.all(store.dispatch(customerApiAccount.util.getRunningQueriesThunk()));
afterEach(settle);

const account = customerApiAccount.endpoints;
const addresses = customerApiAddress.endpoints;
const favorites = customerApiFavorite.endpoints;
const orders = customerApiOrder.endpoints;
const promotions = customerApiPromotion.endpoints;
const onCommercePlatform = () => store.dispatch(CoreConfigActions.setIsKorvuEcomm(true));
const sent = () =>
  services.requests.map(({ body, method, path }) => [method, path, body && JSON.parse(body)]);

const address = {
  address1: '1 Main St',
  addressId: 'a/1',
  city: 'Plano',
  customerAddressId: 'c1',
  postalCode: '75024',
  state: 'TX',
};
const sentAddress = {
  address1: '1 Main St',
  address_id: 'a/1',
  city: 'Plano',
  customer_address_id: 'c1',
  postal_code: '75024',
  state: 'TX',
};

it('changes an address and the profile on the back end in use', async () => {
  const change = async () => {
    await store.dispatch(addresses.editCustomerAddress.initiate(address));
    await store.dispatch(addresses.deleteCustomerAddress.initiate('a/1'));
    await store.dispatch(account.updateCustomerInfo.initiate({ firstName: 'Ann' }));
  };
  await change();
  onCommercePlatform();
  await change();
  expect(sent()).toEqual([
    ['PUT', '/bvdapi/v1/customer/addresses/c1', sentAddress],
    ['DELETE', '/bvdapi/v1/customer/addresses/a%2F1', ''],
    ['PUT', '/bvdapi/v1/customer', { first_name: 'Ann' }],
    ['PUT', '/customer-gateway/v1/customer/addresses/a%2F1', sentAddress],
    ['DELETE', '/customer-gateway/v1/customer/addresses/a%2F1', ''],
    ['PUT', '/customer-gateway/v1/customer', { first_name: 'Ann' }],
  ]);
});

it('reads a profile without its nulls, and reads it again after a change', async () => {
  onCommercePlatform();
  reply = { body: { customer_id: '1', do_not_sell_flag: false, email: null, promotions: [null] } };
  const { data } = await store.dispatch(account.customerInfo.initiate());
  expect(data).toEqual({ customerId: '1', doNotSellFlag: false, promotions: [] });

  reply = { status: 204 };
  const subscribed = await store.dispatch(promotions.addPromotion.initiate({ promotionId: '1' }));
  expect(subscribed.data).toBeNull();
  await settle();
  expect(sent().map(([method, path]) => `${method} ${path}`)).toEqual([
    'GET /customer-gateway/v1/customer',
    'POST /customer-gateway/v1/customer/promotions',
    'GET /customer-gateway/v1/customer',
  ]);
});

it('treats a null profile as a failure, and does not read the profile again after a failed change', async () => {
  onCommercePlatform();
  reply = { body: 'null' };
  const { data, error } = await store.dispatch(account.customerInfo.initiate());
  expect([data, error]).toEqual([undefined, { message: 'The reply holds no record.' }]);

  reply = { status: 500 };
  await store.dispatch(account.updateCustomerInfo.initiate({ firstName: 'Ann' }));
  await settle();
  expect(sent().map(([method]) => method)).toEqual(['GET', 'PUT']);
});

it('reads the loyalty summary again only after a coupon was redeemed', async () => {
  reply = { body: { available_points: 5, coupons: null, rewards: [{ thumbImage: 'a.png', reward_id: 1 }] } };
  const { data } = await store.dispatch(account.loyaltyInfo.initiate());
  expect(data).toEqual({
    availablePoints: 5,
    coupons: [],
    lockedPoints: 0,
    pendingPoints: 0,
    rewards: [{ image: 'a.png', reward_id: 1 }],
  });
  const reads = () => sent().filter(([method]) => method === 'GET').length;

  reply = { status: 400, body: { code: 1 } };
  await store.dispatch(account.redeemCoupon.initiate('K'));
  await settle();
  expect(reads()).toBe(1);
  reply = { body: { rewards: [] } };
  await store.dispatch(account.redeemCoupon.initiate('K'));
  await settle();
  expect(reads()).toBe(2);
});

it('signs in at the legacy service, which ends the previous session', async () => {
  const auth = customerApiAuth.endpoints;
  store.dispatch(
    CustomerActions.setAuthToken({ authToken: 'old', refreshToken: 'refresh', tokenType: 'korvu' }),
  );
  reply = { status: 400, body: { code: 1 } };
  await store.dispatch(auth.signInCustomer.initiate({ password: 'p', username: 'u' }));
  expect(store.getState().customer).toMatchObject({ authToken: 'old', refreshToken: 'refresh' });

  reply = { body: { auth_token: 'guest' } };
  await store.dispatch(auth.guestSignIn.initiate());
  expect(sent().at(-1)).toEqual(['POST', '/bvdapi/v1/guest', { channel_id: 'Brevaro' }]);
  const { customer } = store.getState();
  expect(customer).toMatchObject({ authToken: 'guest', isGuest: true, tokenType: 'brevaro' });
  expect(customer.refreshToken).toBeUndefined();
});

it('puts one favorite before the others, whether or not they are loaded', async () => {
  const rank = async (id: string) => {
    await store.dispatch(favorites.makeFavoritePrimary.initiate(id));
    const { body } = services.requests.findLast(({ path }) => path.endsWith('/favorites/rank')) ?? {};
    return JSON.parse(body ?? '').rank.map((entry: { favorite_id: string }) => entry.favorite_id);
  };
  expect(await rank('b')).toEqual(['b']);
  reply = { body: { favorites: ['a', 'b', 'c'].map((id) => ({ favorite_id: id, name: id })) } };
  await store.dispatch(favorites.favorites.initiate());
  expect(await rank('b')).toEqual(['b', 'a', 'c']);
});

it('requests as many orders as are shown from the legacy service, and all orders from the commerce platform', async () => {
  reply = { body: [{ order_id: '1', order_time: '2026-01-01', store: null }] };
  await store.dispatch(orders.orders.initiate());
  await store.dispatch(orders.orders.initiate(20));
  onCommercePlatform();
  const { data } = await store.dispatch(orders.orders.initiate(30));
  expect(services.requests.map(({ query }) => query.limit)).toEqual(['10', '20', undefined]);
  expect(data).toEqual([{ orderId: '1', orderTime: '2026-01-01' }]);
});

it('reads points and rewards from the loyalty gateway', async () => {
  const loyalty = loyaltyApiAccount.endpoints;
  reply = { body: { current_value: 166, expiring_value_date: '2030-01-01' } };
  const points = await store.dispatch(loyalty.getPoints.initiate());
  expect(points.data).toEqual({ currentValue: 166, expiringValueDate: '2030-01-01' });
  reply = { body: [{ loyalty_reward_id: 'r', metric_value: 0, title: 'Dip' }] };
  const rewards = await store.dispatch(loyalty.getRewards.initiate());
  expect(rewards.data).toEqual([{ loyaltyRewardId: 'r', metricValue: 0, title: 'Dip' }]);
  expect(sent().map(([, path]) => path)).toEqual([
    '/loyalty-gateway/v1/account/points',
    '/loyalty-gateway/v1/account/rewards',
  ]);
});

const required = {
  address1: '',
  city: '',
  country: '',
  name: '',
  phone: '',
  postal_code: '',
  state: '',
  type: '',
};

it.each([
  [required, true],
  [{ ...required, is_default: true, other: 1 }, true],
  [{ ...required, is_default: 'true' }, false],
  [{ ...required, city: undefined }, false],
  [{ ...required, address2: 2 }, false],
  [null, false],
])('recognizes a legacy address: %j is %s', (value, expected) => {
  expect(isType(value, 'BVDCustomerAddress')).toBe(expected);
});
