import { storeApiOccasion } from './legacy/storeApiOccasion';
import { storeApiInfo } from './storeApiInfo';
import { storeApiLocalization } from './storeApiLocalization';
import type { OccasionChange, Store } from '../model/store';
import { loopbackServices, type ServiceReply } from '../network/loopbackServices';
import { CoreConfigActions } from '../store/coreConfigSlice';
import { CustomerActions } from '../store/customerSlice';
import { makeStore } from '../store/makeStore';
import { OrderActions } from '../store/orderSlice';

const services = loopbackServices();
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  store = makeStore();
  store.dispatch(CoreConfigActions.setIsKorvuEcomm(true));
});

it('searches stores at the legacy service, and remembers the address unless told not to', async () => {
  const search = { city: 'Dallas', geocodeValidate: true, limit: 30, occasionId: 'CARRYOUT' } as const;
  const find = (skipSetSearchAddress?: boolean) =>
    store.dispatch(storeApiLocalization.endpoints.storeSearch.initiate({ ...search, skipSetSearchAddress }));

  services.answerWith(() => ({ body: [{ store_id: '1', store_number: '311016' }] }));
  expect((await find(true)).data).toEqual([{ storeId: '1', storeNumber: '311016' }]);
  expect(store.getState().customer.searchAddress).toBeNull();
  expect(services.requests[0]?.path).toBe('/bvdapi/v2/stores/search');
  expect(JSON.parse(services.requests[0]?.body ?? '')).toEqual({
    city: 'Dallas',
    geocode_validate: true,
    limit: 30,
    occasion_id: 'CARRYOUT',
    skip_set_search_address: true,
  });

  services.answerWith(() => ({ status: 404, body: { code: 'NotFound' } }));
  expect((await find()).error).toMatchObject({ data: { errorCode: 'NotFound' }, status: 404 });
  expect(store.getState().customer.searchAddress).toMatchObject(search);
});

it.each([
  [{ discount_id: 'a', master_discount_id: 'b' }, 'a'],
  [{ master_discount_id: 'b' }, 'b'],
  [{}, ''],
])('reads the discount of a marketing code from %j', async (body, discount) => {
  services.answerWith(() => ({ body }));
  const request = { marketingCode: '50%/OFF', storeNumber: '7' };
  const { data } = await store.dispatch(storeApiInfo.endpoints.getDiscountCode.initiate(request));
  expect(data).toBe(discount);
  expect(services.requests[0]?.path).toBe('/bvdapi/v2/stores/7/discounts/marketing-code/50%25%2FOFF');
});

describe('changing the occasion', () => {
  const address = { address1: '1 Main St', city: 'Dallas', postalCode: '75201', state: 'TX' };
  const delivery = { ...address, occasionId: 'DELIVERY' } as const;
  const change = (
    request: Parameters<typeof storeApiOccasion.endpoints.changeOccasionWithCart.initiate>[0],
  ) => store.dispatch(storeApiOccasion.endpoints.changeOccasionWithCart.initiate(request));
  const localize = () => {
    store.dispatch(OrderActions.setStore({ storeId: '7', token: 'old' } as Store));
    store.dispatch(OrderActions.setCartId('cart-1'));
  };
  const found = (...ids: string[]): ServiceReply => ({
    body: ids.map((store_id) => ({ store_id, token: `token of ${store_id}` })),
  });

  it.each<[unknown, OccasionChange, ServiceReply]>([
    ['Address for delivery is missing or incomplete', { ...delivery, city: '' }, {}],
    ['No delivery store found', delivery, { status: 404, body: { error_code: '0703' } }],
    ['Can not change to delivery with this store', delivery, found('8', '7')],
    [{ error: { data: 'Request failed with status code 503', status: 503 } }, delivery, { status: 503 }],
  ])('fails with %j and changes nothing', async (reason, request, reply) => {
    localize();
    services.answerWith(() => reply);
    expect((await change(request)).error).toEqual(reason);
    expect(store.getState().order).toMatchObject({ cartId: 'cart-1', store: { token: 'old' } });
  });

  it('creates a new cart with the same lines', async () => {
    expect((await change(delivery)).error).toBe('User has not localized to a store');
    localize();
    store.dispatch(CustomerActions.setSearchAddress(address));
    const items = [{ cart_item_id: 'line', display_name: 'Side', name: 'side', type: 'PRODUCT' }];
    services.answerWith(({ method, path }) => {
      if (path.endsWith('search')) return found('8', '7');
      return { body: method === 'GET' ? { items } : { cart_id: 'cart-2', items } };
    });
    const { data } = await change({ occasionId: 'CARRYOUT' });
    expect(data).toMatchObject({ cartId: 'cart-2', items: [{ cartItemId: 'line', name: 'Side' }] });
    expect(JSON.parse(services.requests[0]?.body ?? '')).toMatchObject({
      occasion_id: 'CARRYOUT',
      state: 'TX',
    });
    expect(services.requests[2]).toMatchObject({ headers: { localization: 'token of 7' } });
    expect(JSON.parse(services.requests[2]?.body ?? '')).toEqual({ items });
    expect(store.getState().order).toMatchObject({ cart: data, cartId: 'cart-2', store: { storeId: '7' } });
  });
});
