/*
 * Plays a customer's way through the client core, from the builders through the cart to a placed
 * order, and checks the exact prices on that way. The tests load a builder, dispatch choices to
 * it, let the services price it and add the result to the cart. They then edit the line, once with
 * the core's history and once without it, as after a restart. The helpers at the end share `store`
 * and `storeNumber`, which are set before each test, and throw as soon as something expected is
 * missing.
 */
import {
  DealBuilderActions,
  OrderActions,
  PizzaBuilderActions,
  WingBuilderActions,
  addDealToCart,
  addPizzaToCart,
  addWingsToCart,
  editDeal,
  editPizza,
  editWings,
  makeStore,
  menuApiDealBuilder,
  menuApiHub,
  menuApiPizzaBuilder,
  menuApiWingBuilder,
  orderApiCart,
  orderApiOrder,
  paymentApiTokenization,
  priceDeal,
  pricePizza,
  priceWings,
  transformCartItemToCartItemInput,
  updateDeal,
  updatePizza,
  updateWings,
  type Cart,
  type CartItem,
  type MenuModifier,
  type MenuProduct,
} from 'client-core';
import { shopAtNearestStore } from './shopAtNearestStore';
import { startServices, type Services } from './startServices';

/* From the choice of a store to the status of the order, using only the core. */

let services: Services;
let store: ReturnType<typeof makeStore>;
let storeNumber: string;

beforeAll(async () => {
  services = await startServices();
});
afterAll(() => services.close());

beforeEach(async () => {
  // The tests take `lines()[0]` for their own line, so each must start with an empty cart.
  ({ store, storeNumber } = await shopAtNearestStore(services));
});

test('a guest orders pizzas with half toppings, after changing their quantity and crust', async () => {
  const hubRequest = { storeNumber, occasion: 'CARRYOUT' };
  const hub = await store.dispatch(menuApiHub.endpoints.getMenuHub.initiate(hubRequest, once)).unwrap();
  const pizzas = hub.categories.find(({ id }) => id === 'pizza')?.products ?? [];
  const plain = theOne(pizzas.find(({ name }) => name === 'Create Your Own'));
  const { getPizzaBuilder } = menuApiPizzaBuilder.endpoints;
  const pizzaBuilder = await store
    .dispatch(getPizzaBuilder.initiate({ itemId: plain.id, storeNumber }, once))
    .unwrap();
  store.dispatch(PizzaBuilderActions.setPizza({ pizzaBuilder }));

  addTopping('Pepperoni', { placement: 'LEFT', portion: 'REGULAR', weightCode: 'LEFT_REGULAR' });
  addTopping('Mushrooms', { placement: 'RIGHT', portion: 'EXTRA', weightCode: 'RIGHT_EXTRA' });
  addTopping('Hickory Bacon', { placement: 'WHOLE', portion: 'REGULAR', weightCode: 'WHOLE_REGULAR' });
  // The plain pizza, then the toppings in the order above: 100 for a regular half, 200 for an
  // extra half and 200 for a regular whole, 1899 together.
  const large = 1399 + 100 + 200 + 200;
  expect(await store.dispatch(pricePizza()).unwrap()).toBe(large);

  await store.dispatch(addPizzaToCart()).unwrap();
  expect(lines()).toMatchObject([{ price: large, quantity: 1, type: 'PIZZA' }]);
  // Remembered to prove that a new quantity doesn't lose or change the half toppings.
  const toppings = lines()[0]?.modifiers?.find(({ id }) => id === 'slot_pizza_toppings');

  await changeQuantity(theOne(lines()[0]), 3);
  // The price of a line covers its whole quantity: 3 * 1899 = 5697.
  expect(lines()).toMatchObject([{ price: 3 * large, quantity: 3 }]);
  expect(lines()[0]?.modifiers).toContainEqual(toppings);

  const line = theOne(lines()[0]);
  // The pizza is still in the history here, so this result is the standard for the one rebuilt
  // without it.
  const kept = await store.dispatch(editPizza(line)).unwrap();
  expect(kept).toMatchObject({ price: 3 * large, quantity: 3 });
  // After a restart, the pizza must be restored from the cart and the menu.
  store.dispatch(OrderActions.removePizzaFromPizzaHistory(line.cartItemId));
  const rebuilt = await store.dispatch(editPizza(line)).unwrap();
  const choices = ({ selectedCrust, selectedSauce, selectedSize, selectedToppings }: typeof kept) => [
    selectedSize?.id,
    selectedCrust?.id,
    selectedSauce?.id,
    ...selectedToppings.map(({ id, weightCode }) => [id, weightCode]),
  ];
  // Compares the customer's choices alone, by their codes, because the two builders may differ in
  // other details.
  expect(choices(rebuilt)).toEqual(choices(kept));

  const stuffed = rebuilt.selectedSize?.modifiers?.find(({ id }) => id.endsWith('BASE431S'));
  store.dispatch(PizzaBuilderActions.setCrust(theOne(stuffed)));
  // The other crust replaces the 1399 of the plain pizza with 1789 while the toppings cost the
  // same: 3 * (1899 + 390) = 6867.
  const changed = 3 * (large + 1789 - 1399);
  expect(await store.dispatch(pricePizza()).unwrap()).toBe(changed);
  const update = await store.dispatch(updatePizza(line.cartItemId)).unwrap();
  // `unwrap` doesn't throw for a cart request that failed inside the thunk; its error is part of
  // the result and needs its own check.
  expect(update.error).toBeUndefined();
  // The same cartItemId shows that the line was changed in place, not removed and added again.
  expect(lines()).toMatchObject([{ cartItemId: line.cartItemId, price: changed, quantity: 3 }]);

  await order(['Create Your Own'], [3]);
});

test("a pizza that has moved to another store is edited with that store's menu", async () => {
  const itemId = 'CLSS001P|PROD129S';
  const { getPizzaBuilder } = menuApiPizzaBuilder.endpoints;
  const offerAt = (place: string) =>
    store.dispatch(getPizzaBuilder.initiate({ itemId, storeNumber: place }, once)).unwrap();
  store.dispatch(PizzaBuilderActions.setPizza({ pizzaBuilder: await offerAt(storeNumber) }));
  await store.dispatch(addPizzaToCart()).unwrap();

  const there = { storeNumber: '317022', occasion: 'CARRYOUT' } as const;
  // Moves the cart with its pizza to the other store, while `storeNumber` still names the first
  // one.
  await store.dispatch(orderApiCart.endpoints.createCustomerCart.initiate(there)).unwrap();
  const { builder } = await store.dispatch(editPizza(theOne(lines()[0]))).unwrap();
  // The builder from the time of the addition has the first store's toppings, so the edit must not
  // simply reuse it.
  expect(builder.toppings).toEqual((await offerAt('317022')).toppings);
});

test('a guest orders a deal of two pizzas, cheese sticks and wings, and changes its wings', async () => {
  const { getDealBuilder } = menuApiDealBuilder.endpoints;
  const request = { itemId: 'BIGTABLORA', storeNumber };
  const deal = await store.dispatch(getDealBuilder.initiate(request, once)).unwrap();
  store.dispatch(DealBuilderActions.setDeal(deal));
  // Steps count from 0. The empty default name is part of any name, so it picks the first recipe.
  const recipe = (step: number, name = '') =>
    theOne(deal.steps[step]?.recipes.find((candidate) => candidate.name.includes(name)));

  await buildPizza(0, recipe(0, 'Create Your Own'), ['Pepperoni', 'Mushrooms']);
  // A step that leaves nothing to choose is filled with its recipe as it is.
  store.dispatch(DealBuilderActions.setDealStep({ step: 1, selection: recipe(1, 'Create Your Own') }));
  store.dispatch(DealBuilderActions.setDealStep({ step: 2, selection: recipe(2) }));

  const warn = jest.spyOn(console, 'warn').mockImplementation();
  // Step 3 is still empty, so the deal must be refused. The action is examined without `unwrap`,
  // which would throw.
  expect((await store.dispatch(addDealToCart())).type).toBe('dealBuilder/addDealToCart/rejected');
  expect(lines()).toEqual([]);
  // Restored at once, so that later warnings are visible again.
  warn.mockRestore();

  await buildWings(3, recipe(3), 'Buffalo');
  await store.dispatch(priceDeal()).unwrap();
  await store.dispatch(addDealToCart()).unwrap();
  // The price of the deal plus 169 for the topping that goes beyond it: 2868, or 5736 for two.
  const withOneToppingMore = 2699 + 169;
  expect(lines()).toMatchObject([{ name: deal.name, price: withOneToppingMore, quantity: 1 }]);
  const steps = lines()[0]?.modifiers;

  await changeQuantity(theOne(lines()[0]), 2);
  expect(lines()).toMatchObject([{ price: 2 * withOneToppingMore, quantity: 2 }]);
  expect(lines()[0]?.modifiers).toEqual(steps);

  const { cartItemId } = theOne(lines()[0]);
  await store.dispatch(editDeal({ cartItemId })).unwrap();
  await buildWings(3, recipe(3), 'Barbecue');
  const update = await store.dispatch(updateDeal(cartItemId)).unwrap();
  expect(update.error).toBeUndefined();
  expect(lines()).toMatchObject([{ cartItemId, price: 2 * withOneToppingMore, quantity: 2 }]);
  // The first three steps must survive the edit unchanged; only the wings in the fourth may
  // differ.
  expect(lines()[0]?.modifiers?.slice(0, 3)).toEqual(steps?.slice(0, 3));
  expect(lines()[0]?.modifiers?.[3]).not.toEqual(steps?.[3]);

  // After a restart, the choices must be restored from the cart and the menu.
  const read = () => [
    cart().total,
    lines()[0]?.modifiers?.map(({ modifiers: [product] }) => product?.description),
  ];
  // Taken while the history is complete. The total and the products' descriptions must be the same
  // after the deal has been restored and saved without a change.
  const filled = read();
  // Without this, `editDeal` could take the choices from the history, and the test would not show
  // that the cart is enough.
  store.dispatch(OrderActions.removeDealFromDealHistory(cartItemId));
  await store.dispatch(editDeal({ cartItemId })).unwrap();
  expect((await store.dispatch(updateDeal(cartItemId)).unwrap()).error).toBeUndefined();
  expect(read()).toEqual(filled);

  await order([deal.name], [2]);
});

test('after a restart, wings from the lineup are restored with their size, sauce and unit price', async () => {
  const { getMenuHub } = menuApiHub.endpoints;
  const hub = await store.dispatch(getMenuHub.initiate({ storeNumber, occasion: 'CARRYOUT' }, once)).unwrap();
  const lineup = theOne(hub.categories.find(({ id }) => id === 'lineup'));
  // The step number has no meaning here; `buildWings` fills a step of a deal as well, but these
  // wings are added on their own.
  await buildWings(0, theOne(lineup.products.find(({ name }) => name === 'Boneless Wings')), 'Buffalo');
  store.dispatch(WingBuilderActions.incrementQuantity());
  await store.dispatch(addWingsToCart()).unwrap();
  const line = theOne(lines()[0]);
  store.dispatch(OrderActions.removeWingFromWingHistory(line.cartItemId));

  const reopened = await store.dispatch(editWings(line)).unwrap();
  // The line holds the price of two portions, whereas the builder must show the price of one,
  // hence the division by 2.
  expect(reopened).toMatchObject({
    price: line.price / 2,
    quantity: 2,
    selectedSauce: { name: expect.stringContaining('Buffalo'), variantCode: line.variantCode },
    selectedSize: { name: expect.any(String) },
  });
  expect((await store.dispatch(updateWings(line.cartItemId)).unwrap()).error).toBeUndefined();
  // Saving without a change must leave the price and variant as they were. A unit price mistaken
  // for the line's price would show here.
  expect(lines()).toMatchObject([{ price: line.price, variantCode: line.variantCode }]);
});

/** Don't subscribe to what is only read once. */
const once = { subscribe: false };

/**
 * Read from the state on each call, so the result is current after every awaited request. Throws
 * if no cart has been created yet.
 */
const cart = (): Cart => theOne(store.getState().order.cart);
const lines = (): CartItem[] => cart().items;

/**
 * Removes `undefined` from the type and stops the test where the value is missing, not at some
 * later assertion.
 */
function theOne<Item>(item: Item | undefined): Item {
  if (item === undefined) throw new Error('It is missing.');
  return item;
}

/**
 * Searches the toppings of the pizza that is in the builder now, so `setPizza` must come first.
 * The name has to match exactly, and `how` overrides the placement and portion that the menu
 * offers.
 */
function addTopping(name: string, how: Pick<MenuModifier, 'placement' | 'portion' | 'weightCode'>) {
  const offered = store.getState().pizzaBuilder.toppings.flatMap((group) => group.modifiers ?? []);
  const topping = theOne(offered.find((choice) => choice.name === name));
  store.dispatch(PizzaBuilderActions.addTopping({ ...topping, ...how }));
}

/**
 * Loads the pizza as the deal's recipe, because toppings and prices in a deal differ from those of
 * a single pizza. The builder holds one pizza at a time, so its content must be handed to the deal
 * before another is loaded.
 */
async function buildPizza(step: number, dealRecipe: MenuProduct, toppings: string[]) {
  const { getPizzaBuilder } = menuApiPizzaBuilder.endpoints;
  const request = { itemId: dealRecipe.id, storeNumber, dealRecipe };
  const pizzaBuilder = await store.dispatch(getPizzaBuilder.initiate(request, once)).unwrap();
  store.dispatch(PizzaBuilderActions.setPizza({ pizzaBuilder }));
  for (const name of toppings) {
    addTopping(name, { placement: 'WHOLE', portion: 'REGULAR', weightCode: 'WHOLE_REGULAR' });
  }
  await store.dispatch(pricePizza()).unwrap();
  // Read after the pricing, so that the step receives the state that the pricing has left behind.
  const selection = store.getState().pizzaBuilder;
  store.dispatch(DealBuilderActions.setDealStep({ step, selection }));
}

async function buildWings(step: number, dealRecipe: MenuProduct, sauceName: string) {
  const { getWingBuilder } = menuApiWingBuilder.endpoints;
  const wingBuilder = await store
    .dispatch(getWingBuilder.initiate({ storeNumber, dealRecipe }, once))
    .unwrap();
  store.dispatch(WingBuilderActions.setWingBuilder({ wingBuilder }));
  // The sauces belong to the selected size, so the wing builder must be set before. Without a size
  // the list is empty, and `theOne` throws.
  const sauces = store.getState().wingBuilder.selectedSize?.modifiers ?? [];
  store.dispatch(WingBuilderActions.setSauce(theOne(sauces.find(({ name }) => name.includes(sauceName)))));
  await store.dispatch(priceWings()).unwrap();
  const selection = store.getState().wingBuilder;
  store.dispatch(DealBuilderActions.setDealStep({ step, selection }));
}

/** Does the same as the quantity buttons in the cart. */
async function changeQuantity(line: CartItem, quantity: number) {
  const { cartItemId, variantCode } = line;
  // Sends the whole item, not just the quantity, so that its modifiers are kept. The cartItemId
  // makes it a change of this line, and the new quantity comes after the spread to replace the old
  // one.
  const item = { ...theOne(transformCartItemToCartItemInput([line])[0]), cartItemId, quantity, variantCode };
  await store.dispatch(orderApiCart.endpoints.updateCartItem.initiate({ item })).unwrap();
}

/**
 * Pays for the current cart in cash and checks the order's status. `names` and `quantities`
 * describe the same lines in the same order.
 */
async function order(names: string[], quantities: number[]) {
  const recipient = {
    email: 'a@example.com',
    firstName: 'Ann',
    lastName: 'Lee',
    phoneNumber: '+19725550100',
  };
  await store.dispatch(orderApiCart.endpoints.updateCartRecipient.initiate(recipient)).unwrap();
  // Read after the recipient's update, so that the payment matches the latest cart.
  const { cartId = '', total } = cart();
  const payload = {
    cartId,
    storeNumber,
    formsOfPayment: [{ type: 'cash', amount: total }],
    emailOptin: false,
    contactless: false,
  };
  const { placeCustomerOrder } = paymentApiTokenization.endpoints;
  const placed = await store.dispatch(placeCustomerOrder.initiate(payload)).unwrap();
  // Passes no order number: the core has to remember which order was just placed.
  const status = await store.dispatch(orderApiOrder.endpoints.orderStatus.initiate(undefined, once)).unwrap();
  expect(status).toMatchObject({
    orderNumber: placed.orderNumber,
    orderItemDescription: names,
    orderItemQuantity: quantities,
    orderTotal: total,
    customerFirstName: 'Ann',
  });
}
