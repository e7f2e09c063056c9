import { callServices, changeCart, guestToken, tollanPizza, type Caller } from './callServices';
import { startServices, type Services } from './startServices';

let services: Services;
let call: Caller;

beforeAll(async () => {
  services = await startServices({ storesClose: true, time: '2026-03-04T12:00:00-06:00' });
});
afterAll(() => services.close());

beforeEach(async () => {
  call = callServices(services, await guestToken(services));
  await changeCart(call, 'POST', '', { storeNumber: '311016', occasion: 'CARRYOUT' });
});

const recipient = { email: 'a@example.com', firstName: 'Ann', lastName: 'Lee', phoneNumber: '+19725550100' };

const wings = {
  productCode: 'CLSS010WS|BASE515BO',
  variantCode: 'variant_CLSS010_515BO_SIZE4608P_PROD137BM',
  selectedModifiers: [],
};

const carryoutDouble = {
  bundleCode: 'MEALY22YL',
  configuredChoices: [
    ['29', 'CLSS001P|PROD010B_CYO1T', 'variant_CLSS001_010BCYO1T_SIZE060L_BASE020H'],
    ['30', 'CLSS001P|PROD010B_CYO1T', 'variant_CLSS001_010BCYO1T_SIZE060L_BASE431S'],
  ].map(([choiceID, productCode, variantCode]) => ({
    choiceID,
    configuredProduct: { productCode, variantCode, selectedModifiers: [] },
    quantity: 1,
  })),
};

const addProduct = (configuredProduct: object, quantity = 1) =>
  changeCart(call, 'POST', '/items', { products: [{ configuredProduct, quantity, raiseOnConflict: true }] });
const addDeal = (configuredBundle: object) =>
  changeCart(call, 'POST', '/items', { bundles: [{ configuredBundle, quantity: 1 }], raiseOnConflict: true });

function order(total: number | undefined, storeNumber = '311016') {
  return call('POST', '/ordering-gateway/orders', {
    agreements: { coppaAgreement: true },
    contactless: false,
    emailOptin: false,
    paymentMethods: [{ amount: { amount: total, currencyCode: 'USD' }, type: 'CASH' }],
    storeNumber,
  });
}

test("the prices of a pizza, wings and a deal add up to the order's total, and the order makes progress", async () => {
  await addProduct(tollanPizza);
  await addProduct(wings, 2);
  await addDeal(carryoutDouble);
  await changeCart(call, 'PUT', '/tip', { amount: 500, currencyCode: 'USD' });
  const cart = await changeCart(call, 'PUT', '/recipient', recipient);

  const prices = cart.lineItems?.map((line) => line.price?.amount);
  const subtotal = 1779 + 245 + 2 * 949 + 2399 + 300;
  const tax = Math.round(subtotal * 0.0825);
  expect(prices).toEqual([1779 + 245, 2 * 949, 2399 + 300]);
  expect(cart.belowLineItems?.subtotal?.amount).toBe(subtotal);
  expect(cart.total?.amount).toBe(subtotal + tax + 500);
  expect(cart).not.toHaveProperty('orderabilityConflicts');

  expect((await order(subtotal)).status).toBe(400);
  const placed = await order(cart.total?.amount);
  expect(placed.body).toMatchObject({
    orderStatus: 'SUBMITTED',
    promisedTime: expect.stringMatching(/^2026-03-04T18:15/),
  });
  const status = () => call('GET', `/bvdapi/v2/orders/${placed.body.orderID}/status`);
  expect((await status()).body).toMatchObject({
    order_total: cart.total?.amount,
    order_item_quantity: [1, 2, 1],
    delivery_address: {},
    steps: { received: { status: 'STEP_IN_PROGRESS' }, in_oven: { status: 'STEP_PENDING' } },
  });
  services.setClock('2026-03-04T12:10:00-06:00');
  expect((await status()).body.steps).toMatchObject({
    received: { status: 'STEP_COMPLETE' },
    in_oven: { status: 'STEP_IN_PROGRESS' },
  });
  services.setClock('2026-03-04T12:45:00-06:00');
  expect((await status()).body.steps.out_for_delivery.status).toBe('STEP_COMPLETE');
  expect(await changeCart(call, 'GET', '')).not.toHaveProperty('lineItems');
});

test('changing the cart takes only milliseconds, even on a busy machine', async () => {
  await addProduct(tollanPizza);
  const times: number[] = [];
  for (let round = 0; round < 20; round++) {
    const start = performance.now();
    await addDeal(carryoutDouble);
    times.push(performance.now() - start);
  }
  expect(times.sort((one, other) => one - other)[10]).toBeLessThan(40);
});

test('lines are changed and removed by their ids', async () => {
  const [pizza] = (await addProduct(tollanPizza)).lineItems ?? [];
  await addProduct(wings);
  const { productCode: _, ...configuration } = tollanPizza;
  const changed = await changeCart(call, 'PUT', '/items', {
    products: [{ ...configuration, selectedModifiers: [], lineItemId: pizza?.lineItemId, quantity: 3 }],
    raiseOnConflict: true,
  });
  expect(
    changed.lineItems?.map((line) => [line.lineItemId === pizza?.lineItemId, line.price?.amount]),
  ).toEqual([
    [true, 3 * 1779],
    [false, 949],
  ]);
  const left = await changeCart(call, 'DELETE', `/items?ids=${pizza?.lineItemId}`);
  expect(left.lineItems).toHaveLength(1);
});

test('changing the store, occasion or time keeps the lines, and reports those that are unavailable', async () => {
  await addProduct({
    ...tollanPizza,
    productCode: 'CLSS001P|PROD128SS',
    variantCode: 'variant_CLSS001_128SS_SIZE020P_BASE015P',
  });
  await addDeal(carryoutDouble);
  const deliveryAddress = { address1: '1 Main St', city: 'Plano', state: 'TX', postalCode: '75093' };
  const messages = async (wanted: object) =>
    (await changeCart(call, 'POST', '', wanted)).orderabilityConflicts?.map(({ message }) => message);

  const elsewhere = await messages({ storeNumber: '317022', occasion: 'DELIVERY', deliveryAddress });
  expect(elsewhere).toContainEqual(expect.stringContaining('does not exist on menu'));
  expect(elsewhere).toContain('Occasion is not available for line item');
  const here = { storeNumber: '311016', occasion: 'CARRYOUT' };
  expect(await messages({ ...here, requestedTime: '2026-03-06T04:00:00-06:00' })).toContain(
    'Store closed at promised time',
  );
  expect(await messages({ ...here, requestedTime: '2026-03-04T12:01:00-06:00' })).toContain(
    'RequestedTime is before minimum future order time',
  );
  expect(await messages(here)).toEqual(['Cart recipient is null']);
});

test.each([
  [
    'a product that the menu lacks',
    { products: [{ configuredProduct: { ...wings, variantCode: 'x' }, quantity: 1 }] },
  ],
  [
    'a deal with a step left out',
    { bundles: [{ configuredBundle: { ...carryoutDouble, configuredChoices: [] }, quantity: 1 }] },
  ],
  ['a body without a quantity', { products: [{ configuredProduct: wings }] }],
])('%s is refused with a message', async (_, body) => {
  const reply = await call('POST', '/ordering-gateway/carts/items', body);
  expect(reply).toEqual({
    status: 400,
    body: { error_code: expect.any(String), message: expect.stringMatching(/./) },
  });
});

test('promo codes can apply, wait for a requirement, or be unknown', async () => {
  await addProduct(tollanPizza);
  const applied = await changeCart(call, 'POST', '/promocode/halfpie');
  expect(applied.appliedPromotions).toMatchObject([{ code: 'HALFPIE' }]);
  expect(applied.belowLineItems?.subtotal?.amount).toBe(1012);
  expect(applied.belowLineItems?.originalSubtotal?.amount).toBe(2024);

  const waiting = await changeCart(call, 'POST', '/promocode/WINGIT');
  const warning = waiting.warnings?.[0];
  expect(warning).toMatchObject({
    code: 'WINGIT',
    reasons: [{ __typename: 'ItemPresenceRequirementNotMet' }],
  });
  const definition = await call('GET', `/ordering-gateway/promotions/${warning?.promotionId}`);
  expect(definition.body.requirements[0].items).toContainEqual({
    type: 'PromotedItemProduct',
    productCode: wings.productCode,
  });

  const unknown = await changeCart(call, 'POST', '/promocode/NOPE');
  expect(unknown.warnings?.[0]?.reasons?.[0]?.__typename).toBe('RedemptionCodeNotFound');
  expect(JSON.stringify(await changeCart(call, 'GET', ''))).not.toContain('NOPE');
  expect(await changeCart(call, 'DELETE', '/promocode/HALFPIE')).not.toHaveProperty('appliedPromotions');
});
