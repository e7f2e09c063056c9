import { transformKorvuCartToCart } from './korvuCart';
import { aBundle, aMenu, aModifier, aProduct, aVariant, privately, usd } from '../../menu/smallMenu';
import { aCartLine, aCartReply, aChosenProduct, aChosenSlot } from '../smallCart';

const lineupPizza = 'CLSS001P|PROD010B_CYO1T';
const dip = 'CLSS070A|PROD339XS';
const menu = aMenu({
  products: [
    aProduct('pizza', [], [aVariant('pizza-large', 1299)], { name: 'Tollan Pizza' }),
    aProduct(lineupPizza, [], [aVariant('lineup', 699, {}, privately('dealZestors', 'Y'))]),
    aProduct(dip, [], [aVariant('dip', 75)], { name: 'Dip Cup' }),
  ],
  bundles: [aBundle('deal', [], { name: 'Two For You' })],
  modifiers: [aModifier('ranch', { name: 'Ranch Dip' })],
});

const pizza = aChosenProduct(
  'pizza',
  'pizza-large',
  [
    aChosenSlot('slot_pizza_cheese', { cheese: 'CLSS001P|TOPP547ZC' }),
    aChosenSlot('slot_pizza_sauce', { Marinara: 'WHOLE_REGULAR' }),
    aChosenSlot('slot_pizza_toppings', { Mushrooms: 'WHOLE_REGULAR', Pepperoni: 'LEFT_EXTRA' }),
  ],
  { 'Pizza Crust': 'Thin Crust', 'Pizza Size': 'Large' },
);
const lineup = aChosenProduct(lineupPizza, 'lineup');

const descriptions = {
  pizza: 'Large, Thin Crust, Light Cheese, Marinara\nWhole: Mushrooms\nLeft: Pepperoni (extra)',
};

it('reads lines of every kind against the menu', () => {
  const cart = transformKorvuCartToCart(
    aCartReply({
      lineItems: [
        aCartLine('a', { configuredProduct: pizza, quantity: 2, specialInstructions: 'well done' }),
        aCartLine('b', { configuredProduct: aChosenProduct('CLSS010WS|BASE515BO', 'wings-6') }),
        aCartLine('c', {
          configuredProduct: aChosenProduct(dip, 'dip', [aChosenSlot('slot_dip', { ranch: 'NONE' })]),
        }),
        aCartLine('d', {
          configuredBundle: {
            bundleCode: 'deal',
            configuredChoices: [{ choiceCode: 'first', configuredProduct: pizza, quantity: 1 }],
          },
        }),
      ],
    }),
    menu,
  );

  expect(cart.items).toMatchObject([
    {
      cartItemId: 'a',
      description: descriptions.pizza,
      id: 'pizza',
      name: 'Tollan Pizza',
      price: 1000,
      quantity: 2,
      specialInstructions: 'well done',
      type: 'PIZZA',
      variantCode: 'pizza-large',
      modifiers: [
        { id: 'slot_pizza_cheese', type: 'GROUP' },
        { id: 'slot_pizza_sauce' },
        {
          slotCode: 'slot_pizza_toppings',
          modifiers: [
            { id: 'Mushrooms', placement: 'WHOLE', portion: 'REGULAR' },
            { id: 'Pepperoni', placement: 'LEFT', portion: 'EXTRA', weightCode: 'LEFT_EXTRA' },
          ],
        },
      ],
    },
    { cartItemId: 'b', name: 'CLSS010WS|BASE515BO as replied', type: 'WINGS' },
    { cartItemId: 'c', description: 'Ranch Dip', type: 'PRODUCT' },
    {
      cartItemId: 'd',
      id: 'deal',
      name: 'Two For You',
      type: 'DISCOUNT',
      modifiers: [
        {
          id: 'first',
          type: 'STEP',
          modifiers: [{ description: descriptions.pizza, id: 'pizza', type: 'PIZZA' }],
        },
      ],
    },
  ]);
});

it.each([
  ['one lineup item', [aCartLine('a', { configuredProduct: lineup })], 1, false],
  ['two of one lineup item', [aCartLine('a', { configuredProduct: lineup, quantity: 2 })], 2, true],
  [
    'a lineup item inside a deal',
    [
      aCartLine('a', {
        configuredBundle: {
          bundleCode: 'deal',
          configuredChoices: [{ choiceCode: 'first', configuredProduct: lineup, quantity: 1 }],
        },
      }),
    ],
    0,
    true,
  ],
])('counts the lineup items of a cart with %s', (_case, lineItems, lineupCount, lineupReady) => {
  const cart = transformKorvuCartToCart(aCartReply({ lineItems }), menu);
  expect(cart).toMatchObject({ items: [{ isLineup: true }], lineupCount, lineupReady });
});

it('gives lineup pizzas their lineup name', () => {
  const reply = aCartReply({ lineItems: [aCartLine('a', { configuredProduct: lineup })] });
  expect(transformKorvuCartToCart(reply, menu).items[0]?.name).toBe('Medium 1-Topping Pizza');
});

it('drops the descriptions of a line that the menu no longer allows', () => {
  const configuredChoices = [{ choiceCode: 'first', configuredProduct: pizza, quantity: 1 }];
  const orderabilityConflicts = ['a', 'b'].map((lineItemId) => ({ lineItemId, message: 'not on menu' }));
  const cart = transformKorvuCartToCart(
    aCartReply({
      lineItems: [
        aCartLine('a', { configuredProduct: pizza }),
        aCartLine('b', { configuredBundle: { bundleCode: 'deal', configuredChoices } }),
      ],
      orderabilityConflicts,
    }),
    menu,
  );
  expect(cart.failedItems).toEqual({ data: orderabilityConflicts, type: 'Conflict' });
  expect(cart.items).toMatchObject([
    { description: '', name: 'Tollan Pizza', price: 1000 },
    { modifiers: [{ modifiers: [{ description: '' }] }] },
  ]);
});

it('adds up the amounts below the lines, even if zero amounts are missing', () => {
  const discounted = transformKorvuCartToCart(
    aCartReply({
      belowLineItems: {
        fees: [{ amount: usd(399), name: 'Delivery', type: 'DELIVERY_FEE' }],
        originalSubtotal: usd(1779),
        subtotal: usd(1579),
        taxes: [{ amount: usd(130), name: 'SALES TAX' }],
        tip: {},
      },
      recipient: { cartDeliveryAddress: { city: 'Dallas' }, email: 'a@b.c' },
      total: usd(2108),
    }),
    menu,
  );
  expect(discounted).toMatchObject({
    deliveryAddress: { city: 'Dallas' },
    discountedAmount: 200,
    fees: [{ amount: 399, name: 'Delivery', originalAmount: 0, type: 'DELIVERY_FEE' }],
    occasionId: 'CARRYOUT',
    recipient: { email: 'a@b.c' },
    subtotal: 1579,
    tax: [{ amount: 130, name: 'SALES TAX' }],
    tip: 0,
    total: 2108,
  });

  const free = { originalSubtotal: usd(500), subtotal: { currencyCode: 'USD' } as const };
  const given = transformKorvuCartToCart(aCartReply({ belowLineItems: free }), menu);
  expect(given).toMatchObject({ discountedAmount: 500, subtotal: 0 });

  const bare = transformKorvuCartToCart(aCartReply({ occasion: 'PICNIC' }), menu, []);
  expect(bare).toMatchObject({ deliveryAddress: {}, discountedAmount: 0, fees: [], items: [], total: 0 });
  for (const absent of ['failedItems', 'occasionId', 'promotionDefinitions', 'recipient']) {
    expect(bare).not.toHaveProperty(absent);
  }
});
