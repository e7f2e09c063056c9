import type { Page } from 'playwright-core';
import { openCart } from './support/openCart';

let road: Awaited<ReturnType<typeof openCart>>;
afterEach(() => road.close());

const placeOrder = (page: Page) => page.getByTestId('PlaceOrderButton');
const choose = (page: Page, method: string) => page.getByTestId(`${method}CheckoutButton`).tap();
const cardFields = (page: Page) => page.frameLocator('iframe').frameLocator('iframe');
const confirmation = (page: Page) => page.getByText('CARRYOUT READY AT');

/** What was sent to the store. */
const sentOrders = () => road.services.requests('POST /ordering-gateway/orders');

async function openCheckout() {
  road = await openCart();
  const { page } = road;
  await page.getByTestId('CheckoutButton').tap();
  // The page is at rest once the card's fields are there.
  await cardFields(page).getByLabel('CVV').waitFor();
  return road;
}

async function fillContact(page: Page) {
  await page.getByTestId('FirstNameInput').fill('Ann');
  await page.getByTestId('LastNameInput').fill('Lee');
  await page.getByTestId('CreatAccountEmailInput').fill('ann@example.com');
  await page.getByTestId('MobilePhoneNumberInput').fill('+1 (555) 234-5678');
}

test('a guest says who they are, pays in the store, and sees the order confirmed', async () => {
  const { page, services, cart } = await openCheckout();
  await choose(page, 'Pay in Store');
  await placeOrder(page).tap();
  await page.getByTestId('PhoneNumberError').waitFor();
  await page.getByText('Please enter your first name').waitFor();
  expect(await page.getByTestId('FirstNameInput').evaluate((field) => field === document.activeElement)).toBe(
    true,
  );
  expect(services.requests('PUT /carts/recipient')).toEqual([]);

  await fillContact(page);
  services.delayAnswer('POST /ordering-gateway/orders', 1000);
  await placeOrder(page).dblclick();
  await confirmation(page).waitFor();
  expect(sentOrders()).toHaveLength(1);
  expect(sentOrders()[0]?.body).toMatchObject({
    emailOptin: true,
    paymentMethods: [{ type: 'CASH' }],
    smsPhoneNumber: '+15552345678',
  });
  expect(services.requests('PUT /carts/recipient')[0]?.body).toMatchObject({ phoneNumber: '+15552345678' });
  expect((await cart()).lineItems).toBeUndefined();
});

test('a card pays the order with the tip that was chosen right before', async () => {
  const { page, services, cart } = await openCheckout();
  await fillContact(page);
  const card = cardFields(page);
  await card.getByLabel('Card Number').fill('4111 1111 1111 1111');
  await card.getByLabel('Expiration').fill('12/30');
  await card.getByLabel('CVV').fill('123');
  await card.getByLabel('ZIP Code').fill('75024');

  const { amount: total = 0 } = (await cart()).total ?? {};
  services.delayAnswer('PUT /carts/tip', 1000);
  await page.getByTestId('CheckoutTipSection').getByText('20%').tap();
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  const amount = { amount: total + Math.floor(total * 0.2) };
  expect(sentOrders()[0]?.body).toMatchObject({ paymentMethods: [{ type: 'CARD', amount }] });
});

test('a gift card pays the whole order, and none of an order that is paid otherwise', async () => {
  const { page } = await openCheckout();
  await fillContact(page);
  const applyGiftCard = async () => {
    await choose(page, 'Gift Card');
    await page.getByTestId('GiftCardInputCardNumber').fill('111122223333');
    await page.getByTestId('GiftCardInputPin').fill('1234');
    await page.getByTestId('GiftCardApplyButton').tap();
    await page.getByText('$0.00 - Place Order').waitFor();
  };
  await applyGiftCard();
  await choose(page, 'Pay in Store');
  await page.getByText('$0.00 - Place Order').waitFor({ state: 'detached' });
  await applyGiftCard();
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  expect(sentOrders()[0]?.body).toMatchObject({ paymentMethods: [{ type: 'CARD' }] });
});

test('a lost answer loses no order, and a press in a checkout opened again makes no second one', async () => {
  const { page, services } = await openCheckout();
  await fillContact(page);
  await choose(page, 'Pay in Store');
  services.delayAnswer('POST /ordering-gateway/orders', 1500, 1);
  services.loseAnswer('POST /ordering-gateway/orders', 1);
  await placeOrder(page).tap();
  await page.getByTestId('CloseButton').tap();
  await page.getByTestId('CheckoutButton').tap();
  await page.getByTestId('PlaceOrderButton').and(page.locator('[aria-busy=true]')).tap({ force: true });
  await confirmation(page).waitFor();
  expect(sentOrders()).toHaveLength(1);
});

test('a refused order can be placed again; one that nobody knows of is looked for first', async () => {
  const { page, services } = await openCheckout();
  await fillContact(page);
  await choose(page, 'Pay in Store');
  services.fail('POST /ordering-gateway/orders', { status: 400 }, 1);
  await placeOrder(page).tap();
  await page.getByText('Order placement failed').waitFor();

  services.loseAnswer('POST /ordering-gateway/orders', 1);
  services.fail('GET /customer-gateway/v1/orders', { status: 503 }, 3);
  await placeOrder(page).tap();
  await page.getByText('Did your order go through?').waitFor();
  await page.getByText('OK', { exact: true }).tap();
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  expect(sentOrders()).toHaveLength(2);
});
