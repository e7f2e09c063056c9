import {
  includeBundleForPromotionDefinition,
  includeProductForPromotionDefinition,
  includeVariantForPromotionDefinition,
} from './promotionRules';
import type { PromotionDefinitionFilter, PromotionEffect } from '../../model/promotion';
import { aVariant } from '../smallMenu';

const discounting = (...effects: Omit<PromotionEffect, 'type'>[]): PromotionDefinitionFilter => ({
  action: 0,
  definition: {
    promotionId: '1',
    displayName: '',
    effects: effects.map((effect) => ({ type: 'ItemLevelPromotionEffect', ...effect })),
    requirements: [
      { type: 'ItemPresenceRequirement', items: [{ type: 'PromotedItemBundle', bundleCode: 'B' }] },
    ],
    privateMetafields: [],
  },
});

const p = { type: 'PromotedItemProduct', productCode: 'P' } as const;
const q1 = { type: 'PromotedItemProductVariant', productCode: 'Q', productVariantCode: 'Q1' } as const;
const only = (optionTypeCode: string, ...optionValueCodes: string[]) => ({
  optionTypeCode,
  optionValueCodes,
});

it('selects deals and products by the effects or the requirements of a promotion', () => {
  const effects = discounting({ items: [p, q1] });
  const requirements = { ...effects, action: 1 as const };
  const selected = (filter: PromotionDefinitionFilter) => [
    includeBundleForPromotionDefinition('B', filter),
    includeProductForPromotionDefinition('P', filter),
    includeProductForPromotionDefinition('Q', filter),
  ];
  expect(selected(effects)).toEqual([false, true, true]);
  expect(selected(requirements)).toEqual([true, false, false]);

  const wholeOrder = discounting({ items: [p] });
  for (const effect of wholeOrder.definition.effects) effect.type = 'OrderLevelPromotionEffect';
  expect(selected(wholeOrder)).toEqual([false, false, false]);
});

it.each<[string, PromotionDefinitionFilter, string, string, boolean]>([
  ['a product promoted whole', discounting({ items: [p] }), 'P', 'any', true],
  ['a product that is not named', discounting({ items: [p] }), 'R', 'any', true],
  ['the promoted variant', discounting({ items: [q1] }), 'Q', 'Q1', true],
  ['another variant of that product', discounting({ items: [q1] }), 'Q', 'Q2', false],
  [
    'a whole product beside a promoted variant',
    discounting({ items: [p] }, { items: [q1] }),
    'P',
    'any',
    false,
  ],
  ['one matching option', discounting({ items: [p], optionFilters: [only('size', 'S1')] }), 'P', 'any', true],
  [
    'options of which one differs',
    discounting({ items: [p], optionFilters: [only('size', 'S1'), only('crust', 'C2')] }),
    'P',
    'any',
    false,
  ],
  [
    'options that leave one of the variant uncovered',
    discounting({ items: [p], optionFilters: [only('size', 'S1'), only('sauce', 'x')] }),
    'P',
    'any',
    false,
  ],
  [
    'options from two effects',
    discounting(
      { items: [p], optionFilters: [only('size', 'S1')] },
      { items: [p], optionFilters: [only('crust', 'C2', 'C1')] },
    ),
    'P',
    'any',
    true,
  ],
  [
    'an excluded option that is also included',
    discounting({
      items: [p],
      optionFilters: [only('size', 'S1')],
      excludedOptionFilters: [only('size', 'S1')],
    }),
    'P',
    'any',
    false,
  ],
])('variants: %s', (_, filter, productCode, variantCode, expected) => {
  const variant = aVariant(variantCode, 1, { size: 'S1', crust: 'C1' });
  expect(includeVariantForPromotionDefinition(productCode, filter, variant)).toBe(expected);
});
