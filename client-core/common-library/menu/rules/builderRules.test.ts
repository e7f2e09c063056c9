import {
  applyPizzaBuilderIncludeRules,
  applyPizzaBuilderRules,
  applyWingBuilderIncludeRules,
} from './builderRules';
import { aChoice } from '../smallMenu';
import {
  removeCheeseWeightsExcludedByVariant,
  removeDipsExcludedByVariant,
  removeToppingWeightsExcludedByVariant,
} from './variantExclusions';
import { EmptyPizzaBuilder, EmptyRules, type RuleType } from '../../model/domainEnums';
import type { MenuModifier, MenuProduct, MenuRule, PizzaBuilder } from '../../model/menu';

const rule = (action: RuleType, type: string, id: string, at: Partial<MenuRule> = {}): MenuRule => ({
  action,
  actionItem: { type, id },
  ...at,
});
const ids = (groups: MenuModifier[]) =>
  groups.map(({ id, modifiers }) => [id, modifiers?.map((one) => one.id)]);

const builder: PizzaBuilder = {
  ...EmptyPizzaBuilder,
  sizesAndCrusts: ['m', 'l'].map((size) =>
    aChoice(`stores/1/${size}`, {
      modifiers: [
        aChoice('x/thick', { displayOrder: 2 }),
        aChoice('x/thin', { displayOrder: 1 }),
        aChoice('x/stuffed'),
      ],
    }),
  ),
  sauces: [
    aChoice('red', { modifiers: [aChoice('marinara')] }),
    aChoice('white', { modifiers: [aChoice('ranch')] }),
  ],
  toppings: [
    aChoice('meats', { modifiers: [] }),
    aChoice('veggies', { modifiers: [aChoice('olives'), aChoice('onions')] }),
  ],
  rules: {
    ...EmptyRules,
    RESTRICT: ['olives', 'ranch'].map((id) =>
      rule('RESTRICT', 'MODIFIER', id, { crustId: 'thin', sizeId: 'l' }),
    ),
  },
};

it('offers the sizes and crusts that a deal step names, sizes in the order of the rules', () => {
  const rules = [
    rule('INCLUDE', 'SIZE', 'l'),
    rule('INCLUDE', 'SIZE', 'unknown'),
    rule('INCLUDE', 'MODIFIER', 'thick'),
    rule('INCLUDE', 'MODIFIER', 'thin'),
    rule('INCLUDE', 'SIZE', 'm'),
  ];
  expect(ids(applyPizzaBuilderIncludeRules(builder, rules))).toEqual([
    ['stores/1/l', ['x/thin', 'x/thick']],
    ['stores/1/m', ['x/thin', 'x/thick']],
  ]);
});

it("removes choices that a crust can't have in one size, and groups left empty", () => {
  const { sauces, toppings } = applyPizzaBuilderRules('x/thin', 'stores/1/l', builder);
  expect(ids([...sauces, ...toppings])).toEqual([
    ['red', ['marinara']],
    ['veggies', ['onions']],
  ]);
  const elsewhere = applyPizzaBuilderRules('x/thin', 'stores/1/m', builder);
  expect(elsewhere.sauces).toEqual(builder.sauces);
  expect(ids(elsewhere.toppings)).toEqual([['veggies', ['olives', 'onions']]]);
});

it('keeps only the included choices of the wings', () => {
  const wings = {
    id: 'wings',
    options: [aChoice('sizes', { modifiers: [aChoice('a/six'), aChoice('a/ten')] })],
  };
  const narrowed = (rules: MenuRule[]) =>
    applyWingBuilderIncludeRules({ dips: [], wings: [wings as MenuProduct] }, rules).wings[0]?.options;
  expect(ids(narrowed([rule('INCLUDE', 'SIZE', 'ten')]) ?? [])).toEqual([['sizes', ['a/ten']]]);
  expect(ids(narrowed([rule('RESTRICT', 'SIZE', 'ten')]) ?? [])).toEqual([['sizes', []]]);
});

it('removes weights that a variant excludes, and choices and cheese groups left without any', () => {
  const light = aChoice('light', { weights: ['L'], excludedVariants: { L: ['V'] } });
  const olives = aChoice('olives', { weights: ['L', 'R'], excludedVariants: { L: ['V'], R: ['other'] } });
  const pizza = {
    ...builder,
    cheeses: [
      aChoice('some', { modifiers: [light] }),
      aChoice('none', { modifiers: [aChoice('no', { weights: ['N'] })] }),
    ],
    toppings: [aChoice('meats', { modifiers: [light] }), aChoice('veggies', { modifiers: [olives] })],
  };
  expect(ids(removeCheeseWeightsExcludedByVariant('V', pizza))).toEqual([['none', ['no']]]);
  expect(removeCheeseWeightsExcludedByVariant('', pizza)).toBe(pizza.cheeses);
  const [meats, veggies] = removeToppingWeightsExcludedByVariant('V', pizza);
  expect(meats?.modifiers).toEqual([]);
  expect(veggies?.modifiers?.[0]?.weights).toEqual(['R']);
});

it.each(['CLSS010AD', 'CLSS010WS'])(
  'allows only the dips that go with a sauce on wings of class %s',
  (wingsClass) => {
    const dip = (id: string) =>
      ({
        id,
        selectedOptions: [aChoice('size', { optionTypeCode: 'ardelo_size' }), aChoice(id)],
      }) as MenuProduct;
    const dips = ['CLSS070A|TOPP954BC', 'CLSS070A|TOPP952RN', 'CLSS070A|TOPP999'].map(dip);
    const extraDips = [
      aChoice(`${wingsClass}|TOPP937BC`),
      aChoice(`${wingsClass}|TOPP938RN`, { excludedVariants: { NONE: ['hot'] } }),
      aChoice('unknown'),
    ];
    expect(removeDipsExcludedByVariant('hot', dips, extraDips).map(({ id }) => id)).toEqual([
      'CLSS070A|TOPP954BC',
    ]);
  },
);
