import type { KorvuMenu } from 'client-core';
import type { Locator, Page } from 'playwright-core';
import { doubleTap } from './support/doubleTap';
import type { Road } from './support/openApp';
import { openAtStore, type StoreRoadOptions } from './support/openAtStore';
import { scrollTo } from './support/scrollTo';

let road: Road;
let page: Page;
afterEach(() => road.close());

async function open(options?: StoreRoadOptions) {
  road = await openAtStore(options);
  page = road.page;
  await page.getByTestId('MenuCategoryList').waitFor();
}

/** On a busy machine, the steps up to a late answer would otherwise take longer than the app waits for it. */
const patient: StoreRoadOptions = {
  prepare: ({ page: impatient }) =>
    impatient.addInitScript("Object.defineProperty(XMLHttpRequest.prototype, 'timeout', { set() {} })"),
};

const follow = (link: string) => page.evaluate(`__send('links.link', 'brevaro://${link}')`);
const tapText = (text: string | RegExp) => page.getByText(text).last().tap();
const drink = (name: string) => page.getByLabel(`${name}, button`).last();

/** Presses a button that adds to the cart. The answer is held back until the returned function is called. */
async function addLate(button: Locator) {
  const release = road.services.holdAnswer('POST /carts/items');
  await Promise.all([page.waitForRequest(/carts\/items/), button.tap()]);
  // Without another command first, the answer could arrive before the browser knows that it should report it.
  return () => Promise.all([page.waitForResponse(/carts\/items/), page.evaluate('').then(release)]);
}

const additions = () => road.services.requests('POST /carts/items').filter(({ status }) => status === 200);

test('a deal is built step by step, added once, and changed in the cart', async () => {
  await open({ prepare: ({ page: closedPage }) => closedPage.clock.install() });
  await follow('deals/mealf10fm');
  await page.getByText('Keep Building').waitFor();
  // The deal can't be added before everything is chosen.
  await page.getByTestId('DealBuilderAddToCartButton').tap();
  await page.getByText('Complete Your Selections').waitFor();
  await tapText('OK');

  await page.getByText('Build Your Pizza').first().tap();
  await page
    .getByTestId(/Pepperoni Zestor.*Pizza$/)
    .last()
    .tap();
  // The second tap must not press the deal's own button.
  await doubleTap(page.getByText('Add to Deal').last());
  await page.getByText('Swap').waitFor();
  await page.getByText('Build Your Pizza').first().tap();
  await page.getByTestId('CYOPizza').last().tap();
  await page.getByText('Choose a Crust').waitFor();
  await tapText(/Add to Deal/);
  await page.getByText('Choose', { exact: true }).last().tap();
  await drink('Pavola Cola').tap();
  await page.getByText('Keep Building').waitFor({ state: 'detached' });

  // If the cart refuses the deal, the choices are kept.
  road.services.fail('POST /carts/items', {}, 1);
  const add = page.getByTestId('DealBuilderAddToCartButton');
  await add.tap();
  await page.getByText('There was an issue adding this to your cart').waitFor();
  await add.tap();
  await add.tap({ force: true, timeout: 500 }).catch(() => {});
  await page.getByTestId('CartButton').getByText('1 ITEM').waitFor();

  await page.getByTestId('CartButton').tap();
  await page.getByText('Family Night').last().waitFor();
  await page.getByTestId('PlusIcon').last().tap();
  await page.getByText('Your Order (2)').waitFor();
  await page.getByTestId(/-Family Night$/).tap();
  await page.getByText('$89.98 - Update Deal').waitFor();
  await page.getByTestId('multistepDealItemEditButton').last().tap();
  await drink('Diet Pavola').tap();
  await page.getByText('Update Deal').tap();
  await page.getByText('Update Deal').waitFor({ state: 'detached' });
  await page.getByText('Your Order (2)').waitFor();
  await page.getByText('Diet Pavola').last().waitFor();
  expect(additions()).toHaveLength(1);
});

test('the deals screen opens the lineup, and an unknown deal leads back', async () => {
  await open();
  await follow('deals');
  await page.getByTestId('LineupGetStarted-WholeCard-GetStartedButton').tap();
  await page.getByText('Choose 2 or more').waitFor();
  await page.getByLabel('Add to Cart').last().tap();
  await page.getByTestId('CartButton').getByText('1 ITEM').waitFor();

  await follow('deals/MEALNONE1');
  await page.getByText('We can’t find what you came for').waitFor();
});

test('a deal that is still being added blocks no other items, not even the same deal', async () => {
  await open(patient);
  const add = page.getByTestId('DealBuilderAddToCartButton').last();
  const build = async () => {
    await follow('deals/mealw02w4');
    for (const index of [0, 1]) {
      const step = page.getByTestId(`DealBuilderStepButton-${index}`);
      await step.tap();
      await page.getByTestId('WingBuilderAddToCartButton').last().tap();
      await step.waitFor({ state: 'detached' });
    }
  };

  await build();
  const answer = await addLate(add);
  await page.goBack();
  await (await scrollTo(page, 'CYOPizza')).tap();
  await page.getByTestId('Medium-PizzaSizeSelectionButton').tap();
  await page.goBack();

  await build();
  await answer();
  await add.tap();
  await page.getByTestId('CartButton').getByText('2 ITEMS').waitFor();
});

test.each(['goes back', 'follows a link'])(
  'a deal that is added late does not affect the next pizza, if the customer %s meanwhile',
  async (way) => {
    await open(patient);
    await follow('deals');
    await page.getByTestId('MEALY07LP-WholeCard-GetStartedButton').tap();
    const answer = await addLate(page.getByTestId('addToDeal'));
    if (way === 'goes back') await page.goBack();

    await follow('pizzas/CLSS001P|PROD010B');
    await page.getByTestId('Pineapple selection Topping Button').tap();
    await answer();
    await page.getByTestId('Beef selection Topping Button').tap();
    await page.getByTestId('QuantityPickerFooterButton').getByText('$17.99 - ').tap();
    await page.getByTestId('CartButton').getByText('2 ITEMS').waitFor();
  },
);

const off = { enabled: false };
const firstOf = (variable: string, more = {}) => ({
  enabled: true,
  variables: { [variable]: { deals: [{ bundleCode: 'MEALY35ZE', ...more }] } },
});

/** What is shown with these flags. All others have their usual values. */
const experiments = [
  {
    name: 'with the upcharge of each choice',
    flags: { 'cb-deal_tile_positioning': firstOf('deal_position_rules', { position: 1 }) },
    cards: ['LineupGetStarted-WholeCard', 'MEALY35ZE-WholeCard'],
    oneTap: 'Add to Cart',
    deal: ['$54.99 - Add to Cart'],
    pizzas: ['LARGE, ANY RECIPE', 'Or upgrade to a recipe', '+$2'],
    recipe: '+$2.00 - Add to Deal',
    hasInfo: true,
    onePizza: '$15.99 - Add to Cart',
  },
  {
    name: 'plainly',
    flags: {
      'cb-app_deal_card_sorting': firstOf('deal_sorting_rules'),
      'cb-new_multi_step_deals_experience-2': off,
      dtg_1175_recipe_upcharge_badges_for_deals: off,
      'fr-dtg-1512-deals-quick-add-payload': off,
      'fr-dtg-1557-deals-quick-add-feature': off,
      dtg_1163_product_info_sheet: off,
      'dtg-1150-dynamic-pricing-single-pizza-deals-2': off,
    },
    cards: ['MEALY35ZE-WholeCard', 'LineupGetStarted-WholeCard'],
    oneTap: 'Get Started',
    deal: [],
    pizzas: ['BUILD YOUR PIZZA', 'Popular Specialty Pizzas'],
    recipe: 'Add to Deal',
    hasInfo: false,
    onePizza: 'Add to Cart',
  },
];

/** Makes a recipe cost two dollars extra in deals, whatever its crust. */
const chargeForRecipe = ({ context }: Road) =>
  context.route('**/menu?*', async (route) => {
    const response = await route.fetch();
    const menu = (await response.json()) as KorvuMenu;
    for (const variant of menu.bundleChoices.flatMap(({ variants }) => variants)) {
      if (variant.variantCode.includes('_129S_')) variant.upcharge = { amount: 200, currencyCode: 'USD' };
    }
    await route.fulfill({ response, json: menu });
  });

test.each(experiments)(
  'depending on the flags, deals are shown $name',
  async ({ name: _name, flags, ...expected }) => {
    await open({
      prepare: async (closed) => {
        await closed.context.addInitScript({ content: `globalThis.__flags = ${JSON.stringify(flags)}` });
        await chargeForRecipe(closed);
      },
    });
    const textsOf = (id: string) => page.getByTestId(id).allInnerTexts();
    // The menu below shows some of these deals, too.
    const deals = page.getByTestId('DealsScrollView');
    const getStarted = (deal: string) => deals.getByTestId(`${deal}-WholeCard-GetStartedButton`);
    const step = (index: number) => page.getByTestId(`DealBuilderStepButton-${index}`);

    await follow('deals');
    await getStarted('MEALY35ZE').waitFor();
    const cards = await deals
      .getByTestId(/-WholeCard$/)
      .evaluateAll((all) => all.slice(0, 2).map((card) => card.dataset.testid));

    await getStarted('MEALG13GM').tap();
    await step(0).waitFor();
    const deal = await textsOf('DealBuilderAddToCartButton');

    await step(0).tap();
    const recipe = page.getByTestId('Tollan PizzaPizza');
    await recipe.waitFor();
    const pizzas = [
      ...(await textsOf('OverFlowMenuHeaderTitle')),
      ...(await page.getByText(/recipe$|Specialty/).allInnerTexts()),
      ...(await textsOf('UpchargeBadge')),
    ];
    await recipe.tap();
    const addRecipe = page.getByText(/Add to Deal$/).last();
    const recipeText = await addRecipe.innerText();
    await addRecipe.tap();

    await step(3).tap();
    await page
      .getByTestId(/^SelectableDelectable/)
      .first()
      .waitFor();
    const hasInfo = await page.getByTestId('InfoIconButton').last().isVisible();

    await follow('deals');
    await getStarted('MEALY35ZE').waitFor();
    const oneTap = await getStarted('MEALY35ZE').innerText();
    await getStarted('MEALY07LP').tap();
    await page.getByText('Choose a Crust').waitFor();
    const onePizza = await page
      .getByText(/Add to Cart$/)
      .last()
      .innerText();
    expect({ cards, oneTap, deal, pizzas, recipe: recipeText, hasInfo, onePizza }).toEqual(expected);
  },
);
