/*
 * Tests the legacy menu code in two ways: through the store's endpoints, with `loopbackServices`
 * answering and recording the requests, and by calling the transforms directly on small hand-made
 * items. Each test starts with a new store, which is also made the current one, so no cached reply
 * carries over. Tests that send requests set their answers before they dispatch.
 */
import { applyMenuHubConfig } from './applyMenuHubConfig';
import { homepageApiFeaturedProducts } from './homepageApiFeaturedProducts';
import type { GqlItem } from './schema';
import { transformMenuDeals } from './transformDeals';
import { transformPizzaBuilder } from './transformPizzaBuilder';
import { transformProducts } from './transformProducts';
import { transformWingBuilder } from './transformWingBuilder';
import { loopbackServices } from '../../network/loopbackServices';
import { CoreConfigActions } from '../../store/coreConfigSlice';
import { setStore } from '../../store/currentStore';
import { makeStore } from '../../store/makeStore';
import { defaultMenuHubConfig } from '../../store/menuHubConfig';
import { menuApiCategory } from '../requests/menuApiCategory';
import { menuApiHub } from '../requests/menuApiHub';
import { menuApiProduct } from '../requests/menuApiProduct';

const services = loopbackServices();
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  store = makeStore();
  setStore(store);
});

/**
 * `item` is spread last, so a test can override a default such as `outOfStock`.
 */
const entry = (qoId: string, displayOrder = 0, item: GqlItem = {}) => ({
  displayOrder,
  qoId,
  item: { id: `menu/items/${qoId}`, exists: true, outOfStock: false, description: null, ...item },
});
const ids = (products: { qoId: string }[] | undefined) => products?.map(({ qoId }) => qoId);

describe('the menu hub', () => {
  // Product b is listed first but has the higher display order, so the hub must turn the two
  // around. The check of the calories at the end relies on a coming first.
  const hubReply = {
    data: {
      menu: { categories: [{ id: 'cat/pizza', name: 'Pizza', products: [entry('b', 2), entry('a', 1)] }] },
    },
  };
  // Of these two, 77 is the one that the marketing code BIG resolves to, so it should be the
  // featured deal.
  const dealsReply = {
    data: { store: { menu: { deals: [{ id: 'deal/1' }], discounts: [{ id: 'deal/77' }] } } },
  };
  const nutrition = [{ calories: 250 }];
  // Has no entry for product b, which must therefore stay in the hub without calories.
  const nutritionReply = {
    data: { menu: { categories: [{ id: 'pizza', products: [entry('a', 1, { nutrition })] }] } },
  };
  const request = { storeNumber: '7', occasion: 'DELIVERY' };

  it('comes in one batch, is sorted as configured, and gets its calories later', async () => {
    // Tells three kinds of request apart: code lookups by their path, the batch by its JSON array,
    // and the nutrition query as whatever remains. The batch reply must list deals before the hub,
    // in the order of the operations.
    services.answerWith(({ path, body }) => {
      // NONE gets a null id and BIG gets 77. The configured codes `['NONE', 'BIG']` thus become
      // `['', '77']`, and the empty id must not use up the single featured place.
      if (path.includes('marketing-code'))
        return { body: { discount_id: path.endsWith('/BIG') ? '77' : null } };
      return { body: body.startsWith('[') ? [dealsReply, hubReply] : nutritionReply };
    });
    store.dispatch(
      CoreConfigActions.setMenuHubConfig({
        ...defaultMenuHubConfig,
        featuredCategoryProducts: {
          deals: { count: 1, products: ['NONE', 'BIG'] },
          pizza: { count: 1, products: [] },
        },
        featuredProducts: [],
      }),
    );
    const { getMenuHub } = menuApiHub.endpoints;
    // This keeps a subscription, so the cache entry stays while the calories are on their way.
    const query = store.dispatch(getMenuHub.initiate(request));
    const { data } = await query;

    expect(data?.categories.map(({ id, featuredProducts }) => [id, ids(featuredProducts)])).toEqual([
      ['deals', ['77']],
      ['pizza', ['a']],
    ]);
    // The code lookups are recorded too, so the batch has to be searched for.
    const batch = services.requests.find(({ body }) => body.startsWith('['));
    expect(JSON.parse(batch?.body ?? '')).toMatchObject([
      { operationName: 'getDeals', variables: { storeID: 'stores/7', occasion: 'DELIVERY' } },
      { operationName: 'getMenuHub', variables: { envID: 'prod', storeID: '7', occasions: ['DELIVERY'] } },
    ]);

    // Reads the cache afresh at each call. Index 1 is the pizza category, since deals come first.
    const calories = () =>
      getMenuHub
        .select(request)(store.getState())
        .data?.categories[1]?.products.map((product) => product.nutrition);
    // The query resolves before the calories are merged, so this waits for the state change that
    // gives the first product its nutrition.
    await new Promise<void>((resolve) => store.subscribe(() => calories()?.[0] && resolve()));
    expect(calories()).toEqual([nutrition, undefined]);
  });

  // The category holds gone, a, b, c, d, e and f, of which gone is sold out. With a count of 5, b
  // and a come first as configured, gone is passed over, and c, d and e fill up the rest, which
  // leaves f out.
  it.each([
    ['the configured products, then others', 5, ['b', 'a', 'gone'], ['b', 'a', 'c', 'd', 'e']],
    ['no more than its count', 1, ['b', 'a'], ['b']],
    ['the first ones in stock', 2, [], ['a', 'b']],
  ])('fills the featured products of a category with %s', (_case, count, products, expected) => {
    const category = {
      id: 'pizza',
      name: 'Pizza',
      displayOrder: 0,
      featuredProducts: [],
      products: transformProducts(
        ['gone', 'a', 'b', 'c', 'd', 'e', 'f'].map((code) => entry(code, 0, { outOfStock: code === 'gone' })),
      ),
    };
    const config = {
      ...defaultMenuHubConfig,
      featuredCategoryProducts: { pizza: { count, products } },
      featuredProducts: ['f', 'c'],
    };
    // Both categories hold the same products, so each id of the general list is found twice and f,
    // c becomes f, f, c, c.
    const hub = applyMenuHubConfig([category, { ...category, id: 'unknown' }], config);
    expect(hub.categories.map(({ id }) => id)).toEqual(['unknown', 'pizza']);
    expect(ids(hub.categories[1]?.featuredProducts)).toEqual(expected);
    expect(ids(hub.featuredProducts)).toEqual(['f', 'f', 'c', 'c']);
  });
});

it('requests a category with a single occasion, and reports a failure', async () => {
  // Resolves at the first request that is not a GraphQL query, which is the error report. The
  // report is sent apart from the query, so the test must await it before reading the second
  // request.
  const reported = new Promise<void>((resolve) => {
    services.answerWith(({ path }) => {
      // A reply that carries `errors` has to count as a failure, with those errors as its data.
      if (path.endsWith('/query')) return { body: { errors: [{ message: 'down' }] } };
      resolve();
      return {};
    });
  });
  const { getProductsByCategory } = menuApiCategory.endpoints;
  const query = { categoryId: 'wings', storeNumber: '7', occasion: 'CARRYOUT' };
  const { error } = await store.dispatch(getProductsByCategory.initiate(query));
  expect(error).toEqual({ data: [{ message: 'down' }], message: 'GraphQL error' });
  const [request] = services.requests;
  // `toEqual` checks the variables in full. `occasions` is a plain string here, whereas the hub
  // sends a list.
  expect(JSON.parse(request?.body ?? '').variables).toEqual({
    categoryID: 'wings',
    envID: 'prod',
    includeNutrition: false,
    occasions: 'CARRYOUT',
    storeID: '7',
  });
  await reported;
  expect(services.requests[1]?.body).toContain('"message":{"data":[{"message":"down"}]');
});

it('keeps only the sizes and crusts that the rules include', async () => {
  // The group named Sizes must lose size M and the pan crust. The one named in lower case stays
  // whole, although M is not included either, because the name is compared exactly.
  const item = {
    id: 'menu/pizza',
    modifiers: [
      {
        name: 'Sizes',
        modifiers: [
          { id: 'size/L', modifiers: [{ id: 'crust/thin' }, { id: 'crust/pan' }] },
          { id: 'size/M', modifiers: [] },
        ],
      },
      { name: 'sizes', modifiers: [{ id: 'size/M' }] },
    ],
  };
  services.answerWith(() => ({ body: { data: { store: { menu: { item } } } } }));
  // Both rules have the type SIZE although thin is a crust: what counts is the id.
  const rules = ['L', 'thin'].map((id) => ({ action: 'INCLUDE' as const, actionItem: { id, type: 'SIZE' } }));
  const { getProduct } = menuApiProduct.endpoints;
  const { data } = await store.dispatch(getProduct.initiate({ itemId: 'pizza', storeNumber: '7', rules }));
  expect(data?.options).toEqual([
    { name: 'Sizes', modifiers: [{ id: 'size/L', modifiers: [{ id: 'crust/thin' }] }] },
    { name: 'sizes', modifiers: [{ id: 'size/M' }] },
  ]);
});

// Deal b has the lowest given order, 0, but is sold out and so goes last. Deal d has no order and
// comes first. At 1, a and c are level, and the master deal stays ahead of the discount.
it('sorts deals by display order, with sold-out ones last', () => {
  const deals = [
    { id: 'd/a', displayOrder: 1 },
    { id: 'd/b', displayOrder: 0, outOfStock: true },
  ];
  const discounts = [{ id: 'd/c', displayOrder: 1 }, { id: 'd/d' }];
  const { products } = transformMenuDeals({ store: { menu: { deals, discounts } } });
  expect(ids(products)).toEqual(['d', 'a', 'c', 'b']);
});

it("puts a pizza's option groups into the builder's lists", () => {
  const rule = (action: 'PRICING' | 'UNKNOWN') => ({ action, actionItem: { id: 'x', type: 'SIZE' } });
  // Sold out and listed first, so it must end up behind the pan crust. Its servings and unit
  // should become the text `8 slices`.
  const thin = {
    id: 'crust/thin',
    outOfStock: true,
    nutrition: [{ calories: 1, servings: '8', unit: 'slice' }],
    rules: [rule('PRICING'), rule('UNKNOWN')],
  };
  // Cheeses and sauces are nested one level deeper than meats: their outer group holds further
  // groups, and those are what the builder lists.
  const group = (name: string, modifiers: GqlItem[]) => ({ name, modifiers });
  const item = {
    id: 'menu/pizza',
    maxAllowed: 7,
    modifiers: [
      group('Sizes', [{ id: 'size/L', modifiers: [thin, { id: 'crust/pan' }] }]),
      group('Meats', [{ id: 'ham', outOfStock: true }, { id: 'bacon' }]),
      group('Veggies', [{ id: 'onion' }]),
      group('Cheeses', [group('Cheeses', [{ id: 'light' }])]),
      group('Sauces', [group('Marinara', [{ id: 'extra' }])]),
      group('Shakers', [{ id: 'oregano' }]),
    ],
  };
  // With `toMatchObject`, objects may have more fields than named here, but each array must have
  // exactly these entries in this order. The pricing rule is expected to carry the crust it was
  // found on and the size around it.
  expect(transformPizzaBuilder({ data: { menu: { pizza: { item } } } })).toMatchObject({
    rules: { ADD: [], PRICING: [{ action: 'PRICING', crustId: 'thin', sizeId: 'L' }] },
    sizesAndCrusts: [
      {
        subtype: 'sizes',
        modifiers: [
          { id: 'crust/pan', maxAllowed: 7 },
          { id: 'crust/thin', sliceCount: '8 slices', subtype: 'crusts' },
        ],
      },
    ],
    toppings: [
      { name: 'Meats', modifiers: [{ id: 'bacon', placement: 'WHOLE', subtype: 'meats' }, { id: 'ham' }] },
      { name: 'Veggies' },
    ],
    cheeses: [{ modifiers: [{ id: 'light', subtype: 'cheeses' }] }],
    sauces: [{ name: 'Marinara' }],
    finishers: [{ id: 'oregano' }],
  });
});

// Without markers a default applies that knows `1AD^O^XD` as a dip. An empty list is not replaced
// by that default, so everything counts as wings.
it.each([
  [undefined, ['1AD^O^XD'], ['wings']],
  [[], [], ['wings', '1AD^O^XD']],
])('tells dips from wings by the markers %j', (markers, dips, wings) => {
  const products = transformProducts([entry('wings'), entry('1AD^O^XD')]);
  const builder = transformWingBuilder({ products }, markers);
  expect([ids(builder.dips), ids(builder.wings)]).toEqual([dips, wings]);
});

it('requests the homepage with default values, under the key that the service expects', async () => {
  services.answerWith(() => ({
    body: {
      data: { Homepage: { heroes: [{ id: 'h' }], sidekicks: [], dealsHeading: { heading: 'Deals' } } },
    },
  }));
  // No argument at all, so each variable must come from its default.
  const { data } = await store.dispatch(homepageApiFeaturedProducts.endpoints.getFeaturedProducts.initiate());
  expect(data).toEqual({
    hero: { id: 'h', displayPrice: false, link: { external: false } },
    sidekicks: [],
    dealsHeading: { heading: 'Deals' },
  });
  const body = JSON.parse(services.requests[0]?.body ?? '');
  expect(body).toMatchObject({
    operationname: 'getFeaturedProducts',
    variables: { environmentId: 'prod', occasions: 'UNKNOWN_OCCASION', storeID: '002' },
  });
  // `toMatchObject` above would let an extra camel-case key pass, so its absence is checked
  // separately.
  expect(body.operationName).toBeUndefined();
});
