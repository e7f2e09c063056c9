/*
 * Checks the two finished menus as data, without a server. Tables at the top hold the code formats
 * and expected counts. The first suite runs once per store and builds lookups for codes, variants
 * and slot weights, which its tests share for references, prices, defaults, deals and upsells. The
 * second suite compares the menus with each other. Many tests collect the offending records and
 * expect an empty list, so a failure names all of them at once.
 */
import type { KorvuCartRecord } from 'client-core';
import { MockData } from '../mockData';
import { menuStore311016 } from './menuStore311016';
import { menuStore317022 } from './menuStore317022';
import { codeTail } from './records';

/**
 * Taken from one store's constant; `menus` then makes the compiler check that the other menu fits
 * it.
 */
type Menu = typeof menuStore311016;

/**
 * `describe.each` spreads each pair into arguments, and `%s` in the title takes the store number.
 */
const menus: ['311016' | '317022', Menu][] = [
  ['311016', menuStore311016],
  ['317022', menuStore317022],
];

const variantsOf = (menu: Menu) => menu.products.flatMap((product) => product.variants);

/** The codes of each section's records, and their format. */
const codes: [section: string, codesOf: (menu: Menu) => string[], form: RegExp][] = [
  ['slots', (menu) => menu.slots.map((slot) => slot.slotCode), /^slot_(v )?[a-z]+(_[a-z]+)*$/],
  ['bundles', (menu) => menu.bundles.map((bundle) => bundle.bundleCode), /^MEAL([A-Z]\d\d|\d{3})[A-Z\d]{2}$/],
  [
    'products',
    (menu) => menu.products.map((product) => product.productCode),
    /^CLSS\d{3}[A-Z]{1,3}\|(PROD\d{3}[A-Z]{1,2}(_CYO\d+T)?|BASE\d{3}[A-Z]{1,2})$/,
  ],
  [
    'variants',
    (menu) => variantsOf(menu).map((variant) => variant.variantCode),
    /^variant_CLSS\d{3}_\w+_SIZE\w+$/,
  ],
  [
    'modifiers',
    (menu) => menu.modifiers.map((modifier) => modifier.modifierCode),
    /^(CLSS\d{3}[A-Z]{1,3}\|TOPP\d{3,4}[A-Z]{1,2}|modifier_pizza_cheese|CLSS\d{3}[A-Z]{1,2}\|TOPP\d{4}[A-Z\d]{1,2})$/,
  ],
  [
    'categories',
    (menu) => menu.categories.map((category) => category.categoryCode),
    /^(deals|lineup|partyofone|melts|sides|desserts|dips|drinks|pasta|pizza|wings)$/,
  ],
  [
    'optionTypes',
    (menu) => menu.optionTypes.map((type) => type.optionTypeCode),
    /^([a-z]+(_[a-z]+)+|No Option)$/,
  ],
  [
    'optionValues',
    (menu) => menu.optionValues.map((value) => value.optionValueCode),
    /^CLSS\d{3}[A-Z]{1,3}\|(SIZE|BASE|PROD)\d{3}[A-Z\d]{1,2}$/,
  ],
  ['bundleChoices', (menu) => menu.bundleChoices.map((choice) => choice.choiceCode), /^[1-9]\d{0,2}$/],
  [
    'modifierWeights',
    (menu) => menu.modifierWeights.map((weight) => weight.modifierWeightCode),
    /^((WHOLE|LEFT|RIGHT)_(EXTRA|REGULAR)|NONE|CLSS001P\|TOPP\d{3}[A-Z]{2})$/,
  ],
];

/** The expected number of records in each menu. */
const counts: [string, at311016: number, at317022: number][] = [
  ['slots', 16, 17],
  ['bundles', 77, 71],
  ['categories', 11, 11],
  ['optionTypes', 17, 17],
  ['modifierWeights', 12, 12],
  ['upsells', 14, 12],
  ['deals', 72, 71],
  ['lineup', 28, 28],
  ['partyofone', 25, 25],
  ['melts', 6, 6],
  ['sides', 19, 15],
  ['desserts', 10, 11],
  ['dips', 3, 3],
  ['drinks', 14, 16],
  ['pasta', 12, 12],
  ['pizza', 20, 23],
  ['wings', 2, 2],
  ['slot_pizza_toppings', 24, 22],
  ['slot_pizza_sauce', 12, 6],
  ['slot_appetizer_dip_cup', 10, 10],
  ['slot_ardelo_extra_dip_sauce', 13, 12],
  ['option_pizza_crust', 20, 20],
  ['option_pizza_size', 18, 18],
  ['option_carryout_drinks_size', 26, 26],
  ['option_appetizer_size', 28, 28],
  ['wing_flavor', 29, 29],
  ['wing_size', 21, 21],
  ['option_soft_drinks_size', 21, 0],
  ['option_no_tax_beverages_size', 0, 5],
  ['choice 61', 73, 69],
  ['choice 140', 14, 13],
  ['choice 382', 14, 14],
  ['choice 66', 16, 14],
  ['choice 201', 7, 7],
  ['choice 44', 10, 10],
  ['choice 10', 4, 4],
];

/**
 * Puts sections, categories, slots, option types and choices into one map by name, so that
 * `counts` can be a flat table. A later entry replaces an earlier one of the same name. Text
 * sections such as `menuId` contribute their length in characters, which has no use here.
 */
function countsOf(menu: Menu): Map<string, number> {
  return new Map<string, number>([
    ...Object.entries(menu).map(([section, records]) => [section, records.length] as const),
    ...menu.categories.map((category) => [category.categoryCode, category.items.length] as const),
    ...menu.slots.map((slot) => [slot.slotCode, slot.modifiers.length] as const),
    ...menu.optionTypes.map((type) => [type.optionTypeCode, type.values.length] as const),
    ...menu.bundleChoices.map((choice) => [`choice ${choice.choiceCode}`, choice.variants.length] as const),
  ]);
}

describe.each(menus)('the menu of store %s', (store, menu) => {
  const known = new Map(codes.map(([section, codesOf]) => [section, new Set(codesOf(menu))]));
  // Comparing with `true` makes an unknown section answer false as well, so a misspelled section
  // shows up as missing records.
  const knows = (section: string, code: string) => known.get(section)?.has(code) === true;
  const variants = new Map(variantsOf(menu).map((variant) => [variant.variantCode, variant]));
  // The key joins slot and modifier, because the same modifier can have different weights in
  // different slots.
  const weightsInSlot = new Map(
    menu.slots.flatMap((slot) =>
      slot.modifiers.map(
        ({ modifierCode, weights }) => [`${slot.slotCode} ${modifierCode}`, weights] as const,
      ),
    ),
  );
  const slotOffers = (slotCode: string, modifierCode: string, weight: string) =>
    weightsInSlot.get(`${slotCode} ${modifierCode}`)?.includes(weight) === true;

  it('has its sections in the order of the gateway', () => {
    // Compared as one string because `toEqual` ignores the order of an object's keys.
    expect(Object.keys(menu).join(' ')).toBe(
      'name slots bundles products modifiers categories optionTypes optionValues bundleChoices modifierWeights menuId updated upsells',
    );
  });

  it('has the expected number of records', () => {
    const found = countsOf(menu);
    const column = store === '311016' ? 1 : 2;
    // An option type that is missing counts as 0, which is how store 317022 passes with no
    // `option_soft_drinks_size`. Names are kept beside the numbers so that a difference can be
    // read from the failure.
    expect(counts.map(([name]) => [name, found.get(name) ?? 0])).toEqual(
      counts.map((row) => [row[0], row[column]]),
    );
  });

  it.each(codes)('has a unique and well-formed code for every record of %s', (_section, codesOf, form) => {
    const all = codesOf(menu);
    // `indexOf` finds the first occurrence, so of the codes A, B, A the third is reported as a
    // duplicate while the first passes.
    expect(all.filter((code, position) => !form.test(code) || all.indexOf(code) !== position)).toEqual([]);
  });

  it('refers only to records that it has', () => {
    // Gathers text instead of asserting at once, so that one broken reference doesn't hide the
    // others.
    const missing: string[] = [];
    const check = (section: string, code: string, by: string) => {
      if (!knows(section, code)) missing.push(`${by} names ${section} ${code}`);
    };

    for (const slot of menu.slots)
      for (const { modifierCode, weights } of slot.modifiers) {
        check('modifiers', modifierCode, slot.slotCode);
        weights.forEach((weight) => check('modifierWeights', weight, slot.slotCode));
      }
    // 'No Option' is a placeholder without a record among the option values, hence the exception.
    for (const type of menu.optionTypes)
      for (const value of type.values)
        if (value !== 'No Option') check('optionValues', value, type.optionTypeCode);
    for (const modifier of menu.modifiers)
      for (const { variantCodes } of modifier.nutritionInformation)
        variantCodes.forEach((code) => check('variants', code, modifier.modifierCode));
    for (const choice of menu.bundleChoices)
      choice.variants.forEach(({ variantCode }) =>
        check('variants', variantCode, `choice ${choice.choiceCode}`),
      );
    for (const bundle of menu.bundles)
      for (const { choiceCode, defaultVariantCodes } of bundle.choices) {
        check('bundleChoices', choiceCode, bundle.bundleCode);
        // A default has to be offered by this very choice; existing elsewhere in the menu isn't
        // enough. With an unknown choice the list is empty, so its defaults are reported too.
        const offered = menu.bundleChoices.find((choice) => choice.choiceCode === choiceCode)?.variants ?? [];
        for (const code of defaultVariantCodes)
          if (!offered.some((variant) => variant.variantCode === code))
            missing.push(`${bundle.bundleCode} starts with ${code}`);
      }
    // Items point to different kinds of records, and `in` tells which code an item has.
    for (const category of menu.categories)
      for (const item of category.items) {
        if ('bundleCode' in item) check('bundles', item.bundleCode, category.categoryCode);
        if ('productCode' in item) check('products', item.productCode, category.categoryCode);
        if ('variantCode' in item) check('variants', item.variantCode, category.categoryCode);
      }
    expect(missing).toEqual([]);
  });

  it('prices and preselects only what the slots of a variant offer', () => {
    // The first half looks for prices on a weight that the slot doesn't offer. The second looks
    // for defaults whose slot is absent from the variant or doesn't offer that modifier and
    // weight. Both use the menu's slot records as the reference.
    const wrong = variantsOf(menu).flatMap(({ variantCode, slots, defaultModifiers }) => [
      ...slots.flatMap((slot) =>
        slot.modifiers.flatMap(({ modifierCode, weights }) =>
          weights
            .filter((weight) => !slotOffers(slot.slotCode, modifierCode, weight.modifierWeightCode))
            .map((weight) => `${variantCode} prices ${modifierCode} ${weight.modifierWeightCode}`),
        ),
      ),
      ...defaultModifiers
        .filter(
          ({ slotCode, modifierCode, modifierWeightCode }) =>
            !slots.some((slot) => slot.slotCode === slotCode) ||
            !slotOffers(slotCode, modifierCode, modifierWeightCode),
        )
        .map(({ modifierCode }) => `${variantCode} comes with ${modifierCode}`),
    ]);
    expect(wrong).toEqual([]);
  });

  it('never preselects what a variant excludes', () => {
    // One excluded weight is enough to count the modifier as excluded, even if the default uses
    // another weight. The `in` check is there because not all weight records declare the property.
    const contradictions = variantsOf(menu).filter(({ slots, defaultModifiers }) =>
      defaultModifiers.some((chosen) =>
        slots.some(
          ({ slotCode, modifiers }) =>
            slotCode === chosen.slotCode &&
            modifiers.some(
              ({ modifierCode, weights }) =>
                modifierCode === chosen.modifierCode &&
                weights.some((weight) => 'isExcludedFromVariant' in weight && weight.isExcludedFromVariant),
            ),
        ),
      ),
    );
    expect(contradictions).toEqual([]);
  });

  it('builds each variant from its product’s options, size first in the code', () => {
    const types = new Map(menu.optionTypes.map((type) => [type.optionTypeCode, type.values]));
    const wrong = menu.products.flatMap((product) => {
      const [itemClass = '', part = ''] = product.productCode.split('|');
      // `CLSS080D|PROD830CB` gives `variant_CLSS080_830CB`: the class is cut to seven characters
      // and PROD or BASE is dropped. Underscores inside the part are removed, so PROD010B_CYO11T
      // becomes 010BCYO11T and an underscore in a variant code separates its parts and nothing
      // else.
      const start = `variant_${itemClass.slice(0, 7)}_${part.slice(4).replaceAll('_', '')}`;
      return product.variants
        .filter(({ variantCode, selectedOptionValues }) => {
          const listed = selectedOptionValues.every(({ optionTypeCode, optionValueCode }) =>
            types.get(optionTypeCode)?.includes(optionValueCode),
          );
          // The selected values end with the size, while the code has it first. A melt with
          // BASE434TM and SIZE961ML therefore ends in `SIZE961ML_BASE434TM`.
          const values = selectedOptionValues.map((value) => codeTail(value.optionValueCode)).reverse();
          return !listed || variantCode !== [start, ...values].join('_');
        })
        .map((variant) => variant.variantCode);
    });
    expect(wrong).toEqual([]);
    // Null is allowed and means that the product has no default variant, as with the still water.
    const strayDefaults = menu.products.filter(
      ({ defaultVariantCode, variants: own }) =>
        defaultVariantCode !== null && !own.some((variant) => variant.variantCode === defaultVariantCode),
    );
    expect(strayDefaults).toEqual([]);
  });

  it('has unique names for the choices within a group, and the same name for a choice in every class', () => {
    // Placeholders such as 'No Option' have no name here and become undefined. One of them in a
    // group passes, but two would count as a repeated name.
    const nameOf = new Map([
      ...menu.optionValues.map((value) => [value.optionValueCode, value.name] as const),
      ...menu.modifiers.map((modifier) => [modifier.modifierCode, modifier.name] as const),
    ]);
    const groups = [
      ...menu.optionTypes.map((type) => type.values),
      ...menu.slots.map((slot) => slot.modifiers.map((modifier) => modifier.modifierCode)),
    ].map((group) => group.map((code) => nameOf.get(code)));
    expect(groups.filter((names) => new Set(names).size < names.length)).toEqual([]);

    const namesByChoice = new Map<string, Set<string>>();
    // The same size or crust appears under several item classes. Grouping by the end of the code
    // brings those records together, and a set with two names reveals a mismatch.
    for (const { optionValueCode, name } of menu.optionValues) {
      const choice = codeTail(optionValueCode);
      namesByChoice.set(choice, (namesByChoice.get(choice) ?? new Set()).add(name));
    }
    expect([...namesByChoice].filter(([, names]) => names.size > 1)).toEqual([]);
  });

  it('has short labels that a cash register can print', () => {
    const labels = [...menu.products, ...menu.optionValues, ...menu.modifiers].flatMap((record) =>
      record.privateMetafields
        .filter((field) => field.key === 'short-description')
        .map((field) => field.value),
    );
    // Two to eleven characters from a small set. Deals aren't part of this check; theirs allows up
    // to twelve.
    expect(labels.filter((label) => !/^[\w $\-./]{2,11}$/.test(label))).toEqual([]);
  });

  it('lists a variant at most once in the calories of a modifier, with others of the same size and crust', () => {
    const wrong = menu.modifiers.filter(({ nutritionInformation }) => {
      // The first three parts are the word "variant", the class and the product, so
      // `variant_CLSS001_230MV_SIZE961ML_BASE434TM` leaves `SIZE961ML_BASE434TM`. That holds only
      // because product parts contain no underscore in variant codes.
      const sizesAndCrusts = nutritionInformation.map(({ variantCodes }) => [
        ...new Set(variantCodes.map((code) => code.split('_').slice(3).join('_'))),
      ]);
      // The first condition rejects an entry that mixes sizes or crusts, or has no variants. The
      // second rejects two entries for the same size and crust, which would leave two calorie
      // values for one variant.
      return (
        sizesAndCrusts.some((own) => own.length !== 1) ||
        new Set(sizesAndCrusts.flat()).size < sizesAndCrusts.length
      );
    });
    expect(wrong.map((modifier) => modifier.modifierCode)).toEqual([]);
  });

  it('divides the price of each deal among its selections, to the cent', () => {
    const wrong = menu.bundles.filter(({ price, choices }) => {
      const parts = choices.map((choice) => choice.allocatedPrices.map((part) => part.amount));
      const total = parts.flat().reduce((sum, part) => sum + part, 0);
      // Amounts are whole cents, so the total can be compared exactly. For 1849 cents over '45x2'
      // the parts must be 925 and 924: they add up and differ by one. A part of zero passes only
      // in a free deal. A choice without parts slips past the minimum and maximum, but fails the
      // comparison with its first allocated price.
      return (
        total !== price.amount ||
        parts.flat().some((part) => part < 0 || (part === 0 && price.amount > 0)) ||
        parts.some((own) => Math.max(...own) - Math.min(...own) > 1) ||
        choices.some(
          (choice) =>
            choice.allocatedPrice.amount !== choice.allocatedPrices[0]?.amount ||
            choice.allocatedPrices.length !== choice.maxAllowedSelections,
        )
      );
    });
    expect(wrong.map((bundle) => bundle.bundleCode)).toEqual([]);
  });

  it('has unique codes for every deal, except for free ones', () => {
    const wrong = menu.bundles.filter(({ bundleCode, bundleNavigationCode, price, promoTags, ...bundle }) => {
      // Splitting an empty string gives one empty entry, which `filter(Boolean)` removes;
      // otherwise a deal without aliases would fail the format.
      const aliases = bundleNavigationCode.split(',').filter(Boolean);
      const isFree = price.amount === 0;
      // Aliases may repeat between deals but not equal a bundle code, since a link with it would
      // then fit two things. A paid deal needs exactly one promo tag and a free one none, and
      // whatever is visible online must be redeemable there.
      return (
        aliases.some((alias) => !/^[A-Z\d]+$/.test(alias) || knows('bundles', alias)) ||
        (isFree && (aliases.length > 0 || bundle.visibleOnline || !bundle.redeemableOnline)) ||
        promoTags.length !== (isFree ? 0 : 1) ||
        (bundle.visibleOnline && !bundle.redeemableOnline) ||
        bundle.privateMetafields.some(({ value }) => value.length > 12)
      );
    });
    expect(wrong.map((bundle) => bundle.bundleCode)).toEqual([]);
  });

  it('has the same upcharge for a variant in every choice, and upcharges only for a pizza’s crust or recipe', () => {
    const upcharges = new Map<string, Set<number>>();
    // Collects the amounts by variant over all choices, so a set with two entries means that the
    // same variant costs more in one deal step than in another.
    for (const choice of menu.bundleChoices)
      for (const { variantCode, upcharge } of choice.variants)
        upcharges.set(variantCode, (upcharges.get(variantCode) ?? new Set()).add(upcharge.amount));
    expect([...upcharges].filter(([, amounts]) => amounts.size > 1)).toEqual([]);

    // Returns the distinct amounts among the matching variants. An expected `[300]` thus needs at
    // least one match, and a pattern that no longer matches anything fails instead of passing
    // unnoticed.
    const amountsBy = (pattern: RegExp) => [
      ...new Set(
        [...upcharges].filter(([code]) => pattern.test(code)).flatMap(([, amounts]) => [...amounts]),
      ),
    ];
    // The negative lookbehinds leave out variants whose product part ends in CYO3T or CYO1T. The
    // latter are expected to cost nothing extra in the SIZE99 sizes, so they are counted under
    // `everythingElse`.
    expect({
      stuffed: amountsBy(/SIZE060L_BASE431S$/),
      pan: amountsBy(/(?<!CYO3T)_SIZE060L_BASE015P$/),
      otherCrusts: amountsBy(/SIZE060L_BASE(020H|010T|435TV)$/),
      boxRecipes: amountsBy(/(?<!CYO1T)_SIZE99\w+_BASE917RP$/),
      everythingElse: amountsBy(/CYO1T_SIZE99|^variant_CLSS(?!001)/),
    }).toEqual({
      stuffed: [300],
      pan: [store === '311016' ? 200 : 100],
      otherCrusts: [0],
      boxRecipes: [300],
      everythingElse: [0],
    });
  });

  it('suggests only dips that are in the first slot of their product', () => {
    for (const { korvuProductCode, korvuVariantCode, korvuSlotCode, korvuModifierCode } of menu.upsells) {
      expect(known.get('products')).toContain(korvuProductCode);
      if (korvuVariantCode) expect(variants.get(korvuVariantCode)).toBeDefined();
      // An upsell without a slot suggests a product alone, and the dip checks don't apply to it.
      if (!korvuSlotCode) continue;
      const product = menu.products.find((one) => one.productCode === korvuProductCode);
      // Position matters here: the upsell must name the product's first variant and that variant's
      // first slot. Reordering the variants or slots of a product can break it although no code
      // changes.
      expect(product?.variants[0]?.variantCode).toBe(korvuVariantCode);
      expect(product?.variants[0]?.slots[0]?.slotCode).toBe(korvuSlotCode);
      expect(product?.variants[0]?.slots[0]?.modifiers.map((one) => one.modifierCode)).toContain(
        korvuModifierCode,
      );
    }
  });

  it('contains every pizza in the store’s canned carts, with its toppings', () => {
    // The round trip through JSON reduces the mock data to plain values, which can then take the
    // cart type without matching the declared types of the mocks.
    const carts: { cart?: KorvuCartRecord }[] = JSON.parse(JSON.stringify(Object.values(MockData)));
    const lines = carts
      .filter(({ cart }) => cart?.storeNumber === store)
      .flatMap(({ cart }) => cart?.lineItems ?? [])
      .flatMap(({ configuredProduct }) => configuredProduct ?? []);
    // Without this, a store with no carts would skip the loop and pass with nothing checked.
    expect(lines.length).toBeGreaterThan(0);
    for (const line of lines) {
      const product = menu.products.find((one) => one.productCode === line.productCode);
      // Menu and carts may write the apostrophe differently, so both are brought to the straight
      // form. Only the first one in a name is replaced.
      expect(product?.name.replace('’', "'")).toBe(line.name.replace('’', "'"));
      const variant = variants.get(line.variantCode);
      // One amount for all lines: a canned cart with a pizza at another menu price needs a change
      // here.
      expect(variant?.price.amount).toBe(1779);
      for (const slot of line.selectedModifiers ?? [])
        for (const { modifierCode, weight } of slot.modifiers ?? [])
          expect(slotOffers(slot.slotCode, modifierCode, weight.modifierWeightCode)).toBe(true);
    }
  });
});

describe('the two menus', () => {
  it('have their records in the same order', () => {
    for (const [section, codesOf] of codes) {
      const [first, second] = menus.map(([, menu]) => codesOf(menu));
      // Records that one store lacks are dropped from both lists, so just the relative order of
      // the common ones counts. The section goes into the comparison to show up in a failure.
      const shared = (own: string[] = [], other: string[] = []) => own.filter((code) => other.includes(code));
      expect([section, shared(first, second)]).toEqual([section, shared(second, first)]);
    }
  });

  it('have the same products, apart from a few differences', () => {
    // The comparison isn't symmetrical. Products and variants that store 317022 lacks are ignored,
    // but a variant that it has in addition makes the product count as changed. The JSON text also
    // depends on the order of fields and arrays.
    const changed = menuStore311016.products.filter((product) => {
      const other = menuStore317022.products.find((one) => one.productCode === product.productCode);
      if (!other) return false;
      const otherVariants = new Map(other.variants.map((variant) => [variant.variantCode, variant]));
      const sharedVariants = product.variants.filter((variant) => otherVariants.has(variant.variantCode));
      return JSON.stringify({ ...product, variants: sharedVariants }) !== JSON.stringify(other);
    });
    // In menu order. The still water, PROD195PR, is here because it costs 200 cents at store
    // 311016 and 199 at the other.
    expect(changed.map((product) => codeTail(product.productCode))).toEqual([
      'PROD010B_CYO11T',
      // All wings and dip cups list the store's own range of sauces.
      'BASE515BO',
      'BASE831TD',
      'PROD911CB',
      'PROD033XD',
      'PROD339XS',
      'PROD195PR',
    ]);
  });

  it('agree on every deal that both have, except for the price of one', () => {
    // Names and descriptions are left out on purpose of the comparison, as a deal can have another
    // name at store 317022. What must agree is what it costs, contains and how it can be redeemed.
    const terms = (menu: Menu) =>
      new Map(
        menu.bundles.map((bundle) => [
          bundle.bundleCode,
          JSON.stringify([
            bundle.price,
            bundle.choices,
            bundle.availability,
            bundle.bundleNavigationCode,
            bundle.privateMetafields,
            bundle.visibleOnline,
            bundle.redeemableOnline,
          ]),
        ]),
      );
    const second = terms(menuStore317022);
    const changed = [...terms(menuStore311016)].filter(
      ([code, own]) => second.has(code) && second.get(code) !== own,
    );
    // Its price is 2699 at one store and 2799 at the other, and its shares differ accordingly.
    expect(changed.map(([code]) => code)).toEqual(['MEAL305TD']);
  });
});
