import { createHash } from 'node:crypto';
import { callServices, changeCart, guestToken, tokenGrant, tollanPizza } from './callServices';
import { demoMember } from './demoMember';
import { startServices, type Services } from './startServices';

let services: Services;
beforeAll(async () => {
  services = await startServices();
});
afterAll(() => services.close());

const redirect = 'http://localhost:8081/signed-in';

/** Goes through the sign-in page like a browser, and returns the parameters of the final redirect. */
async function signIn(form: Record<string, string>, verifier: string, action = 'login') {
  const discovery = await (await fetch(`${services.address}/.well-known/openid-configuration`)).json();
  const page = new URL(discovery.authorization_endpoint);
  const challenge = createHash('sha256').update(verifier).digest('base64url');
  const query = {
    redirect_uri: redirect,
    code_challenge: challenge,
    code_challenge_method: 'S256',
    state: 's1',
    action,
  };
  page.search = new URLSearchParams(query).toString();
  expect(await (await fetch(page)).text()).toContain('<form method="post">');
  const reply = await fetch(page, { method: 'POST', body: new URLSearchParams(form), redirect: 'manual' });
  const back = reply.headers.get('location');
  return back ? new URL(back).searchParams : undefined;
}

test('a member signs in with a code that works once, takes over the guest’s cart and signs out', async () => {
  const guest = await guestToken(services);
  const asGuest = callServices(services, guest);
  await changeCart(asGuest, 'POST', '', { storeNumber: '311016', occasion: 'CARRYOUT' });
  await changeCart(asGuest, 'POST', '/items', {
    products: [{ configuredProduct: tollanPizza, quantity: 1 }],
  });
  const guestId = (await asGuest('GET', '/customer-gateway/v1/customer')).body.customer_id;

  expect(await signIn({ email: demoMember.email, password: 'wrong' }, 'v')).toBeUndefined();
  const way = await signIn({ email: demoMember.email, password: demoMember.password }, 'verifier');
  expect(way?.get('state')).toBe('s1');
  const grant = { grant_type: 'authorization_code', code: way?.get('code') ?? '', redirect_uri: redirect };
  const { body: tokens } = await tokenGrant(services, { ...grant, code_verifier: 'verifier' });
  expect((await tokenGrant(services, { ...grant, code_verifier: 'verifier' })).status).toBe(400);

  const call = callServices(services, tokens.access_token);
  const reassignment = { newCustomerID: demoMember.id, currentCustomerID: guestId };
  expect((await changeCart(call, 'PUT', '/reassign', reassignment)).lineItems).toHaveLength(1);
  expect((await asGuest('GET', '/ordering-gateway/carts')).body.message).toBe('Cart is not localized');

  const refreshed = await tokenGrant(services, {
    grant_type: 'refresh_token',
    refresh_token: tokens.refresh_token,
  });
  const again = callServices(services, refreshed.body.access_token);
  expect((await changeCart(again, 'GET', '')).lineItems).toHaveLength(1);
  await fetch(`${services.address}/v1/oidc/oauth2/revoke`, {
    method: 'POST',
    body: new URLSearchParams({ token: tokens.access_token }),
  });
  expect((await call('GET', '/ordering-gateway/carts')).status).toBe(401);
});

test('a new account is known from then on', async () => {
  const call = callServices(services, await guestToken(services));
  const lookup = async () =>
    (await call('POST', '/customer-gateway/v1/customer/lookup', { email: 'new@example.com' })).body
      .customer_exists;
  expect(await lookup()).toBe(false);
  const form = {
    email: 'new@example.com',
    password: 'p',
    first_name: 'N',
    last_name: 'W',
    phone: '9725550177',
  };
  expect((await signIn(form, 'v', 'register'))?.get('code')).toBeTruthy();
  expect(await lookup()).toBe(true);
});

test('codes are sent only to the app', async () => {
  const page = new URL(`${services.address}/v1/oidc/oauth2/auth`);
  page.search = 'redirect_uri=https://elsewhere.invalid/&code_challenge=c&code_challenge_method=S256';
  expect((await fetch(page)).status).toBe(400);
});

test('the primary address cannot be deleted, and a street has at most 25 characters', async () => {
  const { access_token } = services.addMember();
  const call = callServices(services, access_token);
  const addresses = '/customer-gateway/v1/customer/addresses';
  const home = {
    address1: '1 Main St',
    city: 'Plano',
    state: 'TX',
    postal_code: '75024',
    name: 'Home',
    type: 'P',
  };
  const first = (await call('POST', addresses, home)).body;
  const second = (await call('POST', addresses, { ...home, is_default: false })).body;

  expect((await call('DELETE', `${addresses}/${first.address_id}`)).body.error_code).toBe('0387');
  await call('PUT', `${addresses}/${second.address_id}`, { ...home, is_default: true });
  expect((await call('DELETE', `${addresses}/${first.address_id}`)).status).toBe(204);
  expect((await call('GET', '/customer-gateway/v1/customer')).body.customer_addresses).toMatchObject([
    { is_default: true },
  ]);
  const refusal = (await call('POST', addresses, { ...home, address1: '1234 Northwest Parkwood Boulevard' }))
    .body;
  expect(refusal).toEqual({
    error_code: '0507',
    message: expect.stringMatching(/address1.*25 characters or less/),
  });
});

test('rewards cost points and wait for their product, and an order earns new points', async () => {
  const { access_token } = services.addMember({ points: 260 });
  const call = callServices(services, access_token);
  const points = async () => (await call('GET', '/loyalty-gateway/v1/account/points')).body.current_value;
  const apply = (loyaltyOfferId: string) =>
    call('POST', '/ordering-gateway/carts/loyalty', { loyaltyOfferId, operation: 'apply' });
  const rewards = (await call('GET', '/loyalty-gateway/v1/account/rewards')).body;
  const costing = (price: number) =>
    rewards.find((reward: { metric_value: number }) => reward.metric_value === price).loyalty_reward_id;

  await changeCart(call, 'POST', '', { storeNumber: '311016', occasion: 'CARRYOUT' });
  expect((await apply(costing(300))).status).toBe(400);
  const waiting = (await apply(costing(250))).body.cart;
  expect(waiting.warnings[0]).toMatchObject({
    __typename: 'LoyaltyOfferNotApplied',
    loyaltyOffer: { loyaltyOfferId: costing(250) },
  });
  await changeCart(call, 'POST', '/items', { products: [{ configuredProduct: tollanPizza, quantity: 2 }] });
  const recipient = { email: 'a@b.c', firstName: 'A', lastName: 'B', phoneNumber: '+19725550100' };
  const cart = await changeCart(call, 'PUT', '/recipient', recipient);
  expect(cart.appliedLoyalty).toEqual({ offers: [{ loyaltyRewardId: costing(250), metricValue: 250 }] });
  expect(cart.belowLineItems?.subtotal?.amount).toBe(2024);

  await call('POST', '/ordering-gateway/orders', {
    agreements: { coppaAgreement: true },
    contactless: false,
    emailOptin: false,
    paymentMethods: [{ amount: cart.total, type: 'CASH' }],
    storeNumber: '311016',
  });
  expect(await points()).toBe(260 - 250 + 40);
  expect((await call('GET', '/customer-gateway/v1/orders')).body).toMatchObject([
    { total: { amount: cart.total?.amount }, authorized_loyalty_metrics: { points_earned: 40 } },
  ]);
});
