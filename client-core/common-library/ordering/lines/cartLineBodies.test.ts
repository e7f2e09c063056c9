/*
 * Checks the request bodies made from builder states, cart lines and chosen options. Pizzas and
 * wings are tested both as new lines and as updates, because the two differ in which codes and
 * choices they send. The deal test reuses the same pizza and wings states, so a change to these
 * fixtures affects several tests at once. The later tests follow lines from a cart reply back into
 * an update, and options into the forms of the commerce platform and of the legacy service.
 */
import {
  transformCartItemInputToKorvuCartLineItemInput,
  transformCartItemUpdateToKorvuCartLineItemUpdate,
} from './cartItemLine';
import { transformCartItemToCartItemInput } from './cartItemToInput';
import { transformDealBuilderToKorvuCartLineItemInput } from './dealLine';
import { transformPizzaBuilderToCartLineItemUpdate, transformPizzaBuilderToKorvuCartItem } from './pizzaLine';
import { reduceProductSelectedOptions, transformProductToCartItemUpdate } from './productLine';
import {
  aCartLine,
  aCartReply,
  aChosenProduct,
  aChosenSlot,
  aDealState,
  aMenuProduct,
  aPizzaState,
  aWingsState,
} from '../smallCart';
import { transformWingBuilderToCartLineItemUpdate, transformWingBuilderToKorvuCartItem } from './wingsLine';
import { aChoice, aMenu } from '../../menu/smallMenu';
import { transformKorvuCartToCart } from '../cart/korvuCart';

/**
 * Cheese and sauce have both a portion and a weightCode, so the tests can show which of the two a
 * request is built from.
 */
const pizza = aPizzaState({
  selectedCheese: aChoice('cheese', {
    portion: 'LIGHT',
    slotCode: 'slot_pizza_cheese',
    weightCode: 'CLSS001P|TOPP547ZC',
  }),
  selectedCrust: aChoice('thin', { variantCode: 'large-thin' }),
  selectedSauce: aChoice('ranch', {
    portion: 'EXTRA',
    slotCode: 'slot_pizza_sauce',
    weightCode: 'EXTRA_SAUCE',
  }),
  selectedToppings: [
    aChoice('pepperoni', { placement: 'LEFT', portion: 'EXTRA', slotCode: 'slot_pizza_toppings' }),
    aChoice('mushrooms', { slotCode: 'slot_pizza_toppings' }),
  ],
});
/**
 * The weight of a topping joins placement and portion: LEFT and EXTRA give LEFT_EXTRA. Mushrooms
 * are given neither here and are expected as WHOLE_REGULAR.
 */
const toppings = [
  { modifierCode: 'pepperoni', modifierWeightCode: 'LEFT_EXTRA', slotCode: 'slot_pizza_toppings' },
  { modifierCode: 'mushrooms', modifierWeightCode: 'WHOLE_REGULAR', slotCode: 'slot_pizza_toppings' },
];
/**
 * The cheese has the id 'cheese' in the state but goes out under the code 'modifier_pizza_cheese'.
 */
const lightCheese = {
  modifierCode: 'modifier_pizza_cheese',
  modifierWeightCode: 'CLSS001P|TOPP547ZC',
  slotCode: 'slot_pizza_cheese',
};
/**
 * The weight of the sauce isn't its own 'EXTRA_SAUCE', because a new line takes it from the
 * portion EXTRA. Size and crust appear only as the variant code, not as modifiers.
 */
const configuredPizza = {
  productCode: 'pizza',
  selectedModifiers: [
    lightCheese,
    { modifierCode: 'ranch', modifierWeightCode: 'CLSS001P|TOPP702XS', slotCode: 'slot_pizza_sauce' },
    ...toppings,
  ],
  variantCode: 'large-thin',
};

describe('pizzas', () => {
  it('are added with weights by portion and placement', () => {
    expect(transformPizzaBuilderToKorvuCartItem({ ...pizza, quantity: 3 }).items).toEqual([
      { configuredProduct: configuredPizza, quantity: 3, raiseOnConflict: true, specialInstructions: '' },
    ]);
  });

  it('are updated with the weights from the menu', () => {
    // In an update the sauce keeps the 'EXTRA_SAUCE' of its menu entry. Cheese and toppings are
    // the same as for a new line.
    const ranch = { modifierCode: 'ranch', modifierWeightCode: 'EXTRA_SAUCE', slotCode: 'slot_pizza_sauce' };
    expect(transformPizzaBuilderToCartLineItemUpdate('line', pizza)).toEqual({
      products: [
        {
          lineItemId: 'line',
          quantity: 1,
          selectedModifiers: [lightCheese, ranch, ...toppings],
          specialInstructions: '',
          variantCode: 'large-thin',
        },
      ],
      raiseOnConflict: true,
    });
  });

  it("keep a melt's own cheese", () => {
    // The slot makes the difference: a cheese in the melt slot goes out under its own id, and not
    // under the common code used for pizzas.
    const selectedCheese = aChoice('melted', { slotCode: 'slot_pizza_melt_cheese' });
    const [entry] = transformPizzaBuilderToKorvuCartItem(aPizzaState({ selectedCheese })).items;
    expect(entry.configuredProduct.selectedModifiers).toEqual([
      { modifierCode: 'melted', modifierWeightCode: 'WHOLE_REGULAR', slotCode: 'slot_pizza_melt_cheese' },
    ]);
  });
});

const wings = aWingsState({
  selectedWings: aMenuProduct('wings'),
  selectedSize: aChoice('six'),
  selectedSauce: aChoice('hot', { variantCode: 'six-hot' }),
  selectedAdditionalOption: aChoice('celery', { slotCode: 'slot_extra' }),
  selectedDips: [{ ...aChoice('ranch'), quantity: 2, slotCode: 'slot_dip' }],
});

it('sends wings with their dips, but the additional option only with new wings', () => {
  // Dips and options without a weight are sent as 'NONE', while toppings fall back to
  // WHOLE_REGULAR.
  const ranch = { modifierCode: 'ranch', modifierWeightCode: 'NONE', slotCode: 'slot_dip' };
  const celery = { modifierCode: 'celery', modifierWeightCode: 'NONE', slotCode: 'slot_extra' };
  expect(transformWingBuilderToKorvuCartItem(wings).configuredProduct).toEqual({
    productCode: 'wings',
    selectedModifiers: [ranch, celery],
    variantCode: 'six-hot',
  });
  // The list of modifiers must match in full, so this fails if celery is sent with the update too.
  expect(transformWingBuilderToCartLineItemUpdate('line', wings).products[0]).toMatchObject({
    selectedModifiers: [ranch],
    variantCode: 'six-hot',
  });
});

it('builds a deal from the contents of each step, whatever type it has', () => {
  // The type says PIZZA, but the choices are in selectedOptions and not in the fields of a pizza
  // builder. A deal that went by the type would look for them in the wrong place.
  const filledAutomatically = aMenuProduct('plain-pizza', {
    selectedOptions: [
      aChoice('large', { variantCode: 'size-only' }),
      aChoice('thin', { variantCode: 'large-thin' }),
      aChoice('cheese', { slotCode: 'slot_pizza_cheese' }),
    ],
    specialInstructions: 'cut it',
    type: 'PIZZA',
  });
  // Selections are keyed by the index of the step, and the names given here come back as choiceID.
  const deal = aDealState(['1st', '2nd', '3rd'], { 0: pizza, 1: wings, 2: filledAutomatically });

  const [line] = transformDealBuilderToKorvuCartLineItemInput(deal).bundles;
  expect(line).toMatchObject({ configuredBundle: { bundleCode: 'deal' }, quantity: 1 });
  // In the third step the variant is the crust's 'large-thin', although the size comes first with
  // 'size-only'. Neither of them becomes a modifier, so cheese is the single entry.
  expect(line.configuredBundle.configuredChoices).toMatchObject([
    { choiceID: '1st', configuredProduct: configuredPizza, quantity: 1, specialInstructions: '' },
    { choiceID: '2nd', configuredProduct: { productCode: 'wings', variantCode: 'six-hot' } },
    {
      choiceID: '3rd',
      configuredProduct: {
        productCode: 'plain-pizza',
        selectedModifiers: [
          { modifierCode: 'cheese', modifierWeightCode: 'WHOLE_REGULAR', slotCode: 'slot_pizza_cheese' },
        ],
        variantCode: 'large-thin',
      },
      specialInstructions: 'cut it',
    },
  ]);

  // Steps 1 and 2 are empty now, and the error has to name the first of them. An incomplete deal
  // must throw instead of being sent with a gap.
  const incomplete = { ...deal, stepSelections: { 0: pizza } };
  expect(() => transformDealBuilderToKorvuCartLineItemInput(incomplete)).toThrow('2nd');
});

it('changes the quantity of lines from the cart without losing a topping', () => {
  // The same pizza is used as a line of its own and inside a deal, because its slots are flattened
  // at different places on the two paths.
  const chosen = aChosenProduct('pizza', 'large-thin', [
    aChosenSlot('slot_pizza_toppings', { pepperoni: 'LEFT_EXTRA', mushrooms: 'WHOLE_REGULAR' }),
  ]);
  const { items } = transformKorvuCartToCart(
    aCartReply({
      lineItems: [
        aCartLine('pizza-line', { configuredProduct: chosen }),
        aCartLine('deal-line', {
          configuredBundle: {
            bundleCode: 'deal',
            configuredChoices: [{ choiceCode: 'first', configuredProduct: chosen, quantity: 1 }],
          },
        }),
      ],
    }),
    aMenu(),
  );
  // The input has neither line id nor variant, so both are taken from the item at the same index.
  // This works because the transform returns one input per line in the same order.
  const [pizzaUpdate, dealUpdate] = transformCartItemToCartItemInput(items).map((input, index) =>
    transformCartItemUpdateToKorvuCartLineItemUpdate({
      ...input,
      cartItemId: items[index]?.cartItemId,
      quantity: 4,
      variantCode: items[index]?.variantCode,
    }),
  );

  // Each topping must still name its slot, which on the cart line is known just from the group
  // around it.
  expect(pizzaUpdate).toMatchObject({
    products: [
      { lineItemId: 'pizza-line', quantity: 4, selectedModifiers: toppings, variantCode: 'large-thin' },
    ],
  });
  // The new quantity of 4 applies to the deal line, and the pizza inside keeps its 1. The
  // choiceCode of the reply becomes the choiceID of the request.
  const configuredProduct = { productCode: 'pizza', selectedModifiers: toppings, variantCode: 'large-thin' };
  expect(dealUpdate).toMatchObject({
    bundles: [
      {
        configuredChoices: [{ choiceID: 'first', configuredProduct, quantity: 1 }],
        lineItemId: 'deal-line',
        quantity: 4,
      },
    ],
  });
});

it('leaves a deal step without a product empty', () => {
  // The type DISCOUNT below leads to the bundle path, and the step has no modifiers to take a
  // product from. The choice must still be sent with empty codes, and the missing quantity becomes
  // 1.
  const modifiers = [{ id: 'first', type: 'STEP' as const }];
  const body = transformCartItemInputToKorvuCartLineItemInput({ id: 'deal', modifiers, type: 'DISCOUNT' });
  const configuredProduct = { productCode: '', selectedModifiers: [], variantCode: '' };
  expect(body).toMatchObject({
    bundles: [
      { configuredBundle: { configuredChoices: [{ choiceID: 'first', configuredProduct }] }, quantity: 1 },
    ],
  });
});

describe('the options chosen for a product', () => {
  // Both tests below expect this side to come out as the same node, with its quantity of 2,
  // whichever service it is for.
  const side = aChoice('ranch', { quantity: 2, slotCode: 'slot_dip', weightCode: 'NONE' });
  const node = { id: 'ranch', name: 'ranch name', quantity: 2, slotCode: 'slot_dip', weightCode: 'NONE' };

  it('are sent to the commerce platform as a variant and slots', () => {
    // Size and crust both have a variant code, and the crust's 'large-thin' must win because it
    // covers both choices.
    const selectedOptions = [
      aChoice('large', { optionTypeCode: 'option_pizza_size', type: 'SIZE', variantCode: 'large' }),
      aChoice('thin', { optionTypeCode: 'option_pizza_crust', variantCode: 'large-thin' }),
      side,
    ];
    const chosen = { ...aMenuProduct('pizza', { selectedOptions }), cartItemId: 'line' };
    // The array must match in length, so size and crust may not show up among the modifiers.
    expect(transformProductToCartItemUpdate(chosen, true)).toMatchObject({
      cartItemId: 'line',
      modifiers: [node],
      quantity: 1,
      variantCode: 'large-thin',
    });
  });

  it('are sent to the legacy service as a size that contains its crust', () => {
    // Size and crust are separate entries here, and the crust has to end up inside the size, with
    // the side next to it.
    const options = [aChoice('items/large', { type: 'SIZE' }), aChoice('items/large/thin'), side];
    expect(reduceProductSelectedOptions(options).modifiers).toMatchObject([
      { id: 'items/large', modifiers: [{ id: 'items/large/thin' }], type: 'SIZE' },
      node,
    ]);
    // Without a size the first entry is still there as an empty node, so code that reads the list
    // can't take the first entry for a real choice.
    expect(reduceProductSelectedOptions([side]).modifiers[0]).toEqual({
      id: '',
      modifiers: [],
      name: '',
      type: '',
    });
  });
});
