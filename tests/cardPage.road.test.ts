import type { Page } from 'playwright-core';
import { leaveAndReturn } from './support/leaveAndReturn';
import {
  type CheckoutRoad,
  confirmation,
  fillContact,
  openCheckout,
  placeOrder,
} from './support/openCheckout';
import { paidWith, savedCard } from './support/payment';
import { breakCardPage, payNow, typeCard } from './support/typeCard';

/* Whatever happens to the card page, the card that is shown must be the one that pays. */

let road: CheckoutRoad;
afterEach(() => road.close());

async function open(options?: Parameters<typeof openCheckout>[0]) {
  road = await openCheckout(options);
  return road;
}

const mastercard = '5555555555554444';

test('a card whose token comes too late is ignored, and the card typed after it pays', async () => {
  const { page, services } = await open();
  services.delayAnswer('POST /card-capture/tokens', 7_000, 1);
  await fillContact(page);
  await typeCard(page);
  await placeOrder(page).tap();
  await page.getByText('There was an issue with using Credit/Debit').waitFor();
  await typeCard(page, { number: mastercard });
  await page.waitForTimeout(3_000);
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  expect(await paidWith(road)).toMatchObject({ card_type: 'MASTERCARD', last_four: '4444' });
});

test('a card page that crashes is reopened, but not forever', async () => {
  const { page } = await open();
  await fillContact(page);
  for (let times = 0; times < 4; times += 1) {
    await typeCard(page);
    await breakCardPage(page);
  }
  await page.getByText('Try Again', { exact: true }).tap();
  await typeCard(page, { number: mastercard });
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  expect(await paidWith(road)).toMatchObject({ last_four: '4444' });
});

test('a page that was lost while the customer was away, and cannot be reopened, can be retried', async () => {
  const { page, services } = await open();
  await typeCard(page);
  services.slowDown('POST /updatePaymentSession', 60_000);
  services.fail('POST /beginPaymentSession');
  await leaveAndReturn(page, () => breakCardPage(page));
  await page.getByText('Try Again', { exact: true }).waitFor();
});

test('a typed card is kept when saved cards appear later', async () => {
  const { page, services } = await open({
    isMember: true,
    prepare: async ({ context, services: prepared }) => {
      prepared.slowDown('GET /flagsByUserId.json', 5_000);
      await context.addInitScript({ content: '__flags = { show_saved_payments: { enabled: false } }' });
    },
  });
  await typeCard(page, { number: '6011111111111117' });
  while (!services.requests('GET /flagsByUserId.json').some(({ status }) => status === 200)) {
    await page.waitForTimeout(100);
  }
  await page.waitForTimeout(500);
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  expect(await paidWith(road)).toMatchObject({ card_type: 'DISCOVER', last_four: '1117' });
});

test('a saved card needs no card page', async () => {
  const { page } = await open({
    isMember: true,
    prepare: ({ services }) => services.fail('GET /capture.js'),
  });
  await page.getByText('Add New Credit/Debit Card').tap();
  await page.getByText('The form could not be loaded.').waitFor();
  await savedCard(page, '4444').tap();
  await page.getByLabel('Confirm CVV').fill('9753');
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  expect(await paidWith(road)).toMatchObject({ card_type: 'MASTERCARD', last_four: '4444' });
});

test('changing a declined card selects a saved one at once, before the rows can move', async () => {
  const { page, services } = await open({ isMember: true });
  await page.getByText('Add New Credit/Debit Card').tap();
  await typeCard(page, { number: '4000000000000002' });
  await placeOrder(page).tap();
  await page.getByText('Order placement failed').waitFor();
  services.slowDown('POST /savedPaymentMethods', 600_000);
  await page.getByText('Change', { exact: true }).tap();
  await savedCard(page, '1111', true).waitFor();
});

test('an order waits for the card form only if it is paid by card', async () => {
  const { page, services } = await open({
    prepare: ({ services: prepared }) => prepared.slowDown('GET /capture.js', 600_000),
  });
  const isBusy = async () => (await placeOrder(page).getAttribute('aria-disabled')) === 'true';
  while (services.requests('GET /capture.js').length === 0) await page.waitForTimeout(50);
  await page.waitForTimeout(1_000);
  expect(await isBusy()).toBe(true);
  await page.getByTestId('Pay in StoreCheckoutButton').tap();
  await page.waitForTimeout(500);
  expect(await isBusy()).toBe(false);
});

test("the second processor's card pays, and another card or a gift card can follow a refused order", async () => {
  const { page, services } = await open({ prepare: (prepared) => prepared.services.useCardCheckout() });
  await fillContact(page);
  services.fail('POST /createPaymentToken', {}, 1);
  await payNow(page);
  await page.getByText('There was an error processing your card').waitFor();

  // The order waits for a card that is still being processed.
  services.delayAnswer('POST /createPaymentToken', 1_500, 1);
  services.fail('POST /ordering-gateway/orders', { status: 400 }, 1);
  await payNow(page);
  while (services.requests('POST /createPaymentToken').length < 2) await page.waitForTimeout(50);
  await placeOrder(page).tap();
  await page.getByText('Order placement failed').waitFor();
  await page.getByText('Change', { exact: true }).tap();
  await payInCheckout(page);

  await page.getByTestId('Gift CardCheckoutButton').tap();
  await page.getByTestId('GiftCardInputCardNumber').fill('111122223333');
  await page.getByTestId('GiftCardInputPin').fill('1234');
  await page.getByTestId('GiftCardApplyButton').tap();
  await page.getByTestId('AppliedGiftCartContainer').waitFor();
  services.fail('POST /ordering-gateway/orders', { status: 400 }, 1);
  await placeOrder(page).tap();
  await page.getByText('Gift card payment failed').waitFor();

  await page.getByTestId('Credit/DebitCheckoutButton').tap();
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  expect(await paidWith(road)).toMatchObject({ card_type: 'VISA', last_four: '0008' });
});

async function payInCheckout(page: Page) {
  await payNow(page);
  await page.getByText('Change', { exact: true }).waitFor();
}
