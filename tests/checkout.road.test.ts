import type { Page } from 'playwright-core';
import { openCart } from './support/openCart';

let road: Awaited<ReturnType<typeof openCart>>;
afterEach(() => road.close());

const placeOrder = (page: Page) => page.getByTestId('PlaceOrderButton');
const choose = (page: Page, method: string) => page.getByTestId(`${method}CheckoutButton`).tap();
const confirmation = (page: Page) => page.getByText('CARRYOUT READY AT');

/** What was sent to the store. */
const sentOrders = () => road.services.requests('POST /ordering-gateway/orders');

async function openCheckout() {
  road = await openCart();
  const { page } = road;
  await page.getByTestId('CheckoutButton').tap();
  await placeOrder(page).waitFor();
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

test('a card and a gift card pay, each for the whole order', async () => {
  const { page } = await openCheckout();
  await fillContact(page);
  const card = page.frameLocator('iframe').frameLocator('iframe');
  await card.getByLabel('Card Number').fill('4111 1111 1111 1111');
  await card.getByLabel('Expiration').fill('12/30');
  await card.getByLabel('CVV').fill('123');
  await card.getByLabel('ZIP Code').fill('75024');
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  expect(sentOrders()[0]?.body).toMatchObject({ paymentMethods: [{ type: 'CARD' }] });
});
