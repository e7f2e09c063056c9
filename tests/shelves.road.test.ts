import type { Page } from 'playwright-core';
import type { Road, RoadOptions } from './support/openApp';
import { openAtStore } from './support/openAtStore';
import { soldOut } from './support/soldOut';

let road: Road;
afterEach(() => road.close());

/** Opens the menu of a store and then, if given, a link. */
async function open(link?: string, options?: RoadOptions) {
  road = await openAtStore(options);
  const { page } = road;
  await page.getByTestId('MenuCategoryList').waitFor();
  if (link) await follow(page, link);
  return road;
}

const follow = (page: Page, link: string) => page.evaluate(`__send('links.link', 'brevaro://${link}')`);

const added = () => road.services.requests('POST /carts/items').filter(({ status }) => status === 200);

test('category screens show and add what can be ordered separately', async () => {
  const { page } = await open();
  // The menu below the category has the same products.
  const visible = (text: string) => page.getByText(text).locator('visible=true');
  await follow(page, 'category/sides');
  await page.getByTestId('Sides-OverflowHeaderTitle').last().waitFor();
  await visible('Add to Cart').last().tap();
  while (added().length < 1) await page.waitForTimeout(50);

  // Drinks have options to choose from. Nothing of the previous category is left.
  await follow(page, 'category/drinks');
  await page.getByTestId('Drinks-OverflowHeaderTitle').last().waitFor();
  expect(await visible('Garlic Breadsticks').count()).toBe(0);
  await visible('Pavola Cola').first().tap();
  await page.getByTestId('InterstitialContent').waitFor();
});

test.each([
  ['category/pizza', 'Tavern Recipes'],
  ['category/salads', 'Apologies! Category not found'],
  ['category/nonsense', 'Apologies! Category not found'],
  ['category/constructor', 'Apologies! Category not found'],
])('the link "%s" leads to "%s", and Back to the menu', async (link, text) => {
  const { page } = await open(link);
  await page.getByText(text).last().waitFor();
  await page
    .getByLabel(/^Back, /)
    .last()
    .tap();
  await page.getByTestId('MenuCategoryList').waitFor();
  await page.getByText(text).waitFor({ state: 'detached' });
});

test("the pizza screen opens the builder for a customer's own pizza", async () => {
  const { page } = await open('pizzas');
  await page.getByText('Tavern Recipes').waitFor();
  await page.getByTestId('CYOPizza').last().tap();
  await page.waitForFunction(`__recorded.some(({ args: [name] }) => name === 'customize_item')`);
});

test('the featured card opens its deal', async () => {
  const { page } = await open();
  await page.getByTestId('MarqueeButton').waitFor();
  await page.waitForFunction(`__recorded.some(({ call }) => call === 'recordCardSeen')`);
  await page.getByTestId('MarqueeButton').tap();
  await page.getByText('Keep Building').waitFor();
  await page.waitForFunction(`__recorded.some(({ call }) => call === 'recordCardPressed')`);
});

test('a featured card whose deal is sold out says so and stays', async () => {
  const { page } = await open(undefined, soldOut(['_525BS_SIZE185O']));
  await page.getByTestId('MarqueeButton').tap();
  await page.getByText("So good, it's gone!").waitFor();
  expect(await page.getByText('Keep Building').count()).toBe(0);
});
