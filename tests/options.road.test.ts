import type { Locator } from 'playwright-core';
import { doubleTap } from './support/doubleTap';
import type { Road } from './support/openApp';
import { openAtStore } from './support/openAtStore';
import { cartAtService } from './support/openCart';
import { scrollTo } from './support/scrollTo';

let road: Road;
afterEach(() => road.close());

test('fries, a pasta and a drink are added as chosen, even on a second try', async () => {
  road = await openAtStore();
  const { page, services } = road;
  await page.getByTestId('MenuCategoryList').waitFor();
  const { cart } = await cartAtService(road);
  const popup = page.getByTestId('QuantityPickerFooterButton');
  const open = async (card: Locator) => (await scrollTo(page, card)).tap();

  await open(page.getByTestId('pastaMenuSectionItem').filter({ hasText: 'Chicken Alfredo' }));
  await popup.getByText('$10.99 - Add to Cart').waitFor();
  await page.getByText('Upgrade to Cheese Sticks').tap();
  await popup.getByText('$13.98 - Add to Cart').dblclick();
  await popup.waitFor({ state: 'hidden' });

  await open(page.getByLabel('Porchside Lemonade, button'));
  await page.getByText('Regular').tap();
  services.fail('POST /carts/items', {}, 1);
  await popup.getByText('$2.19 - Add to Cart').tap();
  await page.getByText('Could not add item to cart').waitFor();
  await open(page.getByLabel('Porchside Lemonade, button'));
  await page.getByText('Regular').tap();
  await popup.getByText('$2.19 - Add to Cart').tap();
  await popup.waitFor({ state: 'hidden' });

  await page.getByTestId('sides-categoryButton').tap();
  await page.getByText('Ardelo Fries').first().tap();
  await page.getByTestId('InterstitialContent').getByText('Lemon Pepper').last().tap();
  await page.getByTestId('QuantityPickerFooterIncrement').last().tap();
  await page.getByText('$13.98 - Add to Cart').tap();
  await page.getByTestId('CartButton').getByText('$30.15').waitFor();

  const lines = (await cart()).lineItems?.map(({ quantity, configuredProduct }) => [
    quantity,
    configuredProduct?.variantCode,
    configuredProduct?.selectedModifiers
      ?.flatMap(({ modifiers }) => modifiers?.map(({ name }) => name))
      .join(),
  ]);
  expect(lines).toEqual([
    [1, 'variant_CLSS060_970CA_SIZE385I', 'Cheese Sticks'],
    [1, 'variant_CLSS032_405LM_SIZE210RG', ''],
    [2, 'variant_CLSS010_522S_SIZE553DO_PROD268LM', ''],
  ]);
});

test('the second tap of a double tap presses nothing in the popup that the first one has opened', async () => {
  road = await openAtStore({ prepare: ({ page: closed }) => closed.clock.install() });
  const { page, services } = road;
  const add = page.getByTestId('QuantityPickerFooterButton');
  await doubleTap(await scrollTo(page, page.getByLabel('Pavola Cola, button')), add);
  await add.getByText('$2.49 - Add to Cart').tap();
  await page.getByTestId('CartButton').getByText('1 ITEM').tap();
  expect(services.requests('POST /carts/items')).toHaveLength(1);

  await doubleTap(page.getByTestId('CarryoutScheduleForLaterButton'), page.getByTestId('ScheduleButton'));
  await page.getByTestId('ScheduleButton').tap();
  await page.getByTestId('FutureOrderText').waitFor();
  expect(services.requests('POST /carts')).toHaveLength(2);
});
