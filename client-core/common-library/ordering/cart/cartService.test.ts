import { orderApiCart } from './orderApiCart';
import { aMenu, usd } from '../../menu/smallMenu';
import type { Cart, CartWarning } from '../../model/cart';
import type { PromotionNotAppliedReasonType } from '../../model/cartEnums';
import type { PromotionDefinition } from '../../model/promotion';
import type { Store } from '../../model/store';
import { loopbackServices, type ServiceReply } from '../../network/loopbackServices';
import { CoreConfigActions } from '../../store/coreConfigSlice';
import { makeStore } from '../../store/makeStore';
import { OrderActions } from '../../store/orderSlice';
import { aCartReply, aPizzaState } from '../smallCart';

const services = loopbackServices();
let store: ReturnType<typeof makeStore>;
let replies: Record<string, ServiceReply>;

const restaurant: Store = {
  storeId: '311016',
  storeNumber: '311016',
  token: 'localization',
  address1: '1 Main St',
  city: 'Dallas',
  state: 'TX',
  postalCode: '75201',
  timezone: 'America/Chicago',
};

beforeEach(() => {
  replies = { 'GET /content-gateway/stores/311016/menu': { body: aMenu() } };
  services.answerWith(
    ({ method, path }) =>
      replies[`${method} ${path}`] ?? { status: 404, body: { code: 404, message: 'nowhere' } },
  );
  store = makeStore();
  store.dispatch(CoreConfigActions.setIsKorvuEcomm(true));
  store.dispatch(OrderActions.setStore(restaurant));
});

const cart = orderApiCart.endpoints;
const order = () => store.getState().order;
const sent = (path: string) => services.requests.filter((request) => request.path.endsWith(path));
const aPromotion = (promotionId: string, code = promotionId): PromotionDefinition => ({
  promotionId,
  displayName: promotionId,
  effects: [],
  requirements: [],
  privateMetafields: [{ key: 'coupon-code', value: code }],
});

function answerPromotions(...promotionIds: string[]) {
  for (const id of promotionIds) {
    replies[`GET /ordering-gateway/promotions/${id}`] = { body: aPromotion(id) };
  }
}

const notApplied = (
  promotionId: string,
  reason: PromotionNotAppliedReasonType = 'SubtotalRequirementNotMet',
): CartWarning => ({
  __typename: 'PromotionNotApplied',
  code: promotionId,
  promotionId,
  reasons: [{ __typename: reason }],
});

it('creates a cart, and stores its id before the cart', async () => {
  replies['POST /ordering-gateway/carts'] = { body: aCartReply({ total: usd(100) }) };
  const states: [string?, number?][] = [];
  store.subscribe(() => states.push([order().cartId, order().cart?.total]));
  const request = { occasion: 'DELIVERY', storeNumber: '311016' } as const;
  const { data } = await store.dispatch(cart.createCustomerCart.initiate(request));

  expect(data).toMatchObject({ cartId: 'cart-1', total: 100, type: 'KORVU' });
  expect(states).toContainEqual(['cart-1', undefined]);
  expect(order().cart).toEqual(data);
  expect(JSON.parse(services.requests[0]?.body ?? '')).toEqual(request);
});

it('creates an empty cart while the menu is still loading', async () => {
  replies['POST /ordering-gateway/carts'] = { body: aCartReply() };
  replies['GET /content-gateway/stores/311016/menu'] = { body: aMenu(), delay: 20_000 };
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  const request = { occasion: 'CARRYOUT', storeNumber: '311016' } as const;
  const creation = store.dispatch(cart.createCustomerCart.initiate(request));
  while (sent('/menu').length === 0) await new Promise(setImmediate);
  jest.advanceTimersByTime(3000);
  expect((await creation).data).toMatchObject({ cartId: 'cart-1', items: [] });
  jest.advanceTimersByTime(20_000);
  jest.useRealTimers();
});

it('keeps the stored cart when the menu cannot be loaded', async () => {
  replies = { 'PUT /ordering-gateway/carts/tip': { body: aCartReply() } };
  const { error } = await store.dispatch(cart.updateTip.initiate(300));
  expect(error).toEqual({ message: 'Failed to fetch store menu' });
  expect(order().cart).toBeUndefined();
});

describe('promotions that a cart names', () => {
  const getCart = () => store.dispatch(cart.getCart.initiate(undefined, { forceRefetch: true }));

  it('are fetched once each, unless the code is unknown', async () => {
    answerPromotions('a', 'b', 'c', 'd');
    store.dispatch(OrderActions.setPromotions([aPromotion('a')]));
    const reward = { __typename: 'LoyaltyOfferNotApplied', promotionId: 'c' } as const;
    const warnings = [
      notApplied('a'),
      null,
      notApplied('b'),
      reward,
      notApplied('b'),
      notApplied('d', 'RedemptionCodeNotFound'),
    ];
    replies['GET /ordering-gateway/carts'] = { body: aCartReply({ warnings }) };

    const { data } = await getCart();
    expect(data?.promotionDefinitions?.map(({ promotionId }) => promotionId)).toEqual(['a', 'b', 'c']);
    expect(services.requests.filter(({ path }) => path.includes('promotions'))).toHaveLength(2);
  });

  it('are all kept when their requests overlap', async () => {
    answerPromotions('a', 'b');
    replies['GET /ordering-gateway/promotions/a'] = { body: aPromotion('a'), delay: 30 };
    await Promise.all(['a', 'b'].map((id) => store.dispatch(cart.getPromotion.initiate(id))));
    expect(order().promotionDefinitions?.map(({ promotionId }) => promotionId)).toEqual(['b', 'a']);
  });

  it('come back when a removed code is entered again', async () => {
    answerPromotions('a', 'b');
    const withWarnings = { body: aCartReply({ warnings: [notApplied('a'), notApplied('b')] }) };
    replies['GET /ordering-gateway/carts'] = withWarnings;
    replies['POST /ordering-gateway/carts/promocode/a'] = withWarnings;
    replies['DELETE /ordering-gateway/carts/promocode/a'] = {
      body: aCartReply({ warnings: [notApplied('b')] }),
    };
    await getCart();
    const { privateMetafields: _none, ...bare } = aPromotion('c');
    store.dispatch(OrderActions.setPromotions([aPromotion('a'), bare]));
    expect((await store.dispatch(cart.removePromoCode.initiate('a'))).error).toBeUndefined();
    store.dispatch(OrderActions.setPromotions([aPromotion('a'), aPromotion('b')]));
    const removed = await store.dispatch(cart.removePromoCode.initiate('a'));
    expect(removed.data?.promotionDefinitions).toEqual([aPromotion('b')]);
    expect(order().promotionDefinitions).toEqual([aPromotion('b')]);

    const applied = await store.dispatch(cart.applyPromoCode.initiate('a'));
    expect(applied.data?.promotionDefinitions).toEqual([aPromotion('b'), aPromotion('a')]);
    expect(sent('/promotions/a')).toHaveLength(1);
  });

  it('are fetched again for a reward', async () => {
    answerPromotions('a');
    const loyaltyOffer = { loyaltyOfferId: 'offer' };
    const warnings = [{ __typename: 'LoyaltyOfferNotApplied', loyaltyOffer, promotionId: 'a' } as const];
    replies['POST /ordering-gateway/carts/loyalty'] = { body: aCartReply({ warnings }) };
    const apply = () =>
      store.dispatch(cart.applyLoyaltyOffer.initiate({ loyaltyOfferId: 'offer', operation: 'apply' }));
    await apply();
    await apply();
    expect(sent('/promotions/a')).toHaveLength(2);
  });
});

it('forgets the builder state of a deleted line only once the line is gone', async () => {
  for (const cartItemId of ['a', 'b']) {
    store.dispatch(OrderActions.setPizzaHistory({ cartItemId, state: aPizzaState() }));
  }
  const remove = () => store.dispatch(cart.deleteCartItem.initiate({ cartItemId: 'a' }));
  await remove();
  expect(Object.keys(order().pizzaHistory)).toEqual(['a', 'b']);

  replies['DELETE /ordering-gateway/carts/items'] = { body: aCartReply() };
  await remove();
  expect(Object.keys(order().pizzaHistory)).toEqual(['b']);
  expect(services.requests.at(-1)?.path).toContain('menu');
  expect(sent('/carts/items').at(-1)?.query).toMatchObject({ ids: 'a' });
});

it("reassigns a guest's cart without storing the unreadable result", async () => {
  replies['PUT /ordering-gateway/carts/reassign'] = { body: aCartReply({ cartId: 'cart-2' }) };
  const ids = { currentCustomerID: 'guest', newCustomerID: 'customer' };
  await store.dispatch(cart.reassignCustomerCart.initiate(ids));
  expect(order()).toMatchObject({ cartId: 'cart-2' });
  expect(order().cart).toBeUndefined();
});

describe('on the legacy service', () => {
  const bvdapi = '/bvdapi/v2';
  const reply = { body: { cart_id: 'cart/1', items: [], subtotal: 100, tax: 1234, total: 223 } };
  const side = { id: 'side', type: 'PRODUCT' } as const;
  const sideLine = {
    display_name: '',
    modifiers: [],
    name: 'side',
    type: 'PRODUCT',
    verified_age_gate: true,
  };

  beforeEach(() => {
    store.dispatch(CoreConfigActions.setIsKorvuEcomm(false));
    store.dispatch(OrderActions.setCartId('cart/1'));
    services.answerWith(() => reply);
  });

  it.each<[string, () => Promise<{ data?: Cart }>, string, object | undefined]>([
    [
      'createCustomerCart',
      () => store.dispatch(cart.createCustomerCart.initiate([side])),
      'POST /carts',
      { items: [sideLine] },
    ],
    ['getCart', async () => store.dispatch(cart.getCart.initiate()), 'GET /carts/cart%2F1', undefined],
    [
      'resetCustomerCart',
      () => store.dispatch(cart.resetCustomerCart.initiate()),
      'PUT /carts/cart%2F1',
      { items: [] },
    ],
    [
      'updateCart',
      () => store.dispatch(cart.updateCart.initiate({ inputs: [side] })),
      'PUT /carts/cart%2F1',
      { items: [sideLine] },
    ],
    [
      'addCartItem',
      () => store.dispatch(cart.addCartItem.initiate({ cartId: 'other', item: side })),
      'POST /carts/other/items',
      { item: sideLine },
    ],
    [
      'updateCartItem',
      () => store.dispatch(cart.updateCartItem.initiate({ item: { ...side, cartItemId: 'line' } })),
      'PUT /carts/cart%2F1/items/line',
      { item: sideLine },
    ],
    [
      'deleteCartItem',
      () => store.dispatch(cart.deleteCartItem.initiate({ cartItemId: 'line' })),
      'DELETE /carts/cart%2F1/items/line',
      undefined,
    ],
  ])('%s goes to the cart of the localized store', async (_name, start, request, body) => {
    const { data } = await start();
    const [received] = services.requests;
    expect(`${received?.method} ${received?.path.replace(bvdapi, '')}`).toBe(request);
    expect(received?.body ? JSON.parse(received.body) : undefined).toEqual(body);
    expect(received?.headers).toMatchObject({ localization: 'localization' });
    expect(data).toMatchObject({ items: [], tax: [{ amount: 123, name: 'Tax' }], total: 223, type: 'BVD' });
    expect(order().cart).toEqual(data);
  });

  it('tip, recipient and codes stay on the phone', async () => {
    const tipped = () => store.dispatch(cart.updateTip.initiate(300));
    expect((await tipped()).error).toBe('No cart found');
    store.dispatch(
      OrderActions.setCart({ type: 'BVD', items: [], subtotal: 0, total: 0, fees: [], tax: [] }),
    );
    await tipped();
    await store.dispatch(cart.updateCartRecipient.initiate({ email: 'a@b.c' }));
    expect(order().cart).toMatchObject({ recipient: { email: 'a@b.c' }, tip: 300 });
    expect(services.requests).toEqual([]);
  });

  it('a saved order goes into a new cart at its own store', async () => {
    store.dispatch(OrderActions.clearCart());
    const place = { address1: '2 Elm St', city: 'Waco', postal_code: '76701', state: 'TX' };
    const answers: Record<string, unknown> = {
      '/favorites': {
        count: 1,
        favorites: [{ favorite_id: 'mine', occasion_id: 'CARRYOUT', store_number: '7' }],
        stores: [{ ...place, store_number: '7' }],
      },
      '/stores/search': [{ store_number: '' }, { store_number: '7', token: 'of store 7' }],
      '/carts': { cart_id: 'new' },
      '/carts/new/favorites': { ...reply.body, cart_id: 'new' },
    };
    services.answerWith(({ path }) => ({ body: answers[path.replace(bvdapi, '')] }));

    const add = (favoriteId: string) => store.dispatch(cart.addFavoriteOrder.initiate({ favoriteId }));
    expect((await add('another')).error).toBe('Favorite not found.');
    expect((await add('mine')).data).toMatchObject({ cartId: 'new', total: 223 });
    expect(JSON.parse(sent('/search')[0]?.body ?? '')).toMatchObject({ ...place, occasion_id: 'CARRYOUT' });
    expect(sent('/carts')[0]?.headers).toMatchObject({ localization: 'of store 7' });
    expect(order().cartId).toBe('new');
  });
});
