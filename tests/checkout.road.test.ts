import { demoMember } from './stand-in/demoMember';
import type { Road } from './support/openApp';
import { openCart } from './support/openCart';
import {
  type CheckoutRoad,
  choosePayment,
  confirmation,
  fillContact,
  openCheckout,
  placeOrder,
} from './support/openCheckout';
import { typeCard } from './support/typeCard';

let road: CheckoutRoad;
afterEach(() => road.close());

const open = async (options?: Parameters<typeof openCheckout>[0]) => (road = await openCheckout(options));

const sentOrders = () => road.services.requests('POST /ordering-gateway/orders').map(({ body }) => body);

test('a guest enters contact details, pays in the store, and sees the order confirmed', async () => {
  const { page, services, cart } = await open();
  await choosePayment(page, 'Pay in Store');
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
  expect(sentOrders()[0]).toMatchObject({
    emailOptin: true,
    paymentMethods: [{ type: 'CASH' }],
    smsPhoneNumber: '+15552345678',
  });
  expect(services.requests('PUT /carts/recipient')[0]?.body).toMatchObject({ phoneNumber: '+15552345678' });
  expect((await cart()).lineItems).toBeUndefined();
});

test('a checkout that cannot load the ways to pay says only that, and adds them later without moving the rest', async () => {
  // The app also loads the store at its start, but can do without the reply.
  road = await openCart({ prepare: async ({ services }) => services.fail('GET /stores/*') });
  const { page, services } = road;
  await page.getByTestId('CheckoutButton').tap();
  await page.getByText('The ways to pay could not be loaded.').waitFor();
  expect(await page.getByText('Gift Card Redemption').count()).toBe(0);
  const tips = page.getByTestId('CheckoutTipSection');
  const place = await tips.boundingBox();
  services.recover();
  await page.getByTestId('Pay in StoreCheckoutButton').waitFor();
  expect(await tips.boundingBox()).toEqual(place);
});

test('a card pays for the order, including a tip chosen right before', async () => {
  const { page, services, cart } = await open();
  await fillContact(page);
  await typeCard(page);
  const { amount: total = 0 } = (await cart()).total ?? {};
  services.delayAnswer('PUT /carts/tip', 1000);
  await page.getByTestId('CheckoutTipSection').getByText('20%').tap();
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  const amount = { amount: total + Math.floor(total * 0.2) };
  expect(sentOrders()[0]).toMatchObject({ paymentMethods: [{ type: 'CARD', amount }] });
});

test.each([
  ['a tip is being saved', 'PUT /carts/tip'],
  ['the card is being read', 'POST /card-capture/tokens'],
])('who closes the checkout while %s is told that nothing was ordered', async (_when, request) => {
  const { page, services } = await open();
  await fillContact(page);
  await typeCard(page);
  const answer = services.holdAnswer(request);
  await page.getByTestId('CheckoutTipSection').getByText('20%').tap();
  await placeOrder(page).tap();
  while (services.requests(request).length === 0) await page.waitForTimeout(50);
  await page.getByTestId('CloseButton').tap();
  await page.getByTestId('CheckoutTipSection').waitFor({ state: 'detached' });
  answer();
  await page.getByText('Your order wasn’t placed').waitFor();
  expect(sentOrders()).toEqual([]);
});

test('a gift card no longer pays after the checkout was closed or "Pay in Store" was chosen', async () => {
  const { page, cart } = await open();
  const applyGiftCard = async () => {
    await choosePayment(page, 'Gift Card');
    await page.getByTestId('GiftCardInputCardNumber').fill('111122223333');
    await page.getByTestId('GiftCardInputPin').fill('1234');
    await page.getByTestId('GiftCardApplyButton').tap();
    await page.getByText('$0.00 - Place Order').waitFor();
  };
  const { amount = 0 } = (await cart()).total ?? {};
  const fullPrice = page.getByText(`$${amount / 100} - Place Order`);

  await applyGiftCard();
  await page.getByTestId('CloseButton').tap();
  await page.getByTestId('CheckoutButton').tap();
  await fullPrice.waitFor();
  await fillContact(page);
  await applyGiftCard();
  await page.getByTestId('Pay in StoreCheckoutButton').tap();
  await fullPrice.waitFor();
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  expect(sentOrders()).toMatchObject([{ paymentMethods: [{ type: 'CASH', amount: { amount } }] }]);
});

test("a member's contact details are filled in before the order can be placed", async () => {
  const prepare = ({ services }: Road) => services.slowDown('POST /customer/lookup', 2000, 1);
  const { page, services } = await open({ isMember: true, prepare });
  expect(await placeOrder(page).getAttribute('aria-busy')).toBe('true');
  await page.getByTestId('MobilePhoneNumberInput').waitFor();
  expect(await page.getByTestId('MobilePhoneNumberInput').inputValue()).toBe('(972) 555-0123');
  await page.getByTestId('Pay in StoreCheckoutButton').tap();
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  const { firstName, lastName, phone: phoneNumber } = demoMember;
  expect(services.requests('PUT /carts/recipient')[0]?.body).toMatchObject({
    firstName,
    lastName,
    phoneNumber,
  });
});

test('a member whose profile does not load can type the contact details', async () => {
  const prepare = ({ services }: Road) => services.slowDown('GET /v1/customer', 60_000);
  const { page } = await open({ isMember: true, prepare });
  await fillContact(page);
  await page.getByTestId('Pay in StoreCheckoutButton').tap();
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
});

test("a member's details that load late fill in only what the customer hasn't typed or chosen", async () => {
  const prepare = ({ services }: Road) => services.dropConnection('GET /v1/customer');
  const { page, services } = await open({ isMember: true, prepare });
  await page.getByTestId('FirstNameInput').fill('Bo');
  await page.getByTestId('promoEmailOptinCheckbox').tap();
  const card = page.getByTestId('Credit/DebitCheckoutButton');
  const place = await card.boundingBox();
  services.recover();
  while (!(await page.getByTestId('MobilePhoneNumberInput').inputValue())) await page.waitForTimeout(50);
  await page.waitForTimeout(500);
  expect(await page.getByTestId('FirstNameInput').inputValue()).toBe('Bo');
  expect(await page.getByTestId('LastNameInput').inputValue()).toBe(demoMember.lastName);
  expect(await card.boundingBox()).toEqual(place);
  await page.getByTestId('Pay in StoreCheckoutButton').tap();
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  expect(sentOrders()).toMatchObject([{ emailOptin: false }]);
});

test('an order whose reply is lost is neither lost nor placed twice when the checkout is opened again', async () => {
  const { page, services } = await open();
  await fillContact(page);
  await choosePayment(page, 'Pay in Store');
  services.delayAnswer('POST /ordering-gateway/orders', 8000, 1);
  services.loseAnswer('POST /ordering-gateway/orders', 1);
  await placeOrder(page).tap();
  await page.getByTestId('CloseButton').tap();
  await page.getByTestId('CheckoutButton').tap();
  await page.getByTestId('PlaceOrderButton').and(page.locator('[aria-busy=true]')).tap({ force: true });
  await confirmation(page).waitFor();
  expect(sentOrders()).toHaveLength(1);
});

test('an order whose reply comes after the app was closed is tracked from the next start', async () => {
  const deliveryAddress = {
    address1: '2401 Dallas Parkway',
    city: 'Plano',
    state: 'TX',
    postalCode: '75093',
  };
  const { page, services } = await open({ deliveryAddress });
  await fillContact(page);
  await choosePayment(page, 'Cash');
  services.delayAnswer('POST /ordering-gateway/orders', 60_000, 1);
  await placeOrder(page).tap();
  while (sentOrders().length === 0) await page.waitForTimeout(200);
  await page.reload();
  await page.getByText('DELIVERY ETA').waitFor();
});

test('a refused order can be placed again, and one without a reply is looked for until it is found', async () => {
  const { page, services } = await open();
  await fillContact(page);
  await choosePayment(page, 'Pay in Store');
  services.fail('POST /ordering-gateway/orders', { status: 400 }, 1);
  await placeOrder(page).tap();
  await page.getByText('Order placement failed').waitFor();

  services.loseAnswer('POST /ordering-gateway/orders', 1);
  services.fail('GET /customer-gateway/v1/orders', { status: 503 });
  await placeOrder(page).tap();
  await page.getByText('Did your order go through?').waitFor();
  services.recover();
  await confirmation(page).waitFor();
  await page.getByText('Did your order go through?').waitFor({ state: 'detached' });
  expect(sentOrders()).toHaveLength(2);
});

test('an order that the store accepts late is tracked, even after a restart, and not sent again', async () => {
  const { call, page, services } = await open();
  await fillContact(page);
  await choosePayment(page, 'Pay in Store');
  services.fail('POST /ordering-gateway/orders', { status: 504 }, 1);
  await placeOrder(page).tap();
  await page.getByText('Did your order go through?').waitFor();
  await page.reload();
  await page.getByTestId('CartButton').tap();
  await page.getByTestId('CheckoutButton').tap();
  await fillContact(page);
  await choosePayment(page, 'Pay in Store');
  await placeOrder(page).tap();
  await page.getByText('Your last order may still go through').waitFor();
  await page.getByText('Wait', { exact: true }).tap();
  expect(sentOrders()).toHaveLength(1);

  await call('POST', '/ordering-gateway/orders', sentOrders()[0]);
  await confirmation(page).waitFor();
  await page.getByText('Order Success').waitFor();
});
