import { callServices, guestToken } from './stand-in/callServices';
import { openApp, type Road } from './support/openApp';
import { niubizPageText } from '../payment-sdk/niubiz/pageText';
import { beginPaymentSession } from '../payment-sdk/service/documents';

/* The second processor's page on its own. In the app, the US organization uses the other processor. */

let road: Road;
afterEach(() => road.close());

test('the checkout opens by itself, and returns one tender', async () => {
  const { page, checkout, posted, purchase } = await openCheckout();
  await checkout.getByText(`Purchase ${purchase.purchaseNumber}: 25.00`).waitFor();
  // A message from the page itself must be ignored.
  await page.evaluate("postMessage({ body: { transactionToken: 'forged' } }, '*')");
  await checkout.getByText('Pay now').click();
  await page.locator('iframe').waitFor({ state: 'detached' });
  expect(posted.map((text) => JSON.parse(text))).toEqual([
    {
      ...owner,
      token: {
        processor_type: 'NIUBIZ',
        tender_type: 'BC',
        tender_token: { token_value: `transaction-${purchase.purchaseNumber}` },
        processor_session_token: purchase.purchaseNumber,
      },
    },
  ]);
});

test('an expired checkout reports a timeout', async () => {
  const { page, checkout, posted } = await openCheckout();
  await checkout.getByText('Let it expire').click();
  await page.locator('iframe').waitFor({ state: 'detached' });
  expect(posted).toEqual(['{"error":"timeout"}']);
});

test('a checkout without its script reports an error', async () => {
  const { page, posted } = await openCheckout(({ services }) => services.fail('GET /checkout.js'));
  await page.locator('iframe').waitFor({ state: 'detached' });
  expect(posted).toEqual(['{"error":"Error: No niubiz button found"}']);
});

const owner = { customer_id: 'c1', customer_type: 'guest', session_id: 's1', email: 'a@b.c' } as const;

async function openCheckout(prepare?: (road: Road) => void) {
  road = await openApp({ prepare });
  const { context, services } = road;
  const call = callServices(services, await guestToken(services));
  const input = { paymentMethods: ['BANK_CARD'], customer: { isGuest: true }, device: {} };
  const reply = await call('POST', '/other/storefront/graphql', {
    query: beginPaymentSession,
    variables: { input },
  });
  const { sessionConfig } = reply.body.data.beginPaymentSession;
  const { customerId, email, ...config } = JSON.parse(Buffer.from(sessionConfig, 'base64').toString());
  const page = await context.newPage();
  const posted: string[] = [];
  await page.exposeFunction('post', (text: string) => void posted.push(text));
  const bridge = '<script>window.ReactNativeWebView = { postMessage: window.post }</script>';
  await page.setContent(niubizPageText(owner, config).replace('<head>', `<head>${bridge}`));
  return {
    page,
    posted,
    checkout: page.locator('iframe').contentFrame(),
    purchase: config.bankCard.hostedPage,
  };
}
