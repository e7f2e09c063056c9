import type { Page } from 'playwright-core';
import type { Road } from './support/openApp';
import { openAtStore } from './support/openAtStore';

let road: Road;
let page: Page;
beforeEach(async () => {
  road = await openAtStore();
  page = road.page;
  await page.getByTestId('MenuCategoryList').waitFor();
});
afterEach(() => road.close());

const follow = (link: string) => page.evaluate(`__send('links.link', 'brevaro://${link}')`);
const tapText = (text: string | RegExp) => page.getByText(text).last().tap();
const drink = (name: string) => page.getByLabel(`${name}, button`).last();
const additions = () => road.services.requests('POST /carts/items').filter(({ status }) => status === 200);

test('a deal is filled step by step, added once, and changed in the cart', async () => {
  await follow('deals/mealf10fm');
  await page.getByText('Keep Building').waitFor();
  // Nothing goes out before all is chosen.
  await page.getByTestId('DealBuilderAddToCartButton').tap();
  await page.getByText('Complete Your Selections').waitFor();
  await tapText('OK');

  await page.getByText('Build Your Pizza').first().tap();
  await page
    .getByTestId(/Pepperoni Zestor.*Pizza$/)
    .last()
    .tap();
  await tapText('Add to Deal');
  await page.getByText('Swap').waitFor();
  await page.getByText('Build Your Pizza').first().tap();
  await page.getByTestId('CYOPizza').last().tap();
  await page.getByText('Choose a Crust').waitFor();
  await tapText(/Add to Deal/);
  await page.getByText('Choose', { exact: true }).last().tap();
  await drink('Pavola Cola').tap();
  await page.getByText('Keep Building').waitFor({ state: 'detached' });

  // A cart that refuses leaves the deal as it is.
  road.services.fail('POST /carts/items', {}, 1);
  const add = page.getByTestId('DealBuilderAddToCartButton');
  await add.tap();
  await page.getByText('There was an issue adding this to your cart').waitFor();
  await add.tap();
  await add.tap({ force: true, timeout: 500 }).catch(() => {});
  await page.getByTestId('CartButton').getByText('1 ITEM').waitFor();

  await page.getByTestId('CartButton').tap();
  await page.getByText('Family Night').last().waitFor();
  await page.getByTestId(/-Family Night$/).tap();
  await page.getByText('Update Deal').waitFor();
  await page.getByTestId('multistepDealItemEditButton').last().tap();
  await drink('Diet Pavola').tap();
  await page.getByText('Update Deal').tap();
  await page.getByText('Update Deal').waitFor({ state: 'detached' });
  await page.getByText('Your Order (1)').waitFor();
  await page.getByText('Diet Pavola').last().waitFor();
  expect(additions()).toHaveLength(1);
});

test('the deals lead to the lineup, and a deal that the store lacks leads back', async () => {
  await follow('deals');
  await page.getByTestId('LineupGetStarted-WholeCard-GetStartedButton').tap();
  await page.getByText('Choose 2 or more').waitFor();
  await page.getByLabel('Add to Cart').last().tap();
  await page.getByTestId('CartButton').getByText('1 ITEM').waitFor();

  await follow('deals/MEALNONE1');
  await page.getByText('We can’t find what you came for').waitFor();
});
