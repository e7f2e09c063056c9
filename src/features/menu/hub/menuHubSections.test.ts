import { configureStore } from '@reduxjs/toolkit';
import {
  type DealProduct,
  menuApiHub,
  type MenuCategory,
  type MenuHub,
  type MenuModifier,
  type MenuProduct,
  PromotionAction,
  type PromotionDefinition,
} from 'client-core';
import { chooseCardVariant } from '#/features/product-cards/chooseCardVariant';
import {
  type MenuHubProduct,
  type MenuHubSection,
  toMenuHubFilterData,
} from '#/features/product-cards/menuHubRecords';
import { filterModifiersWithExcludedVariants } from '#/features/product-options/filterModifiersWithExcludedVariants';
import { listenerMiddleware } from '#/shell/store/listenerMiddleware';
import { rootReducer } from '#/shell/store/rootReducer';
import { createMenuHubSections, formatMenuDataAndCreateMenuHubSections } from './createMenuHubSections';
import { getCustomProductsForCategory } from './featuredProducts';

const product = (id: string, more: Partial<MenuProduct> = {}): MenuProduct => ({
  id,
  qoId: id,
  name: id,
  displayOrder: 0,
  type: 'PRODUCT',
  price: 500,
  outOfStock: false,
  options: [],
  selectedOptions: [],
  ...more,
});
const deal = (id: string): DealProduct => ({
  ...product(id, { type: 'DISCOUNT' }),
  isBundle: true,
  isPromotion: false,
});
const choice = (id: string, more: Partial<MenuModifier> = {}): MenuModifier => ({
  id,
  name: id,
  displayOrder: 0,
  type: 'MODIFIER',
  ...more,
});
const group = (...modifiers: MenuModifier[]) => ({
  id: '',
  name: '',
  displayOrder: 0,
  type: 'GROUP' as const,
  modifiers,
});
const category = (id: string, products: MenuProduct[], more: Partial<MenuCategory> = {}): MenuCategory => ({
  id,
  name: id.toUpperCase(),
  displayOrder: 0,
  products,
  featuredProducts: [],
  ...more,
});
const cardsOf = ({ data }: MenuHubSection): MenuHubProduct[] =>
  data.flatMap((row) => ('products' in row ? row.products : row));
const idsOf = (section: MenuHubSection) => cardsOf(section).map(({ id }) => id);
const sections = (categories: MenuCategory[], newProducts = {}) =>
  createMenuHubSections({ categories, newProducts });

test('each category shows its first products, and pizza starts with "Create Your Own"', () => {
  const names = ['a', 'b', 'c', 'd', 'e'];
  const pizzas = names.map((name) => product(name, { type: 'PIZZA' }));
  const hub = sections([
    category(
      'sides',
      names.map((name) => product(name)),
      { displayOrder: 3 },
    ),
    category('pizza', [...pizzas, product('cyo', { name: 'Create Your Own', type: 'PIZZA' })], {
      displayOrder: 1,
    }),
    category('wings', [product('w')], { displayOrder: 2 }),
    category(
      'drinks',
      names.map((name) => product(name)),
      { displayOrder: 4 },
    ),
    category('lineup', [product('l')]),
  ]);
  expect(hub.map((section) => [section.title, idsOf(section), section.showSeeAll])).toEqual([
    ['Pizza', ['cyo', 'a', 'b', 'c', 'd'], true],
    ['Wings', ['wings-menu-hub'], false],
    ['Sides', ['a', 'b', 'c'], true],
    ['Drinks', names, false],
  ]);
});

test('products without a price, hidden products and empty sections are not shown', () => {
  const hub = sections([
    category('deals', [{ ...deal('free'), price: 0 }]),
    category('pasta', [product('hidden', { hidden: true }), product('shown')]),
    category('pizza', []),
  ]);
  expect(hub.map((section) => [section.category.id, idsOf(section)])).toEqual([
    ['pasta', ['shown']],
    ['pizza', []],
  ]);
});

test('a pizza lists its sold-out defaults, and is marked as new if an ingredient is', () => {
  const soldOut = (subtype: string) => choice(subtype, { subtype, outOfStock: true });
  const [hub] = sections(
    [
      category('pizza', [
        product('p', {
          options: [group(choice('old'), choice('truffle'))],
          selectedOptions: [soldOut('crusts'), soldOut('sauces'), soldOut('meats')],
        }),
      ]),
    ],
    { truffle: true },
  );
  expect(hub && cardsOf(hub)[0]).toMatchObject({
    pizzaProductData: { oosDefaults: { crusts: true, sauces: true }, isCYO: false },
    shouldShowNewBadge: true,
  });
});

test('a pizza under "Party of One" keeps the size and crust that it is listed in', () => {
  const selectedOptions = [choice('personal'), choice('pan')];
  const [hub] = sections([category('partyofone', [product('p', { type: 'PIZZA', selectedOptions })])]);
  expect(hub && cardsOf(hub)[0]?.pizzaDefaults).toEqual({ sizeId: 'personal', crustId: 'pan' });
});

test.each([
  [2, ['b', 'x', 'a'], 'ba'],
  [3, ['b', 'x', 'a'], 'abc'],
  [0, ['b', 'x', 'a'], 'abcd'],
  [5, ['c'], 'cabd'],
  [3, [], 'abc'],
])('a section of %i products with %j featured shows %s', (length, featuredIds, expected) => {
  const products = ['a', 'b', 'c', 'd'].map((id) => product(id));
  const { featuredProducts } = getCustomProductsForCategory(category('sides', products), featuredIds, length);
  expect(featuredProducts.map(({ id }) => id).join('')).toBe(expected);
});

test.each([
  ['sides', product('s', { options: [group(choice('1'))] }), 'half-variant-3'],
  ['Sides', product('s', { options: [group(choice('1'), choice('2'))] }), 'half-variant-2'],
  ['pasta', deal('d'), 'menu-variant-2'],
  ['Party of One', product('p'), 'menu-variant-4'],
  ['Qorzo', product('q'), 'half-variant-3'],
])('a card in %s', (name, item, variant) => {
  expect(chooseCardVariant(item, name)).toBe(variant);
});

test('an option is only removed when the variant excludes it in every weight', () => {
  const weights = ['A', 'B'];
  const half = choice('half', { weights, excludedVariants: { A: ['large'], B: ['small'] } });
  const whole = choice('whole', { weights, excludedVariants: { A: ['large'], B: ['large'] } });
  expect(
    filterModifiersWithExcludedVariants([half, whole, choice('plain')], 'large').map(({ id }) => id),
  ).toEqual(['half', 'plain']);
});

test.each([
  ['its sections', { featured_ids: { sides: ['a'] } }, ['pizza', 'sides']],
  ['what comes first', { menu_sections: { sides: { displayOrder: 1, length: 2 } } }, ['sides']],
  [
    'the order of a section',
    { menu_sections: { sides: {}, pizza: { displayOrder: 1 } } },
    ['pizza', 'sides'],
  ],
])('a layout without %s does not empty the menu', (_name, variables, expected) => {
  const categories = ['pizza', 'sides'].map((id) => category(id, [product('a')]));
  const { menuHubSections } = formatMenuDataAndCreateMenuHubSections({
    menuHub: { categories } as MenuHub,
    filterData: toMenuHubFilterData(variables),
    isPreviewMode: false,
    occasion: 'CARRYOUT',
  });
  expect(menuHubSections.map((section) => section.category.id)).toEqual(expected);
});

test('the menu shows the store that the customer returned to, and never a promotion’s products', async () => {
  const { dispatch, getState } = configureStore({
    reducer: rootReducer,
    middleware: (defaults) => defaults().prepend(listenerMiddleware.middleware).concat(menuApiHub.middleware),
    enhancers: (defaults) => defaults({ autoBatch: false }),
  });
  const request = (storeNumber: string) => ({ storeNumber, occasion: 'CARRYOUT' });
  const answer = async (args: Parameters<typeof menuApiHub.endpoints.getMenuHub.initiate>[0], id: string) => {
    const hub = { categories: [category('pasta', [product(id)])], featuredProducts: [] };
    await dispatch(menuApiHub.util.upsertQueryData('getMenuHub', args, hub));
  };
  const shown = () => getState().menu.menuHub.menuHubSections.flatMap(idsOf);

  await answer(request('1'), 'of store 1');
  await answer(request('2'), 'of store 2');
  expect(shown()).toEqual(['of store 2']);

  const definition: PromotionDefinition = {
    promotionId: '1',
    displayName: '',
    effects: [],
    requirements: [],
    privateMetafields: [],
  };
  await answer(
    { ...request('2'), promotionDefinition: { action: PromotionAction.EFFECTS, definition } },
    'of a promotion',
  );
  expect(shown()).toEqual(['of store 2']);

  await dispatch(menuApiHub.endpoints.getMenuHub.initiate(request('1')));
  expect(shown()).toEqual(['of store 1']);
});
