/*
 * Tests situations that the services can be put into: a restart, closed stores, a moved clock,
 * refused promo codes and invalid modifiers. Each test gets freshly started services and talks to
 * them over HTTP, mostly through a guest made by `guestWithPizza`. All tests share one memory
 * file, so data saved by one test can be recalled in the next; each therefore works with a guest
 * of its own.
 */
import { PromotionNotAppliedReasonType } from 'client-core';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { callServices, changeCart, guestToken, tollanPizza } from './callServices';
import { promotions } from './rules/promotions';
import { startServices, type Services } from './startServices';

/**
 * A new folder for each run, so nothing is recalled from an earlier run.
 */
const folder = mkdtempSync(join(tmpdir(), 'memory-'));
const memory = join(folder, 'memory');
let services: Services;
beforeEach(async () => {
  services = await startServices({ memory });
});
// Closes whichever services the variable holds now. The restart test closes the first ones itself
// and assigns new ones.
afterEach(() => services.close());
afterAll(() => rmSync(folder, { recursive: true }));

/** Creates a guest with a pizza in the cart, ready to order. */
async function guestWithPizza(wanted: object) {
  // The order of calls matters: the cart is created first, then filled, then given a recipient.
  // `wanted` is spread last, so it can replace the store and the occasion.
  const token = await guestToken(services);
  const call = callServices(services, token);
  await changeCart(call, 'POST', '', { storeNumber: '311016', occasion: 'CARRYOUT', ...wanted });
  await changeCart(call, 'POST', '/items', { products: [{ configuredProduct: tollanPizza, quantity: 1 }] });
  const recipient = { email: 'a@b.c', firstName: 'A', lastName: 'B', phoneNumber: '+19725550100' };
  const cart = await changeCart(call, 'PUT', '/recipient', recipient);
  // Pays the total from the reply to the recipient call. Changes made to the cart after this
  // helper returns are not in that amount.
  const order = async () => {
    const reply = await call('POST', '/ordering-gateway/orders', {
      agreements: { coppaAgreement: true },
      contactless: false,
      emailOptin: false,
      paymentMethods: [{ amount: cart.total, type: 'CASH' }],
      storeNumber: cart.storeNumber,
    });
    return reply.body;
  };
  return { token, call, order };
}

test('members, carts and orders survive a restart', async () => {
  // Adding a member this way is not a request and doesn't write the memory file. The guests' POST
  // and PUT requests that follow save it along with their own data.
  services.addMember({ email: 'new@example.com' });
  const buyer = await guestWithPizza({});
  const { orderID } = await buyer.order();
  const waiting = await guestWithPizza({});
  await services.close();

  services = await startServices({ memory });
  // The token from before the restart is still accepted, because the signing key doesn't change.
  const call = callServices(services, waiting.token);
  expect((await changeCart(call, 'GET', '')).lineItems).toHaveLength(1);
  expect((await call('GET', `/bvdapi/v2/orders/${orderID}/status`)).status).toBe(200);
  const lookup = await call('POST', '/customer-gateway/v1/customer/lookup', { email: 'new@example.com' });
  expect(lookup.body).toEqual({ customer_exists: true, email_opt_in: false });
});

test('stores can close until tomorrow, and then take orders for that day', async () => {
  const { call } = await guestWithPizza({});
  services.closeStores();
  const conflicts = async (requestedTime?: string) => {
    const wanted = { storeNumber: '311016', occasion: 'CARRYOUT', requestedTime };
    const cart = await changeCart(call, 'POST', '', wanted);
    return cart.orderabilityConflicts?.map(({ message }) => message);
  };
  expect(await conflicts()).toEqual(['Store closed at promised time']);
  // One day ahead in milliseconds, cut to the date in UTC.
  const tomorrow = new Date(Date.now() + 86_400_000).toISOString().slice(0, 10);
  // Undefined means that the cart has no list of conflicts at all; an empty list would fail here.
  expect(await conflicts(`${tomorrow}T20:00:00Z`)).toBeUndefined();
});

test('a delivery in Frisco takes only minutes, and its courier can be tracked', async () => {
  const deliveryAddress = { address1: '1 Main St', city: 'Frisco', state: 'TX', postalCode: '75035' };
  const { call, order } = await guestWithPizza({
    storeNumber: '027706',
    occasion: 'DELIVERY',
    deliveryAddress,
  });
  const { orderID, orderNumber } = await order();
  const courier = async (id: string) => {
    // The tracker expects an underscore and then the base64 form of store and order number, joined
    // by a bar. The store number stands there without its leading zero: 27706 for 027706.
    const page = await fetch(`${services.address}/tracker/?UID=_${Buffer.from(id).toString('base64')}`);
    return { status: page.status, title: /(?<=<h1>)[^<]+/.exec(await page.text())?.[0] };
  };
  const id = `27706|${orderNumber}`;
  expect(await courier(id)).toEqual({ status: 200, title: 'Riley is waiting' });
  // An order number that doesn't exist must give 404, not somebody else's order.
  expect((await courier('27706|1')).status).toBe(404);

  // Four minutes ahead is past the three minutes that this store's record gives as service time.
  // The clock runs on from there.
  services.setClock(new Date(Date.now() + 4 * 60_000));
  expect(await courier(id)).toEqual({ status: 200, title: 'Delivered' });
  const { steps } = (await call('GET', `/bvdapi/v2/orders/${orderID}/status`)).body;
  expect(steps.out_for_delivery.status).toBe('STEP_COMPLETE');
});

test('there is a promo code for each reason of refusal', async () => {
  const { call } = await guestWithPizza({});
  // Promotions without a code are dropped, and one code is added for the case that no promotion
  // has it.
  const codes = [...promotions.flatMap(({ code }) => code ?? []), 'UNKNOWN'];
  const given = new Set<string>();
  const applyAll = async () => {
    for (const code of codes) {
      // The default covers only a missing `warnings`; the optional chaining below covers null.
      const { warnings = [] } = await changeCart(call, 'POST', `/promocode/${code}`);
      const reasons = warnings?.flatMap((warning) => warning?.reasons ?? []) ?? [];
      for (const { __typename } of reasons) given.add(__typename);
    }
  };
  // Some reasons depend on what is in the cart, so all codes are tried twice, first with the pizza
  // and then with only wings. `given` collects the reasons of both rounds.
  await applyAll();
  await changeCart(call, 'POST', '/clear');
  const wings = { productCode: 'CLSS010WS|BASE515BO', variantCode: '' };
  await changeCart(call, 'POST', '/items', { products: [{ configuredProduct: wings, quantity: 1 }] });
  await applyAll();
  // Sorted on both sides, because the order in which reasons turn up doesn't matter. A reason that
  // no code produces fails the test, and so does one that the enum lacks.
  expect([...given].sort()).toEqual(Object.values(PromotionNotAppliedReasonType).sort());
});

test.each([
  ['a topping', 'CLSS001P|TOPP012P', 'NONE', 400],
  ['a sauce', 'CLSS001P|TOPP721PS', 'WHOLE_REGULAR', 400],
  ['no cheese', 'modifier_pizza_cheese', '', 200],
])('only "no cheese" can lack a slot: %s', async (_name, modifierCode, modifierWeightCode, status) => {
  // All three rows send an empty slot, so the modifier and its weight alone decide the status. The
  // list replaces the modifiers of the usual pizza.
  const { call } = await guestWithPizza({});
  const selectedModifiers = [{ modifierCode, modifierWeightCode, slotCode: '' }];
  const products = [{ configuredProduct: { ...tollanPizza, selectedModifiers }, quantity: 1 }];
  expect((await call('POST', '/ordering-gateway/carts/items', { products })).status).toBe(status);
});
