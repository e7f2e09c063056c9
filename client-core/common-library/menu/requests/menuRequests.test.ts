import type { Cart } from '../../model/cart';
import type { KorvuMenu } from '../../model/korvuMenu';
import type { Store } from '../../model/store';
import { loopbackServices } from '../../network/loopbackServices';
import { menuApiDealBuilder } from '../../ordering/menuApiDealBuilder';
import { CoreConfigActions } from '../../store/coreConfigSlice';
import { makeStore } from '../../store/makeStore';
import { OrderActions } from '../../store/orderSlice';
import {
  aBundle,
  aBundleChoice,
  aCategory,
  aMenu,
  aModifier,
  aProduct,
  aSlot,
  aVariant,
  aVariantSlot,
  privately,
} from '../smallMenu';
import { getProductById } from './getProductById';
import { menuApiCategory } from './menuApiCategory';
import { menuApiHub } from './menuApiHub';
import { menuApiProduct } from './menuApiProduct';
import { menuApiUpsell } from './menuApiUpsell';

const dips = 'CLSS070A|PROD338XD';
const ranchAndBlueCheese = { ranch: { one: 100 }, blueCheese: { one: 110 } };

const menu = aMenu({
  categories: [
    aCategory('Wings', [{ productCode: 'wings' }], { index: 2, displayName: 'Hot Wings' }),
    aCategory('Dip', [{ productCode: dips }], { index: 1 }),
    aCategory('Soup', []),
    aCategory('deals', [
      { bundleCode: 'second' },
      { bundleCode: 'gone' },
      { bundleCode: 'first' },
      { bundleCode: 'x' },
    ]),
  ],
  products: [
    aProduct(
      'wings',
      ['wing_flavor', 'wing_size'],
      [
        aVariant('hotSix', 700, { wing_flavor: 'hot', wing_size: 'six' }),
        aVariant('mildSix', 700, { wing_flavor: 'mild', wing_size: 'six' }),
        aVariant('dealOnly', 500, { wing_flavor: 'hot', wing_size: 'twelve' }, privately('bundlesOnly', 'Y')),
      ],
    ),
    aProduct(
      dips,
      ['No Option'],
      [aVariant('dip', 0, { 'No Option': 'only' }, { slots: [aVariantSlot('dipSlot', ranchAndBlueCheese)] })],
    ),
    aProduct(
      'bundled',
      ['No Option'],
      [aVariant('b', 1, { 'No Option': 'only' }, privately('bundlesOnly', 'Y'))],
    ),
  ],
  modifiers: [aModifier('ranch', { name: 'Ranch' }), aModifier('blueCheese', { name: 'Blue Cheese' })],
  slots: [aSlot('dipSlot', { ranch: ['one'], blueCheese: ['one'] })],
  bundles: [
    aBundle('first', [{ choiceCode: 'choice' }]),
    aBundle('second', [{ choiceCode: 'choice' }], {
      availability: {
        schedule: [
          {
            occasion: 'DELIVERY',
            timeFrame: { days: [1, 2, 3, 4, 5, 6, 7], intervalStartTime: '00:00:00', duration: '24:00:00' },
          },
        ],
      },
    }),
    aBundle('x', [{ choiceCode: 'choice' }], privately('access-point-Web', 'N')),
  ],
  bundleChoices: [aBundleChoice('choice', { hotSix: 0 })],
});

const restaurant: Store = {
  storeId: '7',
  storeNumber: '7',
  address1: '1 Main St',
  city: 'Dallas',
  state: 'TX',
  postalCode: '75201',
  timezone: 'America/Chicago',
};
const storeNumber = '7';
const request = { storeNumber, occasion: 'CARRYOUT' };

const services = loopbackServices();
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  serve(menu);
  store = makeStore();
  store.dispatch(CoreConfigActions.setIsKorvuEcomm(true));
  store.dispatch(OrderActions.setStore(restaurant));
});

const serve = (document: KorvuMenu) =>
  services.answerWith(({ path }) =>
    path === '/content-gateway/stores/7/menu' ? { body: document } : { status: 500, body: { code: 1 } },
  );

it('builds hub, deals, categories and products from one fetch of the menu', async () => {
  const { getMenuHub, getDeals } = menuApiHub.endpoints;
  const hub = await store.dispatch(getMenuHub.initiate({ ...request, filterData: { limit: 3 } }));
  await store.dispatch(getDeals.initiate(request));
  const category = await store.dispatch(
    menuApiCategory.endpoints.getProductsByCategory.initiate({
      categoryId: 'WINGS',
      storeNumber,
      removeBundleVariants: false,
    }),
  );

  expect(hub.data?.categories.map(({ id }) => id)).toEqual(['deals', 'dips', 'wings', 'Soup']);
  expect(category.data).toMatchObject({ id: 'wings', name: 'Hot Wings', featuredProducts: [] });
  expect(JSON.stringify(category.data)).toContain('hotSix');
  expect(JSON.stringify(category.data)).not.toContain('dealOnly');
  expect(services.requests).toHaveLength(1);
});

describe('deals', () => {
  const deals = async () => {
    const { data } = await store.dispatch(menuApiHub.endpoints.getDeals.initiate(request));
    return data?.products.map(({ id }) => id);
  };

  it.each<[string, boolean, string[]]>([
    ['CARRYOUT', false, ['first']],
    ['DELIVERY', false, ['second', 'first']],
    ['CARRYOUT', true, ['first', 'x']],
  ])(
    "depend on the cart's occasion (%s) and preview mode (%s), and keep the category's order",
    async (occasion, preview, ids) => {
      store.dispatch(OrderActions.setCart({ occasionId: occasion } as Cart));
      store.dispatch(CoreConfigActions.setIsPreviewMode(preview));
      expect(await deals()).toEqual(ids);
    },
  );

  it('with quick-add lines are an empty list without a menu, not an error', async () => {
    services.answerWith(() => ({ status: 500 }));
    const { getDealsWithQuickAddPayload } = menuApiHub.endpoints;
    const { data, error } = await store.dispatch(getDealsWithQuickAddPayload.initiate(request));
    expect([data, error]).toEqual([{ products: [] }, undefined]);
  });
});

it('lists only the categories that sell something', async () => {
  const { data } = await store.dispatch(menuApiCategory.endpoints.getCategories.initiate({ storeNumber }));
  expect(data).toEqual([
    { displayName: 'deals', isNational: false },
    { displayName: 'Dip', displayOrder: 1, isNational: false },
    { displayName: 'Hot Wings', displayOrder: 2, isNational: false, name: 'Hot Wings' },
  ]);
});

describe('a product', () => {
  const { getProduct, getProductsById } = menuApiProduct.endpoints;

  it.each([
    ['mildSix', undefined],
    ['dealOnly', 'Variant Code dealOnly not found for item wings'],
  ])('is found by the variant code of one of its choices (%s)', async (variantCode, error) => {
    const result = await store.dispatch(getProduct.initiate({ itemId: 'wings', storeNumber, variantCode }));
    expect([result.data?.id, result.error]).toEqual([error ? undefined : 'wings', error]);
  });

  it('comes from the legacy service when there is no menu', async () => {
    services.answerWith(({ path }) =>
      path.endsWith('/query')
        ? { body: { data: { store: { menu: { item0: { id: 'menu/b' }, item1: { id: 'menu/a' } } } } } }
        : { status: 500 },
    );
    const { data } = await store.dispatch(getProductsById.initiate({ ids: ['b', 'a'], storeNumber }));
    expect(data?.map(({ qoId }) => qoId)).toEqual(['b', 'a']);
    expect(JSON.parse(services.requests.at(-1)?.body ?? '')).toMatchObject({
      variables: { storeID: 'stores/7' },
    });
  });

  it.each([
    [{ category: 'dips', id: dips }, { payload: { name: 'Ranch' } }],
    [{ category: 'dips', id: dips, name: 'Blue Cheese' }, { payload: { name: 'Blue Cheese' } }],
    [{ category: 'dips', id: dips, name: 'Gone' }, { payload: { type: 'ProductDoesNotExist' } }],
    [{ category: 'wings', id: 'wings', name: 'renamed' }, { payload: { id: 'wings' } }],
    [{ category: 'WINGS', id: 'wings' }, { payload: { type: 'IncorrectParams' } }],
    [
      { category: 'wings', id: 'x' },
      {
        payload: {
          type: 'ProductDoesNotExist',
          message: 'The product with id "x" does not exist or has been removed',
        },
      },
    ],
  ])('is found in its category, or the reason is given: %j', async (wanted, action) => {
    expect(await store.dispatch(getProductById(wanted))).toMatchObject(action);
  });

  it('needs a store', async () => {
    const action = await makeStore().dispatch(getProductById({ category: 'wings', id: 'wings' }));
    expect(action.payload).toMatchObject({ type: 'NoStoreIdInRedux' });
    expect(services.requests).toEqual([]);
  });
});

it("doesn't build the choices of products that nobody opens", async () => {
  // Building this product's choices would fail.
  const slots = [aVariantSlot('dipSlot', {}, { weightPriceRanges: undefined })];
  const unopened = aProduct(
    'unopened',
    ['No Option'],
    [aVariant('unopened', 1, { 'No Option': 'only' }, { slots })],
  );
  serve({
    ...menu,
    categories: [aCategory('Wings', [{ productCode: 'unopened' }, { productCode: 'wings' }])],
    products: [...menu.products, unopened],
    bundles: [aBundle('deal', [{ choiceCode: 'any' }])],
    bundleChoices: [aBundleChoice('any', { unopened: 0 })],
    upsells: [
      { korvuProductCode: 'unopened', korvuVariantCode: '', korvuSlotCode: '', korvuModifierCode: '' },
    ],
  });
  const { getProductsByCategory } = menuApiCategory.endpoints;
  const { getProduct } = menuApiProduct.endpoints;
  const { getDealBuilder } = menuApiDealBuilder.endpoints;
  const results = await Promise.all([
    store.dispatch(getProductsByCategory.initiate({ categoryId: 'wings', storeNumber })),
    store.dispatch(getProduct.initiate({ itemId: 'wings', storeNumber })),
    store.dispatch(getDealBuilder.initiate({ itemId: 'deal', storeNumber })),
    store.dispatch(menuApiUpsell.endpoints.getUpsell.initiate({ storeNumber })),
  ]);
  expect(results.map(({ error }) => error)).toEqual([undefined, undefined, undefined, undefined]);
});

it('suggests products as often as the menu names them, only the named dip, and nothing sold only in deals', async () => {
  const upsell = (korvuProductCode: string, korvuModifierCode = '') => ({
    korvuProductCode,
    korvuModifierCode,
    korvuVariantCode: 'dip',
    korvuSlotCode: 'dipSlot',
  });
  serve({
    ...menu,
    upsells: [
      upsell('wings'),
      upsell(dips, 'blueCheese'),
      upsell('bundled'),
      upsell('gone'),
      upsell('wings'),
    ],
  });
  const { data } = await store.dispatch(menuApiUpsell.endpoints.getUpsell.initiate({ storeNumber }));
  expect(data?.map(({ name, price }) => [name, price])).toEqual([
    ['wings name', 700],
    ['Blue Cheese', 110],
    ['wings name', 700],
  ]);
});
