import { createDealsWithQuickAddPayload } from './quickAddDeals';
import { checkIsDealAvailable, isBundleAvailableForTimeAndOccasion } from './rules/bundleAvailability';
import {
  aBundle,
  aBundleChoice,
  aCategory,
  aMenu,
  aModifier,
  aProduct,
  aSlot,
  aVariant,
  aVariantSlot,
  privately,
  usd,
} from './smallMenu';
import type { KorvuBundle, KorvuScheduleEntry, KorvuTimeFrame } from '../model/korvuMenu';
import { transformKorvuBundleToDealBuilder } from './transforms/transformKorvuBundleToDealBuilder';
import { transformKorvuBundleToDealProduct } from './transforms/transformKorvuBundleToDealProduct';

describe('the availability of a deal', () => {
  const entry = (
    frame: Partial<KorvuTimeFrame>,
    occasion: KorvuScheduleEntry['occasion'] = 'CARRYOUT',
  ): KorvuScheduleEntry => ({
    occasion,
    timeFrame: { days: [1, 2, 3, 4, 5, 6, 7], intervalStartTime: '00:00:00', duration: '24:00:00', ...frame },
  });
  const night = entry({ intervalStartTime: '22:00:00', duration: '04:00:00' });
  const odd = entry({ intervalStartTime: '10:30:45', duration: '01:29:30' });
  const april = { startDate: '2025-04-22T10:30:00-05:00', endDate: '2025-04-23' };

  // 20 April 2025 is a Sunday.
  it.each<[string, KorvuBundle['availability'], string, boolean]>([
    ['an empty schedule', { schedule: [] }, '2025-04-20T03:00:00', true],
    ['no availability', null, '2025-04-20T03:00:00', false],
    ['another occasion', { schedule: [entry({}, 'DELIVERY')] }, '2025-04-20T03:00:00', false],
    [
      'the first entry closed',
      { schedule: [entry({ blackout: true }), entry({})] },
      '2025-04-20T03:00:00',
      false,
    ],
    ['Sunday as day 7', { schedule: [entry({ days: [7] })] }, '2025-04-20T03:00:00', true],
    ['a day that is not listed', { schedule: [entry({ days: [1] })] }, '2025-04-20T03:00:00', false],
    ['the last second of a whole day', { schedule: [entry({})] }, '2025-04-20T23:59:59.900', true],
    ['late in a window over midnight', { schedule: [night] }, '2025-04-20T23:30:00', true],
    ['after midnight in that window', { schedule: [night] }, '2025-04-21T01:00:00', false],
    ['the last second of a window', { schedule: [odd] }, '2025-04-20T12:00:15.999', true],
    ['a second after it', { schedule: [odd] }, '2025-04-20T12:00:16', false],
    [
      'a date range without an end',
      { schedule: [entry({ startDate: '2030-01-01' })] },
      '2025-04-20T12:00:00',
      true,
    ],
    ['the day before a range', { schedule: [entry(april)] }, '2025-04-21T12:00:00', false],
    ['the first day of a range', { schedule: [entry(april)] }, '2025-04-22T00:00:00', true],
    ['the day after a range', { schedule: [entry(april)] }, '2025-04-24T12:00:00', false],
    ['a time without seconds', { schedule: [entry({ duration: '24:00' })] }, '2025-04-20T12:00:00', false],
    [
      'a time that is no number',
      { schedule: [entry({ duration: 'x:00:00' })] },
      '2025-04-20T12:00:00',
      false,
    ],
  ])('%s', (_, availability, now, expected) => {
    expect(isBundleAvailableForTimeAndOccasion({ availability }, new Date(now), 'CARRYOUT')).toBe(expected);
  });

  it('shows hidden deals and deals kept off the web only in preview', () => {
    const deals = [
      aBundle('B'),
      aBundle('B', [], { visibleOnline: false }),
      aBundle('B', [], privately('access-point-Web', 'N')),
    ];
    const shown = (isPreviewMode: boolean) =>
      deals.map((deal) =>
        checkIsDealAvailable({ deal, isPreviewMode, currentOccasion: 'CARRYOUT', now: new Date() }),
      );
    expect([shown(false), shown(true)]).toEqual([
      [true, false, false],
      [true, true, true],
    ]);
  });
});

describe('a deal', () => {
  const size = ['option_appetizer_size'];
  const menu = aMenu({
    products: [
      aProduct('bread', size, [
        aVariant('A', 500, { option_appetizer_size: 'single' }, privately('bundlesOnly', 'Y')),
        aVariant('other', 900, { option_appetizer_size: 'family' }),
      ]),
      aProduct('sticks', size, [aVariant('B', 600, { option_appetizer_size: 'single' }, { blackout: true })]),
    ],
    bundleChoices: [aBundleChoice('side', { B: 0, A: 150 })],
    bundles: [
      aBundle(
        'MEAL',
        [
          {
            choiceCode: 'side',
            maxAllowedSelections: 2,
            defaultVariantCodes: ['A', 'B'],
            allocatedPrice: usd(300),
          },
          { choiceCode: 'side', minAllowedSelections: 0 },
          { choiceCode: 'side', maxAllowedSelections: 0 },
          { choiceCode: 'unknown' },
        ],
        { bundleNavigationCode: 'ONE,TWO', legalText: null },
      ),
    ],
  });

  it('has one step for each selection, at the price set by the deal', () => {
    const deal = transformKorvuBundleToDealBuilder('TWO', menu);
    expect(deal).toMatchObject({ id: 'MEAL', legalText: null, price: 1000, outOfStock: false });
    expect(deal.steps.map(({ defaultVariantCode, required }) => [defaultVariantCode, required])).toEqual([
      ['A', true],
      ['', true],
      ['', false],
    ]);
    const [first, , last] = deal.steps.map(({ recipes }) => recipes[0]);
    expect(first).toMatchObject({ id: 'bread', price: 300, isCYO: false, type: 'PRODUCT' });
    expect(first?.options[0]?.modifiers).toMatchObject([{ variantCode: 'A', price: 300, upcharge: 150 }]);
    expect(last).not.toHaveProperty('price');
    expect(last?.options[0]?.modifiers).toMatchObject([{ price: 500 }]);
  });

  it.each(['', 'ONE,', 'THREE'])('is not found by the code "%s"', (code) => {
    const bundles = [aBundle('X', [], { bundleNavigationCode: '' }), ...menu.bundles];
    expect(() => transformKorvuBundleToDealBuilder(code, { ...menu, bundles })).toThrow(
      `Bundle ${code} not found in menu`,
    );
  });

  it('lists the upcharge of every variant on its card', () => {
    const [bundle] = menu.bundles;
    expect(
      bundle && transformKorvuBundleToDealProduct(bundle, menu.bundleChoices, menu).upcharges,
    ).toHaveLength(6);
  });
});

describe('quick-add deals', () => {
  const free = aVariantSlot('toppings', { olives: { A: 0, B: 0 }, bacon: { A: 0, B: 0 } });
  const settled = aVariantSlot('sauce', { marinara: { WHOLE_REGULAR: 0, LIGHT_SAUCE: null } });
  const menu = aMenu({
    categories: [
      aCategory(
        'deals',
        ['drink', 'pizza', 'choice', 'kept off', 'unknown'].map((bundleCode) => ({ bundleCode })),
      ),
    ],
    products: [
      aProduct(
        'cola',
        ['No Option'],
        [
          aVariant(
            'cola',
            200,
            {},
            {
              slots: [settled],
              defaultModifiers: [
                { modifierCode: 'marinara', modifierWeightCode: 'WHOLE_REGULAR', slotCode: 'sauce' },
                { modifierCode: 'unnamed', modifierWeightCode: 'OTHER', slotCode: 'sauce' },
              ],
            },
          ),
          aVariant('kept off', 200, {}, privately('access-point-Web', 'N')),
        ],
        { description: 'Cold' },
      ),
      aProduct('pizza', ['option_pizza_size'], [aVariant('pizza', 900, {}, { slots: [settled, free] })]),
    ],
    modifiers: [aModifier('marinara')],
    slots: [aSlot('sauce', { marinara: ['WHOLE_REGULAR'] })],
    bundleChoices: [
      aBundleChoice('drink', { cola: 0 }),
      aBundleChoice('pizza', { pizza: 0 }),
      aBundleChoice('choice', { cola: 0, pizza: 0 }),
      aBundleChoice('kept off', { 'kept off': 0 }),
    ],
    bundles: ['drink', 'pizza', 'choice', 'kept off', 'unknown'].map((code) =>
      aBundle(code, [{ choiceCode: code }]),
    ),
  });

  it('come with a ready cart line only when nothing is left to choose', () => {
    const deals = createDealsWithQuickAddPayload({
      menu,
      categories: menu.categories,
      occasion: 'CARRYOUT',
      bundleChoices: menu.bundleChoices,
      isPreviewMode: false,
    });
    expect(deals.map(({ id, quickAddPayload }) => [id, quickAddPayload !== null])).toEqual([
      ['drink', true],
      ['pizza', false],
      ['choice', false],
      ['kept off', false],
      ['unknown', false],
    ]);
    const modifier = { modifiers: [], slotCode: 'sauce', type: 'MODIFIER' };
    expect(deals[0]?.quickAddPayload).toEqual({
      id: 'drink',
      name: 'drink name',
      quantity: 1,
      type: 'DISCOUNT',
      modifiers: [
        {
          description: '',
          id: 'drink',
          name: 'drink name',
          type: 'STEP',
          modifiers: [
            {
              description: 'Cold',
              id: 'cola',
              name: 'cola name',
              quantity: 1,
              type: 'PRODUCT',
              variantCode: 'cola',
              modifiers: [
                {
                  ...modifier,
                  id: 'marinara',
                  name: 'marinara name',
                  placement: 'WHOLE',
                  portion: 'REGULAR',
                  weightCode: 'WHOLE_REGULAR',
                },
                { ...modifier, id: 'unnamed', weightCode: 'OTHER' },
              ],
            },
          ],
        },
      ],
    });
  });
});
