import { DateTime } from 'luxon';
import type { Page } from 'playwright-core';
import { tollanPizza } from './stand-in/callServices';
import { storeZone } from './support/changesOfMind';
import { openCart } from './support/openCart';

type CartRoad = Awaited<ReturnType<typeof openCart>>;
let road: CartRoad;
afterEach(() => road.close());

const open = async (options?: Parameters<typeof openCart>[0]) => (road = await openCart(options));

const lemonade = {
  productCode: 'CLSS032CB|PROD405LM',
  variantCode: 'variant_CLSS032_405LM_SIZE105B',
};
const fries = {
  productCode: 'CLSS010WS|BASE522S',
  variantCode: 'variant_CLSS010_522S_SIZE552O_PROD264FR',
};
const row = (page: Page, name: string) => page.getByTestId(`${name}-OrderReviewItem`);

/** Checks that the summary shows the total that the service charges. */
async function expectTotal({ page, cart }: CartRoad) {
  await page.getByTestId('UpdatingCart').waitFor({ state: 'hidden' });
  const { total } = await cart();
  const dollars = `$${((total?.amount ?? 0) / 100).toFixed(2)}`;
  await page.getByTestId('SummarySectionTotal').getByText(dollars).waitFor();
}

test('quantities change once for each press, and lines can be removed', async () => {
  const { page, services, cart } = await open({ products: [tollanPizza, lemonade] });
  const pizza = row(page, 'Tollan Pizza');
  await pizza.getByText('Medium, Hand-Tossed Pizza').waitFor();
  await expectTotal(road);

  // The rows are hidden until the first press has been processed, so a second one has no effect.
  services.delayAnswer('PUT /carts/items', 500);
  await pizza.getByTestId('PlusIcon').dblclick();
  await page.getByText('Updating Cart').waitFor();
  await pizza.getByTestId('PickerValue').getByText('2').waitFor();
  await pizza.getByTestId('MinusIcon').tap();
  await pizza.getByTestId('PickerValue').getByText('1').waitFor();
  expect((await cart()).lineItems?.map(({ quantity }) => quantity)).toEqual([1, 1]);
  await expectTotal(road);

  await row(page, 'Porchside Lemonade').getByTestId('MinusIcon').tap();
  await page.getByText('Item removed').waitFor();
  await pizza.getByText('Remove').tap();
  await page.getByTestId('MenuCategoryList').waitFor();
  expect((await cart()).lineItems).toBeUndefined();
});

test('a double tap on Remove does not remove the line that moves up', async () => {
  const { page, cart } = await open({ products: [lemonade, fries, tollanPizza] });
  const remove = page.getByTestId('CartItemRemoveButton0');
  await remove.tap();
  // Taps from inside the page as soon as the next line is there. From outside, it could take longer than a double tap.
  await page.waitForFunction(() => {
    const next = '[data-testid="Ardelo Fries-OrderReviewItem"] [data-testid="CartItemRemoveButton0"]';
    const place = document.querySelector(next)?.getBoundingClientRect();
    const touched = place && document.elementFromPoint(place.x + 10, place.y + 10);
    (touched as HTMLElement | undefined)?.click();
    return touched;
  });
  await page.waitForTimeout(1000);
  expect((await cart()).lineItems).toHaveLength(2);
  await remove.tap();
  await row(page, 'Ardelo Fries').waitFor({ state: 'detached' });
});

test('editing a side starts from its current options, and changes no other line', async () => {
  const { page, cart } = await open({ products: [fries, lemonade] });
  const codes = async () => (await cart()).lineItems?.map((line) => line.configuredProduct?.variantCode);
  const update = page.getByText('Update Cart');

  await row(page, 'Porchside Lemonade').getByText('Edit').tap();
  await page.getByTestId('InterstitialContent').getByText('Regular').tap();
  await update.tap();
  await row(page, 'Porchside Lemonade').getByText('Regular').waitFor();
  expect(await codes()).toEqual([fries.variantCode, 'variant_CLSS032_405LM_SIZE210RG']);

  await row(page, 'Ardelo Fries').getByText('Edit').tap();
  await page.getByTestId('QuantityPickerFooterIncrement').tap();
  await update.tap();
  await row(page, 'Ardelo Fries').getByTestId('PickerValue').getByText('2').waitFor();
  expect(await codes()).toEqual([fries.variantCode, 'variant_CLSS032_405LM_SIZE210RG']);
  await expectTotal(road);
});

test('a promo code, a reward and a suggestion each change the total', async () => {
  const { page, cart } = await open({ products: [lemonade] });
  const apply = async (code: string) => {
    await page.getByTestId('PromoCodeInput').fill(code);
    await page.getByText('Apply', { exact: true }).tap();
  };

  await apply('nowhere');
  await page.getByText('Not honored at this store').waitFor();
  await apply('halfpie');
  await page.getByText('OK', { exact: true }).tap();
  expect(await page.getByText('Not honored at this store').count()).toBe(0);
  await page
    .getByTestId('unappliedPromoCodeWarning-HALFPIE')
    .getByText('Add a pizza to get half off.')
    .waitFor();
  await page.getByTestId('unappliedPromoCodePillButton-HALFPIE').tap();
  await page.getByTestId('unappliedPromoCodePillButton-HALFPIE').waitFor({ state: 'hidden' });

  await page.getByTestId('RecommendedItem-Double Chocolate Brownie').tap();
  await page.getByText('Double Chocolate Brownie added to cart').waitFor();
  await row(page, 'Double Chocolate Brownie').waitFor();
  expect((await cart()).lineItems).toHaveLength(2);
  await expectTotal(road);

  // A discount on the whole order leads to the whole menu.
  await apply('save20');
  await page.getByText('Your subtotal must be at least $20.00.').waitFor();
  await page.getByText('OK', { exact: true }).tap();
  await page.getByTestId('unappliedPromoCodeWarning-SAVE20').tap();
  await page.getByTestId('MenuCategoryList').waitFor();
});

test('an order can be scheduled for tomorrow, and then for now again', async () => {
  const { page, services, cart } = await open({ timezoneId: storeZone });
  const schedule = page.getByTestId('CarryoutScheduleForLaterButton');
  await schedule.tap();
  await page.getByTestId('DateRow').tap();
  const tomorrow = DateTime.now().setZone(storeZone).plus({ days: 1 });
  await page.locator('dialog input').fill(tomorrow.toISODate() ?? '');
  await page.getByText('OK', { exact: true }).tap();
  await page
    .getByTestId('DateRow')
    .getByText(/^Tomorrow/)
    .waitFor();
  await page.getByTestId('TimeRow').tap();
  await page.locator('dialog input').fill('18:30');
  await page.getByText('OK', { exact: true }).tap();
  await page.getByText('6:30 PM').waitFor();

  services.slowDown('POST /carts', 500, 1);
  await page.getByTestId('ScheduleButton').tap();
  await page
    .getByTestId('FutureOrderText')
    .getByText(/at 6:30 PM$/)
    .waitFor();
  const time = new Date((await cart()).requestedTime ?? '');
  expect(time.toLocaleTimeString('en-US', { timeZone: storeZone })).toBe('6:30:00 PM');
  expect((await cart()).lineItems).toHaveLength(1);

  services.fail('POST /carts', {}, 1);
  await schedule.tap();
  await page
    .getByTestId('DateRow')
    .getByText(/^Tomorrow/)
    .waitFor();
  await page.getByTestId('TimeRow').getByText('6:30 PM').waitFor();
  await page.getByTestId('AsapScheduleButton').tap();
  await page.getByText('There was a problem scheduling your order.').waitFor();
  await page.getByText('Back to Cart').tap();
  await schedule.tap();
  await page.getByTestId('AsapScheduleButton').tap();
  await page.getByTestId('DeliveryCarryoutEta').waitFor();
  expect((await cart()).requestedTime).toBeUndefined();
});

test('an empty cart says so, and leads to the menu', async () => {
  const { page } = await open({ products: [] });
  await page.getByText('Your cart is empty').waitFor();
  expect(await page.getByTestId('SummarySection').count()).toBe(0);
  expect(await page.getByTestId('CheckoutButton').count()).toBe(0);
  await page.getByText('Go to menu').tap();
  await page.getByTestId('MenuCategoryList').waitFor();
});

test('a delivery can be checked out once it has reached its minimum', async () => {
  const deliveryAddress = {
    address1: '2401 Dallas Parkway',
    city: 'Plano',
    state: 'TX',
    postalCode: '75093',
  };
  const { page } = await open({ products: [lemonade], deliveryAddress });
  await page.getByText('Not a driver tip').waitFor();
  await page.getByTestId('CartEditOccasionButton').tap();
  await page.getByTestId('cartWrapperScrollView').waitFor({ state: 'hidden' });
  await page.evaluate(() => globalThis.__send?.('links.link', 'brevaro://cart'));
  await page.getByTestId('DeliveryCarryoutSection').getByText('2401 Dallas Parkway').waitFor();
  await page.getByText('$8.50 left until you reach the $10.99 minimum for Delivery!').waitFor();
  expect(await page.getByTestId('CheckoutButton').count()).toBe(0);

  await page.getByTestId('RecommendedItem-Double Chocolate Brownie').tap();
  await page.getByText('$0.51 left').waitFor();
  await page.getByTestId('RecommendedItem-Garlic Breadsticks').tap();
  await page.getByTestId('CheckoutButton').tap();
  await page.getByTestId('cartWrapperScrollView').waitFor({ state: 'hidden' });
});

test('a closed store takes the order for the next day', async () => {
  const { page } = await open({ storeId: '744186' });
  await page.getByText('Store Closed').waitFor();
  expect(await page.getByTestId('CheckoutButton').count()).toBe(0);
  await page.getByTestId('ScheduleAheadFooterButton').tap();
  await page.getByText('Unavailable').waitFor();
  await page.getByTestId('ScheduleButton').tap();
  await page.getByTestId('FutureOrderText').waitFor();
  await page.getByTestId('CheckoutButton').tap();
  await page.getByTestId('cartWrapperScrollView').waitFor({ state: 'hidden' });
});

test('an expired cart is reported, and replaced with a new one', async () => {
  const { page, services, cart } = await open();
  await row(page, 'Tollan Pizza').waitFor();
  services.expireCarts();
  await row(page, 'Tollan Pizza').getByTestId('PlusIcon').tap();
  await page.getByText('Your cart has expired').waitFor();
  await page.getByText('Okay').tap();
  await page.getByText('Your cart is empty').waitFor();
  expect(services.requests('POST /carts')).toHaveLength(2);
  expect((await cart()).storeNumber).toBe('311016');
});

test('a bad network neither loses nor duplicates a line', async () => {
  const { page, services, cart } = await open();
  const pizza = row(page, 'Tollan Pizza');
  const quantity = (count: string) => pizza.getByTestId('PickerValue').getByText(count).waitFor();

  services.fail('PUT /carts/items', {}, 1);
  await pizza.getByTestId('PlusIcon').tap();
  await page.getByText('Could not update item in cart').waitFor();
  await quantity('1');

  services.loseAnswer('PUT /carts/items', 1);
  await pizza.getByTestId('PlusIcon').tap();
  await quantity('2');

  // The reply with the cart arrives after the reply to the next change.
  services.delayAnswer('GET /carts', 1500, 1);
  await page.getByTestId('RecommendedItem-Garlic Breadsticks').tap();
  await page.getByTestId('RecommendedItem-Double Chocolate Brownie').tap();
  await row(page, 'Double Chocolate Brownie').waitFor();
  expect((await cart()).lineItems?.map((line) => line.quantity)).toEqual([2, 1, 1]);
  await expectTotal(road);

  services.fail('DELETE /carts/items', {}, 1);
  await pizza.getByText('Remove').tap();
  await page.getByText('Error removing item').waitFor();
  await quantity('2');
});

test('editing a deal opens its choices, and changes no other line', async () => {
  const water = { productCode: 'CLSS032CB|PROD195PR', variantCode: 'variant_CLSS032_195PR_SIZE105B' };
  const choice = { choiceID: '66', quantity: 1, configuredProduct: water };
  const { page, cart } = await open({ deals: [{ bundleCode: 'MEALT95TE', configuredChoices: [choice] }] });
  await row(page, 'Free Drink').getByText('Edit').tap();
  await page.getByLabel('Pavola Cola, button').locator('visible=true').first().tap();
  // The choices are restored from the cart, although the deal wasn't built in the app.
  expect(await page.getByText('Please choose your items again').count()).toBe(0);
  await row(page, 'Free Drink').getByText('Pavola Cola').waitFor();
  const [pizza, deal, ...others] = (await cart()).lineItems ?? [];
  expect(pizza?.configuredProduct).toMatchObject({ variantCode: tollanPizza.variantCode });
  expect(deal?.configuredBundle?.configuredChoices).toMatchObject([
    { configuredProduct: { productCode: 'CLSS032CB|PROD397P' } },
  ]);
  expect(others).toEqual([]);
});

test('a pizza is edited in its builder, and keeps its place in the cart', async () => {
  const { page, cart } = await open({ products: [tollanPizza, lemonade] });
  await row(page, 'Tollan Pizza').getByText('Edit').tap();
  const update = page.getByTestId('QuantityPickerFooterButton').last();
  await update.getByText('Update').waitFor();
  await page.getByText('Large', { exact: true }).first().tap();
  await update.tap();
  await row(page, 'Tollan Pizza')
    .getByText(/^Large/)
    .waitFor();
  const lines = (await cart()).lineItems ?? [];
  expect(lines.map(({ configuredProduct }) => configuredProduct?.variantCode)).toEqual([
    expect.stringContaining('SIZE060L'),
    lemonade.variantCode,
  ]);
  await expectTotal(road);
});
