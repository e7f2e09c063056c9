import { callServices, tokenGrant } from './stand-in/callServices';
import { demoMember } from './stand-in/demoMember';
import { findSecrets, listenToConsole } from './support/findSecrets';
import { leaveAndReturn } from './support/leaveAndReturn';
import type { Road } from './support/openApp';
import {
  type CheckoutRoad,
  confirmation,
  fillContact,
  openCheckout,
  placeOrder,
} from './support/openCheckout';
import { expirePaymentSession, paidWith, savedCard } from './support/payment';
import { cardFields, typeCard } from './support/typeCard';

let road: CheckoutRoad;
let consoleLines: string[];
afterEach(() => road.close());

async function open(options?: Parameters<typeof openCheckout>[0]) {
  road = await openCheckout(options);
  consoleLines = listenToConsole(road.page);
  return road;
}

/** The tokens that orders were sent with. */
const paymentTokens = () =>
  road.services
    .requests('POST /ordering-gateway/orders')
    .map(
      ({ body }) =>
        (body as { paymentMethods: { paymentToken: string }[] }).paymentMethods[0]?.paymentToken ?? '',
    );

test('a guest whose card is declined pays with another one, and the card numbers leak nowhere', async () => {
  const { page } = await open();
  await fillContact(page);
  // The processor's page is in a frame of the app's card page. A message that bypasses the card page must be ignored.
  const forged = { type: 'TOKEN', message: { token: { tokenId: 'forged' }, credit: { alias: '6666' } } };
  await cardFields(page)
    .locator('body')
    .evaluate((_body, message) => window.parent.parent.postMessage(message, '*'), JSON.stringify(forged));
  await typeCard(page, { number: '4000000000000002', securityCode: '8' });
  await placeOrder(page).tap();
  await page.getByText('Please try a different form of payment.').waitFor();
  await typeCard(page, { number: '4000000000000002', securityCode: '8642' });
  await placeOrder(page).tap();
  await page.getByText('•••• 0002').waitFor();
  await page.getByText('Order placement failed').waitFor();

  await page.getByText('Change', { exact: true }).tap();
  await typeCard(page, { number: '5555555555554444', securityCode: '9753' });
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  expect(await paidWith(road)).toEqual({ type: 'CARD', card_type: 'MASTERCARD', last_four: '4444' });

  const card = ['4000000000000002', '5555555555554444', '8642', '9753'];
  expect(await findSecrets(road, card, [], consoleLines)).toEqual(
    card.map((one) => `${one} in another request`),
  );
  expect(await findSecrets(road, card, ['/card-capture/tokens'], consoleLines)).toEqual([]);
  expect(await findSecrets(road, paymentTokens(), ['/ordering-gateway/orders'], consoleLines)).toEqual([]);
});

test.each([true, false])(
  'content that loads above the saved cards does not move them (email opt-in: %s)',
  async (emailOptIn) => {
    const { page } = await open({
      isMember: true,
      prepare: async ({ services }) => {
        const member = callServices(services, services.addMember(demoMember).access_token);
        const wish = { promotion_id: '1', email_opt_in: emailOptIn };
        await member('POST', '/customer-gateway/v1/customer/promotions', wish);
        services.slowDown('POST /customer/lookup', 4_000);
      },
    });
    const card = savedCard(page, '4444');
    await card.waitFor();
    await page.waitForTimeout(500);
    const place = await card.boundingBox();
    // Otherwise the customer could tap the wrong card.
    await page.getByTestId('ContactInfoSectionWrapper').waitFor();
    expect(await card.boundingBox()).toEqual(place);
  },
);

test('a member pays with a saved card and its security code, even after the payment session has expired', async () => {
  const { page } = await open({ isMember: true });
  await savedCard(page, '4444').tap();
  await savedCard(page, '4444', true).waitFor();
  await page.getByLabel('Confirm CVV').fill('9753');
  const isReplaced = expirePaymentSession(road);
  await placeOrder(page).tap();
  await page.getByText('Order placement failed').waitFor();
  await isReplaced();
  const isReplacedAgain = expirePaymentSession(road);
  await leaveAndReturn(page);
  await isReplacedAgain();

  // The card is still selected, and its code is still there.
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  expect(await paidWith(road)).toMatchObject({ card_type: 'MASTERCARD', last_four: '4444' });

  const secrets = ['9753', ...paymentTokens()];
  expect(await findSecrets(road, secrets, ['/ordering-gateway/orders'], consoleLines)).toEqual([]);
});

test('a saved card that the checkout does not show is not charged', async () => {
  const { page, services } = await open({
    isMember: true,
    prepare: async ({ context, services: prepared }) => {
      prepared.fail('GET /flagsByUserId.json');
      await context.addInitScript({ content: '__flags = { show_saved_payments: { enabled: false } }' });
    },
  });
  while (services.requests('POST /savedPaymentMethods').length === 0) await page.waitForTimeout(50);
  await typeCard(page, { number: '6011111111111117' });
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  expect(await paidWith(road)).toMatchObject({ card_type: 'DISCOVER', last_four: '1117' });
});

test('a gift card pays for an order that it covers, and its balance goes down', async () => {
  const { page, services } = await open({
    prepare: ({ services: prepared }) => prepared.fail('POST /beginPaymentSession', {}, 1),
  });
  await fillContact(page);
  await page.getByTestId('Gift CardCheckoutButton').tap();
  const apply = async (number: string) => {
    await page.getByTestId('GiftCardInputCardNumber').fill(number);
    await page.getByTestId('GiftCardInputPin').fill('1234');
    await page.getByTestId('GiftCardApplyButton').tap();
  };
  await apply('444455556666');
  await page.getByText('INSUFFICIENT FUNDS').waitFor();
  await apply('111122223333');
  await page.getByTestId('AppliedGiftCartContainer').waitFor();
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  expect(await paidWith(road)).toMatchObject({ card_type: 'GIFT_CARD', last_four: '3333' });
  const balance = await road.call('POST', '/bvdapi/v2/giftcard/balance', {
    number: '111122223333',
    pin: '1234',
  });
  expect(balance.body.balance).toBeLessThan(5000);

  const card = ['111122223333', '1111 2222 3333', '1111222233331234', '1234'];
  expect(await findSecrets(road, card, ['/giftcard/balance'], consoleLines)).toEqual([]);
  expect(await findSecrets(road, paymentTokens(), ['/ordering-gateway/orders'], consoleLines)).toEqual([]);
  expect(services.requests('POST /card-capture/tokens')).toEqual([]);
});

test.each(['POST /beginPaymentSession', 'POST /savedPaymentMethods'])(
  "a member's saved cards appear by themselves when the connection is back after %s",
  async (route) => {
    const { page } = await open({
      isMember: true,
      prepare: ({ services }) => services.dropConnection(route, 2),
    });
    await savedCard(page, '1111', true).waitFor();
  },
);

test('a card page that failed to load opens later, and a card pays although its first token was lost', async () => {
  const { page, services } = await open({
    prepare: ({ services: prepared }) => prepared.fail('GET /capture.js'),
  });
  await fillContact(page);
  await page.getByText('The form could not be loaded.').waitFor();
  services.recover();
  await typeCard(page);

  // The lost reply takes longer than the card page may take for its card.
  services.delayAnswer('POST /createPaymentToken', 5_500, 1);
  services.loseAnswer('POST /createPaymentToken', 1);
  await placeOrder(page).tap();
  await page.getByText('There was an issue with using Credit/Debit').waitFor();
  expect(paymentTokens()).toEqual([]);
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
});

test('an expired access token is renewed, and an expired payment session replaced', async () => {
  const { page, services } = await open({ prepare: keepRefreshToken });
  await fillContact(page);
  await typeCard(page);
  const isReplaced = expirePaymentSession(road);
  await placeOrder(page).tap();
  await page.getByText('There was an issue with using Credit/Debit').waitFor();
  await isReplaced();
  await typeCard(page);
  services.refuseTokenOnce('POST /createPaymentToken');
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
});

async function keepRefreshToken({ context, services }: Road) {
  const { body } = await tokenGrant(services, { grant_type: 'guest' });
  const session = JSON.stringify({ authToken: body.access_token, refreshToken: body.refresh_token });
  await context.addInitScript({ content: `localStorage['secure:session'] = ${JSON.stringify(session)}` });
}
