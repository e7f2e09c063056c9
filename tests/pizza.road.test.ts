import type { Page } from 'playwright-core';
import type { Road, RoadOptions } from './support/openApp';
import { openAtStore } from './support/openAtStore';
import { scrollTo } from './support/scrollTo';
import { soldOut } from './support/soldOut';

let road: Road;
let page: Page;
afterEach(() => road.close());

async function open(options?: RoadOptions) {
  road = await openAtStore(options);
  page = road.page;
}

const tap = async (testId: string, text?: string) => {
  const found = page.getByTestId(testId);
  await (text ? found.filter({ hasText: text }) : found).last().tap();
};
const builderShows = (text: string | RegExp) =>
  page.getByTestId('PizzaHeaderContainer').getByText(text).waitFor();
const priceIs = (price: string) =>
  page.getByTestId('QuantityPickerFooterButton').last().getByText(`${price} - `).waitFor();
const openRecipe = async (name: string) =>
  (await scrollTo(page, page.getByTestId('pizzaMenuSectionItem').filter({ hasText: name }))).tap();
const add = () => tap('QuantityPickerFooterButton');
const cartShows = (text: string) => page.getByTestId('CartButton').getByText(text).waitFor();

/** What was sent to the cart, with every code shortened to its last part. */
const additions = () =>
  road.services.requests('POST /carts/items').map(({ body }) => {
    const { products, bundles } = body as { products?: Line[]; bundles?: Bundle[] };
    const configured = products?.[0] ?? bundles?.[0]?.configuredBundle.configuredChoices[0];
    const { selectedModifiers = [], variantCode = '' } = configured?.configuredProduct ?? {};
    return {
      deal: bundles?.[0]?.configuredBundle.bundleCode,
      crust: variantCode.split('_').slice(-2).join(' '),
      modifiers: selectedModifiers.map(
        ({ modifierCode, modifierWeightCode }) =>
          `${modifierCode.split('|').at(-1)} ${modifierWeightCode.split('|').at(-1)}`,
      ),
      instructions: configured?.specialInstructions,
    };
  });

type Line = {
  configuredProduct: {
    variantCode: string;
    selectedModifiers: { modifierCode: string; modifierWeightCode: string }[];
  };
  specialInstructions: string;
};
type Bundle = { configuredBundle: { bundleCode: string; configuredChoices: Line[] } };

const fromMenu = ['modifier_pizza_cheese WHOLE_REGULAR', 'TOPP721PS WHOLE_REGULAR', 'TOPP012P WHOLE_REGULAR'];

test('a recipe is added as it is or customized, once for each press', async () => {
  await open();
  await openRecipe('Pepperoni Zestor');
  await priceIs('$20.79');
  await add();
  await cartShows('1 ITEM');

  await openRecipe('Pepperoni Zestor');
  await page.getByText('Large | Hand-Tossed Pizza').waitFor();
  await tap('Customize');

  await builderShows('Large | Hand-Tossed Pizza | Classic Marinara');
  await tap('Medium-PizzaSizeSelectionButton');
  await priceIs('$17.79');
  await tap('CrustSelector', 'Golden Pan');
  await priceIs('$19.39');
  await tap('PizzaBuilderSauceSelector-Fiery Marinara');
  await tap('PizzaBuilderSauceCLSS001P|TOPP750YM-EXTRA');
  await tap('CheeseLightQuantity-checked-false');
  await tap('Pepperoni selection Topping Button');
  await tap('Beef selection Topping Button');
  await tap('Beef extra Topping button');
  await tap('Mushrooms selection Topping Button');
  await tap('Mushrooms side Topping selection button');
  await page.getByLabel('Left, Side Modifier Button').tap();
  await builderShows('Light Cheese, Extra Beef, Mushrooms (Left)');
  await page.getByTestId('PizzaBuilderSpecialInstructionsInput').fill('Well done');

  road.services.slowDown('POST /carts/items', 300);
  await page.getByTestId('QuantityPickerFooterButton').last().dblclick();
  await cartShows('2 ITEMS');
  expect(additions()).toEqual([
    { crust: 'SIZE060L BASE020H', modifiers: fromMenu, instructions: '' },
    {
      crust: 'SIZE050M BASE015P',
      modifiers: [
        'modifier_pizza_cheese TOPP547ZC',
        'TOPP750YM TOPP702XS',
        'TOPP024B WHOLE_EXTRA',
        'TOPP049M LEFT_REGULAR',
      ],
      instructions: 'Well done',
    },
  ]);
});

const elevenToppings = [
  ...['Philly Steak', 'Pepperoni', 'Hickory Bacon', 'Italian Sausage', 'Beef', 'Pork'],
  ...['Mushrooms', 'Onions', 'Pineapple', 'Black Olives', 'Jalapeños'],
];

test('a pizza takes ten toppings, and is kept for another try when the cart refuses it', async () => {
  await open();
  await (await scrollTo(page, 'CYOPizza')).tap();
  await tap('CrustSelector', 'Stuffed Crust');
  for (const topping of elevenToppings) await tap(`${topping} selection Topping Button`);
  await page.getByText('our chef allows up to 10 ingredients').waitFor();

  road.services.fail('POST /carts/items', {}, 1);
  await add();
  await page.getByText('Pizza not added to cart').waitFor();
  await builderShows(/Black Olives$/);
  await add();
  await cartShows('1 ITEM');
  expect(additions().map(({ modifiers }) => modifiers.length)).toEqual([12, 12]);
});

test('sold-out choices must be replaced, and a new size does not select any', async () => {
  await open(soldOut(['_SIZE060L_BASE020H', '|TOPP721PS']));
  await openRecipe('Pepperoni Zestor');
  await builderShows('Large');
  await page.getByText('Please choose a crust before adding to cart').waitFor();
  await page.getByText('Please choose a sauce before adding to cart').waitFor();
  await add();
  await tap('CrustSelector', 'Crackling Thin');
  await add();
  await page.getByText('Default sauce is out of stock').waitFor();
  await page.getByText('Keep no sauce option').tap();
  await cartShows('1 ITEM');
  expect(additions()).toEqual([
    {
      crust: 'SIZE060L BASE010T',
      modifiers: ['modifier_pizza_cheese WHOLE_REGULAR', 'TOPP012P WHOLE_REGULAR'],
      instructions: '',
    },
  ]);
});

test('a deal with one pizza is added once, and does not affect the next pizza', async () => {
  await open();
  const startDeal = async () => {
    const deal = page.getByTestId('dealsMenuSectionItem').filter({ hasText: 'Large Tollan' });
    await deal.getByText('Get Started').tap();
    await builderShows('LARGE TOLLAN');
  };
  await startDeal();
  await tap('PizzaHeaderCancelButton');
  await startDeal();
  await tap('CrustSelector', 'Stuffed Crust');
  await page.getByText('$19.99 - Add to Cart').waitFor();
  road.services.fail('POST /carts/items', {}, 1);
  await tap('addToDeal');
  await page.getByText('Deal not added to cart').waitFor();
  road.services.slowDown('POST /carts/items', 300);
  await page.getByTestId('addToDeal').dblclick();
  await cartShows('1 ITEM');

  await openRecipe('Pepperoni Zestor');
  await priceIs('$20.79');
  await add();
  await cartShows('2 ITEMS');
  expect(additions().map(({ deal, crust }) => [deal, crust])).toEqual([
    ['MEALY40TP', 'SIZE060L BASE431S'],
    ['MEALY40TP', 'SIZE060L BASE431S'],
    [undefined, 'SIZE060L BASE020H'],
  ]);

  // The deal can be changed in the cart, even if the first attempt is refused.
  await tap('CartButton');
  await page
    .getByTestId(/-Large Tollan$/)
    .first()
    .tap();
  await tap('CrustSelector', 'Golden Pan');
  road.services.fail('PUT /carts/items', {}, 1);
  await page.getByText('$18.99 - Update Cart').tap();
  await page.getByText('Deal not updated').waitFor();
  await page.getByText('$18.99 - Update Cart').tap();
  await page.getByText('Your Order (2)').waitFor();
  await page.getByText('$18.99').waitFor();
});
