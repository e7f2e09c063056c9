import type { Page } from 'playwright-core';
import { leaveAndReturn } from './support/leaveAndReturn';
import type { Road, RoadOptions } from './support/openApp';
import { openAtStore } from './support/openAtStore';
import { scrollTo } from './support/scrollTo';

let road: Road;
afterEach(() => road.close());

const open = async (options?: RoadOptions) => {
  road = await openAtStore(options);
  return road;
};

/** Taps ten times from inside the page, because a slow browser would leave too much time between the taps. */
const togglePreview = (page: Page) =>
  page.getByTestId('ETA Text').evaluate((status: HTMLElement) => {
    for (let tap = 0; tap < 10; tap += 1) status.click();
  });

test('the app opens the menu of the last store, with its sections in order', async () => {
  const { page } = await open();
  await page.getByText('8005 Ohio Drive').waitFor();
  await page.getByText(/^Ready in \d+ minutes/).waitFor();
  await page.getByTestId('MenuCategoryList').waitFor();

  const titles = await page.getByTestId('categoryList').getByRole('radio').allInnerTexts();
  expect(titles).toEqual([
    'Deals',
    'Pizza',
    'Wings',
    'Melts',
    'Pasta',
    'Sides',
    'Desserts',
    'Drinks',
    'Dips',
  ]);

  await page.getByText('Large Tollan').waitFor();
  await page.getByText('$16.99').waitFor();
  for (const id of [
    'pizzaMenuSection',
    'wingsMenuSectionItem',
    'sidesMenuSectionItem',
    'drinksMenuSection',
  ]) {
    await scrollTo(page, id);
  }
  await page.getByLabel('Pavola Cola, button').waitFor();
  await scrollTo(page, 'dipsMenuSectionItem');
});

test('new products have a badge, and the sections that the customer reaches are reported', async () => {
  const { page } = await open({
    prepare: ({ context }) =>
      context.route('**/newProducts.json', (route) =>
        route.fulfill({ json: { ids: ['CLSS060PS|PROD970CA'] } }),
      ),
  });
  await scrollTo(page, 'pastaMenuSectionItem');
  await page
    .getByTestId('pastaMenuSectionItem')
    .filter({ hasText: 'Chicken Alfredo' })
    .getByText('NEW')
    .waitFor();

  await page.getByTestId('MenuCategoryList').evaluate((element) => element.scrollTo(0, 0));
  await page.waitForFunction(`__recorded.some(({ args: [name, parameters] }) =>
    name === 'view_item_list' && parameters.item_list_id === 'deals' && parameters.items[0].price === 16.99)`);
});

test.each([
  ['the bar', 'sides-categoryButton', 'Roasted Garlic Knots'],
  ['its title', 'pizzaMenuSectionHeader', 'Tavern Recipes'],
])('a category opens from %s', async (_place, link, content) => {
  const { page } = await open();
  await (await scrollTo(page, link)).tap();
  await page.getByText(content).last().waitFor();
});

test('ten taps on the store status show the preview menu, even if it loads slowly', async () => {
  const { page, services } = await open();
  await page.getByTestId('MenuCategoryList').waitFor();
  services.slowDown('GET /stores/*/menu', 1500);
  await togglePreview(page);
  await page.getByText('Preview Mode Activated').waitFor();
  await page.getByText('Loading menu...').waitFor();
  expect(await page.getByTestId('categoryList').count()).toBe(0);
  await page.getByTestId('MenuCategoryList').waitFor();
  expect(services.requests('GET /stores/311016/menu')).toHaveLength(2);
});

test('a menu that fails to load leads back to the store search', async () => {
  const { page, services } = await open();
  await page.getByTestId('MenuCategoryList').waitFor();
  services.fail('GET /stores/*/menu');
  await togglePreview(page);
  await page.getByText('There was an error loading the menu').waitFor();
  await page.getByTestId('MenuCategoryList').waitFor({ state: 'hidden' });
});

test('a closed store says so above its menu', async () => {
  const night = new Date('2026-03-10T09:30:00Z');
  const { page } = await open({
    services: { storesClose: true, time: night },
    prepare: ({ page: closedPage }) => closedPage.clock.install({ time: night }),
  });
  await page.getByText(/^Closed - Schedule Ahead/).waitFor();
  await page.getByText('Large Tollan').waitFor();
});

test('a customer who comes back sees how long the store takes now', async () => {
  const { page, services } = await open();
  await page.getByText('Ready in 15 minutes').waitFor();
  const occasions = [{ occasion_id: 'CARRYOUT', name: 'Carryout', service_time: 55 }];
  services.changeAnswer('GET /stores/311016', (store) => ({ ...(store as object), occasions }));
  await leaveAndReturn(page);
  await page.getByText('Ready in 55 minutes').waitFor();
});

test('sides and deals are added from their cards, only once even if a reply is lost', async () => {
  const { page, services } = await open();
  const added = () => services.requests('POST /carts/items').filter(({ body }) => body);
  const waitForLine = async (count: number) => {
    while (added().length < count) await page.waitForTimeout(50);
    return added().at(-1)?.body;
  };

  await page.getByLabel('Get Started, button').filter({ hasText: 'Add to Cart' }).tap();
  expect(await waitForLine(1)).toMatchObject({ bundles: [{ quantity: 1 }] });

  const add = await scrollTo(page, 'CLSS070A|PROD527RX-AddToCartButton');
  const side = page.getByTestId('sidesMenuSectionItem').filter({ has: add });
  await side.getByTestId('PlusIcon').tap();
  await side.getByTestId('PlusIcon').tap();
  services.loseAnswer('POST /carts/items', 1);
  await add.tap();
  expect(await waitForLine(2)).toMatchObject({
    products: [{ quantity: 3, configuredProduct: { productCode: 'CLSS070A|PROD527RX' } }],
  });

  const cart = page.getByTestId('CartButton');
  await cart.getByText('4 ITEMS').waitFor();
  expect(added()).toHaveLength(2);
  await cart.tap();
  await page.getByTestId('cartWrapperScrollView').waitFor();
});
