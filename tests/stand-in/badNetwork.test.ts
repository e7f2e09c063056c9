import {
  korvuApiAuth,
  orderApiCart,
  type CartDeliveryAddress,
  type CartItem,
  type CartItemInput,
  type makeStore,
} from 'client-core';
import { setTimeout as wait } from 'node:timers/promises';
import { shopAtNearestStore } from './shopAtNearestStore';
import { startServices, type Services } from './startServices';

/* Whatever happens to the replies on a bad network, the phone must end up with the service's cart. */

let services: Services;
let store: ReturnType<typeof makeStore>;
let storeNumber: string;

beforeAll(async () => {
  services = await startServices();
});
afterAll(() => services.close());

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  // Faults left by the previous test must end first, because the shopping below sends requests,
  // too.
  services.recover();
  ({ store, storeNumber } = await shopAtNearestStore(services));
  // Comes last, so that the setup's own requests don't count in the assertions.
  services.forgetRequests();
});

const wings: CartItemInput = {
  id: 'CLSS010WS|BASE515BO',
  type: 'WINGS',
  variantCode: 'variant_CLSS010_515BO_SIZE4608P_PROD137BM',
};
const pizza: CartItemInput = {
  id: 'CLSS001P|PROD129S',
  type: 'PIZZA',
  variantCode: 'variant_CLSS001_129S_SIZE050M_BASE020H',
};

const { addCartItem, createCustomerCart, deleteCartItem, getCart, updateCartItem, updateTip } =
  orderApiCart.endpoints;
const add = (item = pizza) => store.dispatch(addCartItem.initiate({ item }));
const remove = (cartItemId: string) => store.dispatch(deleteCartItem.initiate({ cartItemId }));
/**
 * `forceRefetch` makes sure that a request is sent even if the cart is already cached.
 */
const read = () => store.dispatch(getCart.initiate(undefined, { forceRefetch: true, subscribe: false }));
const setQuantity = ({ cartItemId, id, type, variantCode }: CartItem, quantity: number) =>
  store.dispatch(updateCartItem.initiate({ item: { cartItemId, id, quantity, type, variantCode } }));

const shown = () => store.getState().order.cart;
const shownLines = () => shown()?.items.map(({ id, quantity }) => [id, quantity]) ?? [];

/**
 * Lets a test act while an addition is under way: it returns once the services have seen the
 * request, not when they answer.
 */
async function firstArrival() {
  while (services.requests('POST /carts/items').length === 0) {
    await wait(5);
  }
}

// The last column is the number of additions that the services should see. If only the reply is
// lost, the pizza is already in the cart and a second press must not send it again. If the request
// itself is lost, it has to be sent twice.
test.each([
  ['lost', () => services.loseAnswer('POST /carts/items', 1), 1],
  ['lost with the connection', () => services.loseAnswer('*'), 1],
  ['lost with the request', () => services.dropConnection('*'), 2],
  [
    'lost, and looked for in vain',
    () => {
      services.loseAnswer('POST /carts/items', 1);
      services.fail('GET /carts', { status: 403 });
    },
    1,
  ],
])('a pizza whose reply was %s is bought once, even if it is added again', async (_how, disturb, sent) => {
  disturb();
  const first = await add();
  services.recover();
  // Pressing again is right only after an error. After a success, another press means another
  // pizza, as the last line of this test checks.
  if (first.error) expect((await add()).error).toBeUndefined();
  expect(shownLines()).toEqual([[pizza.id, 1]]);
  expect(services.requests('POST /carts/items')).toHaveLength(sent);

  expect((await add()).data?.items).toHaveLength(2);
});

test('a pizza that the service adds after its gateway gave up is bought once', async () => {
  services.actLate('POST /carts/items', 100, 1);
  expect((await add()).error).toMatchObject({ status: 504 });
  await read();
  // Outlasts the late addition, so that the next press meets a pizza that was not there when the
  // gateway gave up.
  await wait(200);
  expect((await add()).error).toBeUndefined();
  expect(shownLines()).toEqual([[pizza.id, 1]]);
  expect((await add()).data?.items).toHaveLength(2);
});

test.each([{ address2: 'Apt 5' }, { deliveryInstructions: 'Gate code 1234' }])(
  'an address with %j is confirmed only if it has reached the cart',
  async (change) => {
    const address = { address1: '7 Elm St', city: 'Plano', postalCode: '75024', state: 'TX' };
    const deliverTo = (deliveryAddress: CartDeliveryAddress) =>
      store.dispatch(
        createCustomerCart.initiate({ storeNumber, occasion: 'DELIVERY', deliveryAddress }, { track: false }),
      );
    await deliverTo(address).unwrap();
    // First the request is lost, so the cart keeps the old address, and the matching street must
    // not pass for success. Then only the reply is lost: the cart has the change, and the call may
    // succeed.
    services.dropConnection('POST /carts', 1);
    expect((await deliverTo({ ...address, ...change })).error).toBeDefined();
    services.loseAnswer('POST /carts', 1);
    expect((await deliverTo({ ...address, ...change })).data?.deliveryAddress).toMatchObject(change);
  },
);

test('an addition that the customer gives up on blocks nothing, and is not repeated', async () => {
  services.delayAnswer('POST /carts/items', 8000, 1);
  const givenUp = add();
  await firstArrival();
  givenUp.abort();
  const start = performance.now();
  expect((await add()).error).toBeUndefined();
  // Half of the 8000 ms delay. A press that waited for the abandoned reply would take longer.
  expect(performance.now() - start).toBeLessThan(4000);
  expect(shownLines()).toEqual([[pizza.id, 1]]);
});

test('removing a line that is already gone succeeds', async () => {
  const [line] = (await add().unwrap()).items;
  // The same line twice, so one of the two removals comes too late.
  const ids = [line?.cartItemId ?? '', line?.cartItemId ?? ''];
  const removals = await Promise.all(ids.map(remove));
  expect(removals.map(({ error }) => error)).toEqual([undefined, undefined]);
  expect(shownLines()).toEqual([]);
});

test('two quick presses both count, even if the replies arrive in the wrong order', async () => {
  services.delayAnswer('GET /carts', 200, 1);
  services.delayAnswer('POST /carts/items', 60, 1);
  const reading = read();
  await Promise.all([add(), add(wings)]);
  const both = [
    [pizza.id, 1],
    [wings.id, 1],
  ];
  expect(shownLines()).toEqual(both);
  // The slow reply to the read arrives after both additions and must not put an older cart in
  // their place.
  await reading;
  expect(shownLines()).toEqual(both);
});

test('requests from an earlier session change nothing in the next one', async () => {
  services.delayAnswer('POST /carts/items', 8000, 1);
  const presses = [add(), add(wings)];
  await firstArrival();
  await store.dispatch(korvuApiAuth.endpoints.korvuGuestSignIn.initiate('app'));
  expect((await Promise.all(presses)).map(({ data }) => data)).toEqual([undefined, undefined]);
  expect(shownLines()).toEqual([]);
  // The second press was still waiting for the first when the session changed, so it must never be
  // sent.
  expect(services.requests('POST /carts/items')).toHaveLength(1);
});

test.each(Array.from({ length: 12 }, (_, seed) => seed))(
  'random walk %i ends with one cart',
  async (seed) => {
    // Every choice of the walk draws from this sequence, so a failing seed can be run again with
    // the same choices.
    const random = randomNumbers(seed);
    const oneOf = <Item>(items: Item[]): Item => items[Math.floor(random() * items.length)] as Item;
    const route = () => oneOf(['*', 'POST /carts/items', 'GET /carts', '* /carts/items']);
    const disturb = () =>
      oneOf([
        () => undefined,
        () => services.loseAnswer(route(), 1),
        // Lasts until the next press.
        () => services.loseAnswer('*'),
        () => services.dropConnection('*'),
        () => services.dropConnection(route(), 1),
        () => services.delayAnswer(route(), 40, 1),
        () => services.slowDown(route(), 20, 1),
        () => services.fail(route(), {}, 1),
      ])();

    /** Retries until it works, as the app tells the customer to. */
    const insist = async (press: () => PromiseLike<{ error?: unknown }>) => {
      services.recover();
      disturb();
      for (let attempt = 1; (await press()).error; attempt += 1) {
        // Reached when the tenth press has failed, too.
        if (attempt === 10) throw new Error('It never works.');
        services.recover();
        if (random() < 0.5) disturb();
      }
    };

    // The last confirmed quantity by line. `additions` counts the lines that should remain, so a
    // removal subtracts one and a new quantity leaves it alone.
    const wanted = new Map<string, number>();
    let additions = 0;
    for (let step = 0; step < 12; step += 1) {
      // In an empty cart the index is 0 and the result undefined, so the step adds a pizza.
      const line = oneOf(shown()?.items ?? []) as CartItem | undefined;
      // Not awaited until the end of the step, so that its reply competes with those of the
      // presses.
      const isReading = random() < 0.3 && read();
      const choice = random();
      if (!line || choice < 0.4) {
        await insist(() => add());
        additions += 1;
      } else if (choice < 0.6) {
        services.recover();
        services.delayAnswer('POST /carts/items', 30, 1);
        await Promise.all([add(), add(wings)]);
        additions += 2;
      } else if (choice < 0.8) {
        const quantity = line.quantity + 1;
        await insist(() => setQuantity(line, quantity));
        wanted.set(line.cartItemId, quantity);
      } else if (choice < 0.9) {
        await insist(() => store.dispatch(updateTip.initiate(step * 100)));
      } else {
        await insist(() => remove(line.cartItemId));
        wanted.delete(line.cartItemId);
        additions -= 1;
      }
      await isReading;
    }

    // Taken before the final read, which could otherwise correct the very cart that is being
    // checked.
    const onPhone = shown();
    services.recover();
    const { lineItems, total } = await read().unwrap();
    expect(onPhone).toMatchObject({ lineItems, total });
    expect(onPhone?.items).toHaveLength(additions);
    for (const [id, quantity] of wanted) {
      expect(onPhone?.items.find(({ cartItemId }) => cartItemId === id)?.quantity).toBe(quantity);
    }
  },
);

/** Returns the same numbers between 0 and 1 for the same seed. */
function randomNumbers(seed: number) {
  // Starts at 1 or more, because a state of 0 would stay 0. Seed 0 gives 48271 / 2147483647 first,
  // about 0.00002. The products stay far below 2^53, so they are exact.
  let state = seed + 1;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}
