import type {
  KorvuBundle,
  KorvuBundleChoice,
  KorvuCategory,
  KorvuMenu,
  KorvuModifier,
  KorvuOptionValue,
  KorvuProduct,
  KorvuSlot,
  KorvuVariant,
  KorvuVariantSlot,
  Money,
} from '../model/korvuMenu';
import type { MenuModifier } from '../model/menu';

/* For tests: a small menu document, and functions that create single records. */

export const usd = (amount: number): Money => ({ amount, currencyCode: 'USD' });

export const privately = (key: string, value: string) => ({ privateMetafields: [{ key, value }] });

const metafields = { metafields: [], privateMetafields: [] };

/** `values` gives the variant's option values by option type. */
export function aVariant(
  variantCode: string,
  amount: number,
  values: Record<string, string> = {},
  fields: Partial<KorvuVariant> = {},
): KorvuVariant {
  return {
    ...metafields,
    variantCode,
    price: usd(amount),
    selectedOptionValues: Object.entries(values).map(([optionTypeCode, optionValueCode]) => ({
      optionTypeCode,
      optionValueCode,
    })),
    slots: [],
    defaultModifiers: [],
    nutritionInformation: [],
    ...fields,
  };
}

export function aProduct(
  productCode: string,
  options: string[],
  variants: KorvuVariant[],
  fields: Partial<KorvuProduct> = {},
): KorvuProduct {
  return {
    ...metafields,
    productCode,
    name: `${productCode} name`,
    options,
    variants,
    defaultVariantCode: variants[0]?.variantCode ?? '',
    images: [],
    ...fields,
  };
}

/** `weights` gives prices by weight code for each modifier; null excludes the weight. */
export function aVariantSlot(
  slotCode: string,
  weights: Record<string, Record<string, number | null>> = {},
  fields: Partial<KorvuVariantSlot> = {},
): KorvuVariantSlot {
  return {
    slotCode,
    minModifierWeight: 0,
    maxModifierWeight: 1,
    weightPriceRanges: [],
    modifiers: Object.entries(weights).map(([modifierCode, prices]) => ({
      modifierCode,
      weights: Object.entries(prices).map(([modifierWeightCode, amount]) =>
        amount === null
          ? { modifierWeightCode, isExcludedFromVariant: true }
          : { modifierWeightCode, price: usd(amount) },
      ),
    })),
    ...fields,
  };
}

export function aModifier(modifierCode: string, fields: Partial<KorvuModifier> = {}): KorvuModifier {
  return { ...metafields, modifierCode, name: `${modifierCode} name`, images: [], ...fields };
}

export function aSlot(
  slotCode: string,
  offered: Record<string, string[]>,
  fields: Partial<KorvuSlot> = {},
): KorvuSlot {
  return {
    ...metafields,
    slotCode,
    name: `${slotCode} name`,
    modifiers: Object.entries(offered).map(([modifierCode, weights]) => ({ modifierCode, weights })),
    ...fields,
  };
}

export function aBundle(
  bundleCode: string,
  choices: Partial<KorvuBundle['choices'][number]>[] = [],
  fields: Partial<KorvuBundle> = {},
): KorvuBundle {
  return {
    ...metafields,
    bundleCode,
    name: `${bundleCode} name`,
    price: usd(1000),
    visibleOnline: true,
    redeemableOnline: true,
    availability: { schedule: [] },
    choices: choices.map((choice) => ({
      choiceCode: 'choice',
      minAllowedSelections: 1,
      maxAllowedSelections: 1,
      ...choice,
    })),
    ...fields,
  };
}

/** `upcharges` gives the cents that each variant adds. */
export function aBundleChoice(choiceCode: string, upcharges: Record<string, number>): KorvuBundleChoice {
  return {
    choiceCode,
    name: `${choiceCode} name`,
    variants: Object.entries(upcharges).map(([variantCode, amount]) => ({
      variantCode,
      upcharge: usd(amount),
    })),
  };
}

export function aCategory(
  categoryCode: string,
  items: KorvuCategory['items'],
  fields: Partial<KorvuCategory> = {},
): KorvuCategory {
  return { ...metafields, categoryCode, name: categoryCode, items, ...fields };
}

const optionTypes = {
  option_pizza_crust: ['thin', 'thick', 'glutenFree'],
  option_pizza_size: ['medium', 'large'],
  wing_flavor: ['hot', 'mild'],
  wing_size: ['six', 'twelve'],
  option_appetizer_size: ['single', 'family'],
  'No Option': ['only'],
};

const realCodes: Record<string, string> = { glutenFree: 'CLSS001P|BASE701GF' };
const realCode = (value: string): string => realCodes[value] ?? value;

export function aMenu(fields: Partial<KorvuMenu> = {}): KorvuMenu {
  return {
    categories: [],
    products: [],
    bundles: [],
    bundleChoices: [],
    modifiers: [],
    slots: [],
    optionTypes: Object.entries(optionTypes).map(([optionTypeCode, values]) => ({
      optionTypeCode,
      name: `${optionTypeCode} name`,
      values: values.map(realCode),
    })),
    optionValues: Object.values(optionTypes)
      .flat()
      .map((value): KorvuOptionValue => ({
        ...metafields,
        optionValueCode: realCode(value),
        name: `${value} name`,
        images: [],
      })),
    ...fields,
  };
}

/** A choice as the app's products and builders hold it. */
export function aChoice(id: string, fields: Partial<MenuModifier> = {}): MenuModifier {
  return { id, name: `${id} name`, displayOrder: 0, type: 'MODIFIER', ...fields };
}
