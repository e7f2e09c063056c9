import { computeBuilderQuantity } from './builderLine';
import { CoreConfigActions } from './coreConfigSlice';
import { makeStore } from './makeStore';
import { OrderActions } from './orderSlice';
import { PizzaBuilderActions } from './pizzaBuilderSlice';
import { addPizzaToCart, editPizza, pricePizza, updatePizza } from './pizzaBuilderThunks';
import { aChoice, aMenu, usd } from '../menu/smallMenu';
import type { CartItem } from '../model/cart';
import { EmptyPizzaBuilder, type Portion } from '../model/domainEnums';
import type { MenuRule, PizzaBuilder } from '../model/menu';
import { loopbackServices, type ServiceReply } from '../network/loopbackServices';
import { menuApiPizzaBuilder } from '../ordering/menuApiPizzaBuilder';
import { aCartLine, aCartReply, aPizzaState } from '../ordering/smallCart';

const services = loopbackServices();
let store: ReturnType<typeof makeStore>;
let replies: Record<string, ServiceReply>;

beforeEach(() => {
  replies = { 'GET /content-gateway/stores/311016/menu': { body: aMenu() } };
  services.answerWith(
    ({ method, path }) => replies[`${method} ${path}`] ?? { status: 404, body: { code: 404 } },
  );
  store = makeStore();
  store.dispatch(CoreConfigActions.setIsKorvuEcomm(true));
  const place = { address1: '1 Main St', city: 'Plano', postalCode: '75024', state: 'TX', timezone: '' };
  store.dispatch(OrderActions.setStore({ ...place, storeId: '311016', storeNumber: '311016' }));
});

const pizza = () => store.getState().pizzaBuilder;
const order = () => store.getState().order;
const {
  addTopping,
  decrementQuantity,
  incrementQuantity,
  setCrust,
  setPizza,
  setSize,
  setSpecialInstructions,
} = PizzaBuilderActions;

const thin = aChoice('thin', { maxAllowed: 7, selected: true, variantCode: 'L-thin' });
const thick = aChoice('thick', { maxAllowed: 5, variantCode: 'L-thick' });
const large = aChoice('large', {
  modifiers: [thin, thick],
  optionTypeCode: 'option_pizza_size',
  price: 1000,
  selected: true,
  type: 'SIZE',
});
const small = aChoice('small', { modifiers: [aChoice('crisp')], type: 'SIZE' });
const ham = aChoice('ham', { excludedVariants: { A: ['L-thick'], B: ['L-thick'] }, weights: ['A', 'B'] });
const corn = aChoice('corn', { selected: true, weights: ['A'] });
const aBuilder = (fields: Partial<PizzaBuilder> = {}): PizzaBuilder => ({
  ...EmptyPizzaBuilder,
  id: 'pizza',
  price: 1000,
  sizesAndCrusts: [small, large],
  toppings: [aChoice('meats', { modifiers: [ham] }), aChoice('veggies', { modifiers: [corn] })],
  ...fields,
});
const include = (type: string, id: string): MenuRule => ({ action: 'INCLUDE', actionItem: { id, type } });
const idsOf = (choices: { id: string }[]) => choices.map(({ id }) => id);
const toppingsOffered = () => pizza().toppings.flatMap(({ modifiers = [] }) => idsOf(modifiers));

it("loads a pizza with the menu's preselected choices, and always selects a lone size and crust", () => {
  store.dispatch(setSpecialInstructions('well done'));
  store.dispatch(incrementQuantity());
  store.dispatch(setPizza({ pizzaBuilder: aBuilder() }));
  expect(pizza()).toMatchObject({
    maxToppingsAllowed: 7,
    price: 1000,
    quantity: 1,
    selectedCrust: { id: 'thin' },
    selectedSize: { id: 'large' },
    selectedToppings: [{ id: 'corn' }],
    specialInstructions: 'well done',
  });

  store.dispatch(setPizza({ pizzaBuilder: aBuilder({ type: 'PRODUCT', price: 1 }) }));
  expect(pizza().price).toBe(1000);

  const includeRules = [include('SIZE', 'small'), include('MODIFIER', 'crisp')];
  store.dispatch(setPizza({ includeRules, pizzaBuilder: aBuilder() }));
  expect(pizza()).toMatchObject({ selectedCrust: { id: 'crisp' }, selectedSize: { id: 'small' } });
  expect(idsOf(pizza().sizesAndCrusts)).toEqual(['small']);
  expect(pizza().builder.rules.INCLUDE).toEqual(includeRules);
});

it('offers only toppings that the chosen size and crust allow', () => {
  const restricted = { crustId: 'thin', sizeId: 'large', actionItem: { id: 'corn', type: 'MODIFIER' } };
  const rules = { ...EmptyPizzaBuilder.rules, RESTRICT: [{ action: 'RESTRICT', ...restricted } as const] };
  store.dispatch(setPizza({ pizzaBuilder: aBuilder({ rules }) }));
  expect(toppingsOffered()).toEqual(['ham', 'corn']);
  store.dispatch(setSize(large));
  expect(toppingsOffered()).toEqual(['ham']);
  store.dispatch(setCrust(thick));
  expect(toppingsOffered()).toEqual(['corn']);
  expect(pizza().maxToppingsAllowed).toBe(5);
});

it.each([
  ['a sold-out crust', { ...large, modifiers: [{ ...thin, outOfStock: true }, thick] }, 'large'],
  ['a lone crust that is sold out', { ...large, modifiers: [{ ...thick, outOfStock: true }] }, 'large'],
  ['a sold-out size', { ...large, outOfStock: true }, undefined],
])('leaves the crust open instead of selecting %s', (_, offered, size) => {
  const medium = { ...small, modifiers: [{ ...thin, variantCode: 'M-thin' }] };
  store.dispatch(setPizza({ pizzaBuilder: aBuilder({ sizesAndCrusts: [medium, offered] }) }));
  expect(pizza().selectedSize?.id).toBe(size);
  expect(pizza().selectedCrust).toBeNull();
});

it('keeps only the choices that a new crust allows', () => {
  const amount = (id: string, portion: Portion, excludedVariants = {}) =>
    aChoice(id, { excludedVariants, portion, weights: ['w'] });
  const notOnThick = { w: ['L-thick'] };
  const extraCheese = amount('cheese', 'EXTRA', notOnThick);
  const lightSauce = amount('red', 'LIGHT');
  store.dispatch(
    setPizza({
      pizzaBuilder: aBuilder({
        cheeses: [aChoice('cheeses', { modifiers: [amount('cheese', 'REGULAR'), extraCheese] })],
        sauces: [aChoice('sauces', { modifiers: [amount('red', 'REGULAR'), lightSauce] })],
      }),
    }),
  );
  store.dispatch(PizzaBuilderActions.setCheese(extraCheese));
  store.dispatch(PizzaBuilderActions.setSauce(lightSauce));
  store.dispatch(addTopping(ham));
  store.dispatch(setCrust(thick));
  expect(pizza()).toMatchObject({
    selectedCheese: { id: 'cheese', portion: 'REGULAR' },
    selectedSauce: { id: 'red', portion: 'LIGHT' },
    selectedToppings: [{ id: 'corn' }],
  });
});

it('allows ten toppings, and replaces a topping that is added again', () => {
  for (let i = 0; i < 11; i += 1) store.dispatch(addTopping(aChoice(`${i}`)));
  store.dispatch(addTopping(aChoice('3', { placement: 'LEFT' })));
  expect(idsOf(pizza().selectedToppings)).toEqual(['0', '1', '2', '3', '4', '5', '6', '7', '8', '9']);
  expect(pizza().selectedToppings[3]?.placement).toBe('LEFT');
});

it('computes the price on the phone, times the quantity, and keeps the last price when that fails', async () => {
  store.dispatch(setPizza({ pizzaBuilder: aBuilder() }));
  store.dispatch(decrementQuantity());
  store.dispatch(incrementQuantity());
  await store.dispatch(pricePizza());
  expect(pizza()).toMatchObject({ isPriceLoading: false, price: 2000 });
  // Rounds half a cent for each pizza, as the cart does.
  store.dispatch(setSize(aChoice('half', { optionTypeCode: 'option_pizza_size', price: 999.5 })));
  expect(await store.dispatch(pricePizza()).unwrap()).toBe(2000);
  store.dispatch(setSize(null));
  const { payload } = await store.dispatch(pricePizza());
  expect(payload).toBe('size modifier was not provided');
  expect(pizza()).toMatchObject({ isPriceLoading: false, price: 2000 });
  expect(services.requests).toEqual([]);
});

const inCart = (cartItemId: string, quantity = 1): CartItem => ({
  cartItemId,
  id: 'pizza',
  isLineup: false,
  name: 'Pizza',
  price: 1000 * quantity,
  quantity,
  type: 'PIZZA',
});

it.each([
  ['a line of its own', [], [inCart('a')], { cartItemId: 'a', quantity: 1 }],
  [
    'the line that grew',
    [inCart('a'), inCart('b')],
    [inCart('a', 2), inCart('b')],
    { cartItemId: 'a', quantity: 2 },
  ],
  [
    'the last of two',
    [inCart('a'), inCart('b')],
    [inCart('a', 2), inCart('b', 3)],
    { cartItemId: 'b', quantity: 3 },
  ],
  ['none', [inCart('a')], [inCart('a')], { cartItemId: '', quantity: 1 }],
])('finds the line that an addition changed: %s', (_, before, after, expected) => {
  expect(computeBuilderQuantity(before, after)).toEqual(expected);
});

it('remembers how the pizza of a line was built, but takes quantity and price from the cart', async () => {
  const lineItems = [aCartLine('old'), aCartLine('new', { price: usd(1000) })];
  store.dispatch(setPizza({ pizzaBuilder: aBuilder() }));
  replies['POST /ordering-gateway/carts/items'] = { status: 400, body: { code: 'no', message: 'no' } };
  const refused = await store.dispatch(addPizzaToCart());
  expect(refused.payload).toEqual({ data: { errorCode: 'no', message: 'no' }, status: 400 });
  expect(pizza()).toMatchObject({ isCartLoading: false, selectedSize: { id: 'large' } });
  expect(order().pizzaHistory).toEqual({});

  store.dispatch(
    OrderActions.setCart({ fees: [], items: [inCart('old')], subtotal: 0, tax: [], total: 0, type: 'KORVU' }),
  );
  replies['POST /ordering-gateway/carts/items'] = { body: aCartReply({ lineItems }) };
  const added = await store.dispatch(addPizzaToCart()).unwrap();
  expect(added.data).toEqual(order().cart);
  expect(pizza().selectedSize).toBeNull();
  expect(Object.keys(order().pizzaHistory)).toEqual(['new']);

  const sent = services.requests.length;
  await store.dispatch(editPizza(inCart('new', 3)));
  expect(pizza()).toMatchObject({
    isCartLoading: false,
    price: 3000,
    quantity: 3,
    selectedSize: { id: 'large' },
  });
  expect(services.requests).toHaveLength(sent);
});

it('adds two pizzas at once, each as its own line, without disturbing the next one being built', async () => {
  const cartOf = (...ids: string[]) => ({ body: aCartReply({ lineItems: ids.map((id) => aCartLine(id)) }) });
  const answers = [cartOf('a'), cartOf('a', 'b')];
  services.answerWith(({ method }) =>
    method === 'POST' ? { ...answers.shift(), delay: 20 } : { body: aMenu() },
  );
  const build = (id: string) => store.dispatch(setPizza({ pizzaBuilder: aBuilder({ id }) }));
  build('first');
  const additions = [store.dispatch(addPizzaToCart())];
  build('second');
  additions.push(store.dispatch(addPizzaToCart()));
  await additions[0];
  expect(pizza()).toMatchObject({ builder: { id: 'second' }, isCartLoading: true });
  build('third');
  await additions[1];
  expect(pizza()).toMatchObject({ builder: { id: 'third' }, isCartLoading: false });
  expect(order().pizzaHistory).toMatchObject({
    a: { builder: { id: 'first' } },
    b: { builder: { id: 'second' } },
  });
});

it('finds the line that grew while another pizza was being added', async () => {
  const [a, b] = [aCartLine('a'), aCartLine('b')];
  const carts = [[a], [a, b], [{ ...a, quantity: 2 }, b]];
  services.answerWith(({ method }) => ({
    body: method === 'POST' ? aCartReply({ lineItems: carts.shift() ?? [] }) : aMenu(),
  }));
  const add = (id: string) => {
    store.dispatch(setPizza({ pizzaBuilder: aBuilder({ id }) }));
    return store.dispatch(addPizzaToCart());
  };
  await add('first');
  await Promise.all([add('second'), add('first')]);
  expect(order().pizzaHistory).toMatchObject({
    a: { builder: { id: 'first' } },
    b: { builder: { id: 'second' } },
  });
});

it('fulfills a refused update with the error', async () => {
  store.dispatch(PizzaBuilderActions.editDealPizza({ cartItemId: 'a', state: aPizzaState({ quantity: 2 }) }));
  const { payload, type } = await store.dispatch(updatePizza('a'));
  expect(type).toBe('pizzaBuilder/updatePizza/fulfilled');
  expect(payload).toMatchObject({ error: { status: 404 } });
  expect(order().pizzaHistory.a).toMatchObject({ isCartLoading: false, quantity: 2 });
  expect(pizza().cartItemId).toBeUndefined();
});

it('cannot edit a line whose pizza the menu no longer has', async () => {
  store.dispatch(
    OrderActions.setCart({
      fees: [],
      items: [],
      storeNumber: '311016',
      subtotal: 0,
      tax: [],
      total: 0,
      type: 'KORVU',
    }),
  );
  const { payload } = await store.dispatch(editPizza(inCart('a')));
  expect(payload).toBe('could not find pizza with id: pizza');
  expect(pizza().isCartLoading).toBe(false);
});

it('loads and prices pizzas of the legacy service there', async () => {
  store.dispatch(CoreConfigActions.setIsKorvuEcomm(false));
  const modifiers = [{ name: 'Sizes', modifiers: [{ id: 'L', modifiers: [{ id: 'thin' }] }] }];
  const item = { id: 'stores/1/items/p', modifiers, name: 'Pizza', type: 'PIZZA' };
  replies['POST /consolidated-gql/query'] = { body: { data: { menu: { pizza: { item } } } } };
  const request = { itemId: 'p', storeNumber: '1' };
  const { getPizzaBuilder } = menuApiPizzaBuilder.endpoints;
  const pizzaBuilder = await store.dispatch(getPizzaBuilder.initiate(request)).unwrap();
  store.dispatch(setPizza({ pizzaBuilder }));
  expect(pizza()).toMatchObject({ selectedCrust: { id: 'thin' }, selectedSize: { id: 'L' } });

  store.dispatch(OrderActions.setCartId('c1'));
  replies['POST /bvdapi/v2/carts/c1/price'] = { body: { price: 1234 } };
  expect(await store.dispatch(pricePizza()).unwrap()).toBe(1234);
  store.dispatch(setCrust(null));
  const sent = services.requests.length;
  expect(await store.dispatch(pricePizza()).unwrap()).toBe(1234);
  expect(services.requests).toHaveLength(sent);
});
