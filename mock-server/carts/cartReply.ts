/** The canned carts: an order flow from 2025 for each of two stores, and two single replies from 2024. */

type MenuStore = '311016' | '317022';
type Choice = { code: string; name: string; weight?: object };
type Line = {
  id: string;
  name: string;
  productCode: string;
  variantCode: string;
  price: number;
  slots: object[];
};
type State = {
  time: string;
  line?: Line;
  tip?: number;
  hasRecipient?: boolean;
};

const flows = {
  '311016': {
    cartId: '3ee443f8-6214-480e-8b7f-dcbeb3a55ee4',
    lineId: '0eacd01f-8b77-4b58-bc3d-e45f8d0ab9f6',
  },
  '317022': {
    cartId: '2245da51-bd3a-43d8-845a-461efd13160f',
    lineId: 'fc5b19e2-8c70-43ed-a352-1396a96d6827',
  },
};

const pepperoni = { code: 'CLSS001P|TOPP012P', name: 'Pepperoni' };
const meatsAndMushrooms = [
  { code: 'CLSS001P|TOPP023PK', name: 'Pork' },
  { code: 'CLSS001P|TOPP024B', name: 'Beef' },
  { code: 'CLSS001P|TOPP049M', name: 'Mushrooms' },
];
const onions = { code: 'CLSS001P|TOPP019O', name: 'Onions' };
const greenPeppers = { code: 'CLSS001P|TOPP018GP', name: 'Fresh Green Peppers' };

export function emptyCart(store: MenuStore, time: string) {
  return flowCart(store, { time });
}

export function tollanPizzaCart(
  store: MenuStore,
  { toppings, ...state }: Omit<State, 'line'> & { toppings: 3 | 6 },
) {
  const line = {
    id: flows[store].lineId,
    ...tollanPizza,
    price: 1779,
    slots: pizzaSlots(
      [pepperoni, ...(toppings === 6 ? meatsAndMushrooms : []), onions, greenPeppers],
      wholeRegular,
    ),
  };
  return flowCart(store, { ...state, line });
}

export function pepperoniZestorsCart2024() {
  return cart2024('2024-05-09T23:55:41.426Z', {
    id: '15999744-1c60-4646-8853-9f6e1201e068',
    name: "Pepperoni Zestor's® Pizza",
    productCode: 'CLSS001P|PROD107PL',
    variantCode: 'variant_CLSS001_107PL_SIZE050M_BASE020H',
    price: 1779,
    slots: pizzaSlots([pepperoni], wholeRegular2024),
  });
}

export function extraCheeseCart2024() {
  const extraCheese = {
    modifierWeightCode: 'CLSS001P|TOPP200XC',
    price: usd(245),
    value: 1,
    name: 'EXTRA_CHEESE',
  };
  const toppings = [pepperoni, ...meatsAndMushrooms, onions, { ...greenPeppers, name: 'Green Pepper' }];
  return cart2024(
    '2024-05-10T00:49:52.961Z',
    {
      id: '80e6c991-2342-4d9a-8c04-aab095e17b59',
      ...tollanPizza,
      price: 2024,
      slots: pizzaSlots(toppings, wholeRegular2024, extraCheese),
    },
    [{ key: 'dwelling-code', valueType: 'STRING', namespace: 'order-transmission' }],
  );
}

const tollanPizza = {
  name: 'Tollan Pizza',
  productCode: 'CLSS001P|PROD129S',
  variantCode: 'variant_CLSS001_129S_SIZE050M_BASE020H',
};

const wholeRegular = { modifierWeightCode: 'WHOLE_REGULAR', price: usd(0), value: 1, name: 'Whole Regular' };
const wholeRegular2024 = { ...wholeRegular, price: { currencyCode: 'USD' }, name: 'WHOLE_REGULAR' };

function flowCart(store: MenuStore, { time, line, tip = 0, hasRecipient = false }: State) {
  const missing = [
    ...(hasRecipient ? [] : ['Cart recipient is null']),
    ...(line ? [] : ['Line Items is empty']),
  ];
  const selectedOptionValues = [
    { optionType: { name: 'Pizza Crust' }, optionValue: { name: 'Hand-Tossed Pizza' } },
    { optionType: { name: 'Pizza Size' }, optionValue: { name: 'Medium' } },
  ];
  return {
    cart: {
      cartId: flows[store].cartId,
      occasion: 'CARRYOUT',
      storeNumber: store,
      ...(missing.length > 0 && { orderabilityConflicts: missing.map((message) => ({ message })) }),
      estimatedPromisedTime: time,
      ...(line && { lineItems: [lineItem(line, { variant: { selectedOptionValues } })] }),
      total: usd(totalOf(line, tip)),
      ...(hasRecipient && {
        recipient: {
          email: 'pat.tester@example.com',
          firstName: 'bypassSuccess',
          lastName: 'bypassSuccess',
          phoneNumber: '+19725550142',
        },
      }),
      belowLineItems: belowLineItems(line, usd(tip)),
      channel: 'WEB',
      privateMetafields: [outsideFlag, flag('scheduled-order-flag', 'BV flag for scheduled vs ASAP order')],
      ...(line && { warnings: [{ __typename: 'CartPaymentsNotProvided' }] }),
    },
  };
}

function cart2024(time: string, line: Line, furtherMetafields: object[] = []) {
  return {
    cart: {
      cartId: '57e5176d-6ea3-4a89-b4fa-3f8334e77dfb',
      occasion: 'CARRYOUT',
      storeNumber: '311016',
      orderabilityConflicts: [{ message: 'Cart recipient is null' }],
      estimatedPromisedTime: time,
      lineItems: [lineItem(line)],
      total: usd(totalOf(line, 0)),
      recipient: { cartDeliveryAddress: { position: {} } },
      belowLineItems: belowLineItems(line, {}),
      channel: 'WEB',
      privateMetafields: [outsideFlag, ...furtherMetafields],
      warnings: [null],
    },
  };
}

function lineItem({ id, name, price, slots, ...codes }: Line, further: object = {}) {
  return {
    lineItemId: id,
    name,
    configuredProduct: { name, ...codes, selectedModifiers: slots, ...further },
    quantity: 1,
    price: usd(price),
  };
}

function pizzaSlots(toppings: Choice[], regular: object, cheeseWeight = regular) {
  const slot = (slotCode: string, name: string, choices: Choice[]) => ({
    slotCode,
    name,
    modifiers: choices.map(({ code, name: choice, weight = regular }) => ({
      modifierCode: code,
      name: choice,
      weight,
    })),
  });
  return [
    slot('slot_pizza_cheese', 'Pizza Cheese', [
      { code: 'modifier_pizza_cheese', name: 'Pizza Cheese', weight: cheeseWeight },
    ]),
    slot('slot_pizza_sauce', 'Pizza Sauce', [{ code: 'CLSS001P|TOPP721PS', name: 'Classic Marinara' }]),
    slot('slot_pizza_toppings', 'Pizza Toppings', toppings),
  ];
}

function belowLineItems(line: Line | undefined, tip: object) {
  const subtotal = usd(line?.price ?? 0);
  return {
    subtotal,
    originalSubtotal: subtotal,
    tip,
    ...(line && { taxes: [{ name: 'SALES TAX', amount: usd(taxOn(line.price)) }] }),
  };
}

function totalOf(line: Line | undefined, tip: number) {
  return line ? line.price + taxOn(line.price) + tip : tip;
}

function taxOn(subtotal: number) {
  return Math.round(subtotal * 0.0825);
}

function usd(amount: number) {
  return { amount, currencyCode: 'USD' };
}

function flag(key: string, description: string) {
  return { description, key, value: 'false', valueType: 'STRING', namespace: 'order-transmission' };
}

const outsideFlag = flag('outside-flag', 'BV flag order inside-outside timeframe');
