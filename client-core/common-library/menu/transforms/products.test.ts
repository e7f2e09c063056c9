import { menuOffer } from '../menuOffer';
import { aMenu, aModifier, aProduct, aSlot, aVariant, aVariantSlot, privately, usd } from '../smallMenu';
import { transformByType } from './transformByType';
import { transformDipToMultipleProducts } from './transformDipToMultipleProducts';
import { transformKorvuPizzaProductToPizzaBuilder } from './transformKorvuPizzaProductToPizzaBuilder';
import type { KorvuMenu, KorvuProduct } from '../../model/korvuMenu';
import type { MenuProduct } from '../../model/menu';

function build(
  product: KorvuProduct,
  menu: Partial<KorvuMenu> = {},
  upcharges?: Map<string, number>,
): MenuProduct {
  const { optionGroups, slotGroups } = menuOffer(aMenu(menu), false);
  return transformByType(product, optionGroups, slotGroups, true, upcharges);
}

const pizzaSlots = [
  aSlot('slot_pizza_cheese', { cheese: ['WHOLE_REGULAR'] }),
  aSlot('slot_pizza_sauce', {
    marinara: ['CLSS001P|TOPP701EZ', 'WHOLE_REGULAR'],
    ranch: ['WHOLE_REGULAR'],
    unweighted: [],
  }),
  aSlot('slot_pizza_toppings', {
    olives: ['WHOLE_REGULAR', 'WHOLE_EXTRA'],
    bacon: ['WHOLE_REGULAR'],
    missing: ['WHOLE_REGULAR'],
  }),
  aSlot('slot_hidden', { olives: ['NONE'] }, privately('access-point-Web', 'N')),
];

const pizzaModifiers = [
  aModifier('cheese'),
  aModifier('marinara'),
  aModifier('ranch'),
  aModifier('unweighted'),
  aModifier('olives', {
    nutritionInformation: [
      {
        variantCodes: ['M-thin', 'L-thin'],
        weightCalories: { WHOLE_EXTRA: 7, WHOLE_REGULAR: 5 },
        units: 'Slice',
      },
    ],
  }),
  aModifier('bacon', privately('toppingType', 'MEATS')),
];

const toppings = (weights = {}) =>
  aVariantSlot('slot_pizza_toppings', weights, {
    maxModifierWeight: 11,
    weightPriceRanges: [{ rangeStart: 11, rangeEnd: null, price: usd(200) }],
  });

const sauceAndCheese = [
  { modifierCode: 'cheese', modifierWeightCode: 'WHOLE_REGULAR', slotCode: 'slot_pizza_cheese' },
  { modifierCode: 'marinara', modifierWeightCode: 'WHOLE_REGULAR', slotCode: 'slot_pizza_sauce' },
];

const pizza = aProduct(
  'pizza',
  ['option_pizza_crust', 'option_pizza_size'],
  [
    aVariant(
      'L-thin',
      1299,
      { option_pizza_crust: 'thin', option_pizza_size: 'large' },
      {
        defaultModifiers: sauceAndCheese,
        nutritionInformation: [{ calories: 225, servings: '8', unit: 'slice' }],
        slots: [
          toppings(),
          aVariantSlot(
            'slot_pizza_cheese',
            { cheese: { 'CLSS001P|TOPP200XC': 245 } },
            { minModifierWeight: 1 },
          ),
          aVariantSlot('slot_pizza_sauce', { ranch: { WHOLE_REGULAR: 50 } }),
          aVariantSlot('slot_hidden'),
        ],
      },
    ),
    aVariant(
      'L-thick',
      1599,
      { option_pizza_crust: 'thick', option_pizza_size: 'large' },
      {
        slots: [toppings({ olives: { WHOLE_EXTRA: null } })],
      },
    ),
    aVariant(
      'M-thin',
      999,
      { option_pizza_crust: 'thin', option_pizza_size: 'medium' },
      {
        slots: [toppings({ olives: { WHOLE_EXTRA: null, WHOLE_REGULAR: null } })],
      },
    ),
  ],
);
const pizzaMenu = { slots: pizzaSlots, modifiers: pizzaModifiers };

describe('a pizza', () => {
  const product = build(pizza, pizzaMenu);
  const builder = transformKorvuPizzaProductToPizzaBuilder(product);

  it('shows each size at the price of its cheapest crust, and each crust at its extra cost', () => {
    expect(
      builder.sizesAndCrusts.map((size) => [
        size.id,
        size.price,
        size.modifiers?.map((crust) => [crust.id, crust.price, crust.maxAllowed, crust.sliceCount]),
      ]),
    ).toEqual([
      ['medium', 999, [['thin', 0, 11, undefined]]],
      [
        'large',
        1299,
        [
          ['thin', 0, 11, '8 slices'],
          ['thick', 300, 11, undefined],
        ],
      ],
    ]);
    expect(product.price).toBe(1299);
  });

  it('offers four amounts of its one cheese, with the price of each', () => {
    expect(
      builder.cheeses.map((group) => [
        group.name,
        group.modifiers?.map(({ name, price, selected }) => [name, price, selected]),
      ]),
    ).toEqual([
      [
        'Cheeses',
        [
          ['Regular Cheese', 0, true],
          ['Light Cheese', 0, false],
          ['Extra Cheese', 245, false],
        ],
      ],
      ['No Cheese', [['No Cheese', 0, false]]],
    ]);
  });

  it('turns each sauce into a group of its amounts, and drops a sauce without any', () => {
    expect(
      builder.sauces.map((sauce) => [
        sauce.id,
        sauce.type,
        sauce.modifiers?.map(({ portion, price, selected }) => [portion, price, selected]),
      ]),
    ).toEqual([
      [
        'marinara',
        'GROUP',
        [
          ['LIGHT', 0, false],
          ['REGULAR', 0, true],
        ],
      ],
      ['ranch', 'GROUP', [['REGULAR', 50, false]]],
    ]);
  });

  it('separates meats from veggies, with the exclusions and calories of each variant', () => {
    expect(builder.toppings.map(({ name, modifiers }) => [name, modifiers?.map(({ id }) => id)])).toEqual([
      ['Meats', ['bacon']],
      ['Veggies', ['olives']],
    ]);
    const olives = builder.toppings[1]?.modifiers?.[0];
    expect(olives?.excludedVariants).toEqual({
      WHOLE_EXTRA: ['L-thick', 'M-thin'],
      WHOLE_REGULAR: ['M-thin'],
    });
    expect(
      olives?.nutrition?.map(({ calories, portion, qualifiers }) => [calories, portion, qualifiers]),
    ).toEqual([
      [7, 'EXTRA', ['thin', 'large', 'L-thin']],
      [5, 'REGULAR', ['thin', 'large', 'L-thin']],
      [7, 'EXTRA', ['thin', 'medium', 'M-thin']],
      [5, 'REGULAR', ['thin', 'medium', 'M-thin']],
    ]);
  });

  it('preselects the default variant and its modifiers, and leaves out slots hidden from the app', () => {
    expect(product.selectedOptions.map(({ id, subtype }) => [id, subtype])).toEqual([
      ['large', 'sizes'],
      ['thin', 'crusts'],
      ['cheese', 'cheeses'],
      ['marinara', 'sauces'],
    ]);
    expect(product.options.map(({ id, optionRequired }) => [id, optionRequired])).toEqual([
      ['option_pizza_size', undefined],
      ['slot_pizza_cheese', true],
      ['slot_pizza_sauce', false],
      ['slot_pizza_toppings', false],
      ['slot_pizza_toppings', false],
    ]);
  });

  it('shows the upcharge of a crust in a deal, where all crusts cost the same', () => {
    const inDeal = {
      ...pizza,
      variants: pizza.variants.map((variant) => ({ ...variant, price: usd(700) })),
    };
    const [, large] = build(inDeal, pizzaMenu, new Map([['L-thick', 150]])).options[0]?.modifiers ?? [];
    expect([large?.price, large?.modifiers?.map(({ price }) => price)]).toEqual([700, [0, 150]]);
  });

  it.each([
    ['every variant is a lineup variant', privately('dealZestors', 'Y'), 'Medium 1-Topping Pizza'],
    ['one is an ordinary variant', {}, 'own name'],
  ])('has the right name when %s', (_, last, name) => {
    const variants = [aVariant('a', 1, {}, privately('dealZestors', 'Y')), aVariant('b', 1, {}, last)];
    expect(
      build(aProduct('CLSS001P|PROD010B_CYO1T', ['option_pizza_size'], variants, { name: 'own name' })).name,
    ).toBe(name);
  });

  it('is gluten-free if the crust of its default variant is', () => {
    const variants = [
      aVariant('gf', 1, { option_pizza_crust: 'CLSS001P|BASE701GF' }),
      aVariant('no', 1, { option_pizza_crust: 'thin' }),
    ];
    const isFree = (defaultVariantCode: string) =>
      build(aProduct('p', ['option_pizza_crust'], variants, { defaultVariantCode })).glutenFree;
    expect([isFree('gf'), isFree('no')]).toEqual([true, false]);
  });
});

describe('other products', () => {
  const dipSlot = aSlot('slot_appetizer_dip_cup', { ranch: ['NONE'], garlic: ['NONE'], gone: ['NONE'] });

  it('have prices on sizes without flavors, and flavors under sizes in variant order', () => {
    const side = aProduct(
      'side',
      ['option_appetizer_size'],
      [
        aVariant('s1', 499, { option_appetizer_size: 'single' }),
        aVariant('s2', 899, { option_appetizer_size: 'family' }),
      ],
      { defaultVariantCode: 's2' },
    );
    const { options, selectedOptions } = build(side);
    expect(options[0]?.modifiers.map(({ id, price, variantCode }) => [id, price, variantCode])).toEqual([
      ['single', 499, 's1'],
      ['family', 899, 's2'],
    ]);
    expect(selectedOptions.map(({ id }) => id)).toEqual(['family']);

    const wings = aProduct(
      'wings',
      ['wing_flavor', 'wing_size'],
      [
        aVariant('w1', 999, { wing_flavor: 'mild', wing_size: 'six' }),
        aVariant('w2', 999, { wing_flavor: 'hot', wing_size: 'six' }, { blackout: true }),
      ],
    );
    const [six] = build(wings).options[0]?.modifiers ?? [];
    expect(six?.price).toBeUndefined();
    expect(six?.modifiers?.map(({ id, price, outOfStock }) => [id, price, outOfStock])).toEqual([
      ['mild', 999, false],
      ['hot', 999, true],
    ]);
  });

  it('require a choice in a slot if any of their variants does', () => {
    const slot = (minModifierWeight: number) => ({
      slots: [aVariantSlot('slot_appetizer_dip_cup', {}, { minModifierWeight })],
    });
    const product = aProduct(
      'sticks',
      ['option_appetizer_size'],
      [aVariant('a', 1, {}, slot(1)), aVariant('b', 1, {}, slot(0))],
    );
    expect(build(product, { slots: [dipSlot] }).options[1]?.optionRequired).toBe(true);
  });

  it("don't let the menu's picture keys overwrite fields", () => {
    const images = [
      { key: 'price', url: 'x' },
      { key: 'imageURL', url: 'https://pictures/1' },
      { key: '', url: 'y' },
    ];
    expect(build(aProduct('p', ['No Option'], [aVariant('v', 199)], { images }))).toMatchObject({
      imageURL: 'https://pictures/1',
      price: 199,
    });
  });

  it('include a product for each dip flavor, with its own price and calories', () => {
    const dip = aProduct(
      'CLSS070A|PROD339XS',
      ['option_appetizer_size'],
      [
        aVariant(
          'dip',
          0,
          { option_appetizer_size: 'single' },
          {
            slots: [aVariantSlot('slot_appetizer_dip_cup', { ranch: { NONE: 75 }, gone: {}, garlic: {} })],
          },
        ),
      ],
    );
    const modifiers = [
      aModifier('garlic'),
      aModifier('ranch', {
        nutritionInformation: [{ variantCodes: ['dip'], weightCalories: { NONE: 210 }, units: 'cup' }],
      }),
    ];
    const parts = transformDipToMultipleProducts(dip, modifiers);
    expect(parts.map(({ name, productCode }) => [name, productCode])).toEqual([
      ['ranch name', dip.productCode],
      ['garlic name', dip.productCode],
    ]);
    const [ranch, garlic] = parts.map((part) => build(part, { slots: [dipSlot], modifiers }));
    expect(ranch?.options[1]?.modifiers.map(({ id }) => id)).toEqual(['ranch']);
    expect(ranch?.options[0]?.modifiers[0]).toMatchObject({ price: 75, nutrition: [{ calories: 210 }] });
    expect(garlic?.price).toBe(0);
  });

  it.each([
    ['dip does not have a variant', []],
    ['dip variant does not have a slot', [aVariant('v', 0)]],
    ['dip slot does not have any modifiers', [aVariant('v', 0, {}, { slots: [aVariantSlot('s')] })]],
  ])("can't be made from a malformed dip: %s", (message, variants) => {
    expect(() => transformDipToMultipleProducts(aProduct('dip', [], variants), [])).toThrow(message);
  });
});
