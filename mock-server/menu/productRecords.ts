/*
 * Expands compact rows into the full product records of the mock menu. `buildProduct` takes one
 * `ProductRow`, passes each of its variants through `buildVariant`, and gives fixed values to the
 * fields that a row can't set. The helpers from `slotEntry` on make the nested parts of a row,
 * which `buildVariant` then puts into the record unchanged. Variant codes are derived rather than
 * stored: `buildVariant` and `defaultVariantCode` both go through `variantCodeOf`, so the default
 * is spelled the same way as the variant it points to.
 */
import {
  always,
  codeTail,
  deliveryPartnerPicture,
  noDistinctAttributes,
  privateMetafield,
  shortLabel,
  tile,
  usd,
} from './records';

export type VariantRow = {
  size: string;
  /** The crust, base, flavor or seasoning that goes with the size. */
  other?: string;
  /**
   * In cents, because `usd` passes the number through unscaled: 649 is $6.49.
   */
  price: number;
  slots?: ReturnType<typeof slotEntry>[];
  defaults?: ReturnType<typeof preselected>[];
  /** Sold only in deals, or only in the lineup. */
  soldAs?: 'bundlesOnly' | 'dealZestors';
  nutrition?: ReturnType<typeof shortNutrition> | ReturnType<typeof longNutrition>;
};

export type ProductRow = {
  /**
   * The class and the product joined by a bar, as in "CLSS070A|PROD525BS". The bar and the four
   * letters before the product's number are needed, since the variant codes are cut out of this
   * string by position.
   */
  code: string;
  name: string;
  /** The option type of the size. If there is a crust, base, flavor or seasoning, its option type comes first. */
  options: [size: string] | [other: string, size: string];
  /**
   * The order matters: the first variant is the default unless `defaultVariant` says otherwise.
   */
  variants: VariantRow[];
  description: string;
  /** Only the tile by default. */
  pictures?: 'none' | 'partners' | 'all';
  /**
   * Null is passed on as null, while leaving it out gives an empty string.
   */
  legalText?: null;
  promoTags?: string[];
  brandTags?: string[];
  regulatoryTags?: string[];
  longDescription?: string;
  /** Its size, followed by its other value. By default, the first variant; null for none. */
  defaultVariant?: string | null;
};

export function buildProduct(row: ProductRow) {
  // A name that is already short enough comes back unchanged and is then repeated as the
  // metafield's description. "Cheese Sticks" has 13 characters, becomes "Chees Stick", and gets an
  // empty description.
  const short = shortLabel(row.name);
  const variants = row.variants.map((variant) => buildVariant(row, variant));
  return {
    name: row.name,
    slug: null,
    images: productPictures(row),
    options: row.options,
    variants,
    brandTags: row.brandTags ?? [],
    legalText: row.legalText === null ? null : '',
    promoTags: row.promoTags ?? [],
    metafields: [],
    description: row.description,
    productCode: row.code,
    availability: always(),
    regulatoryTags: row.regulatoryTags ?? [],
    privateMetafields: [
      privateMetafield('short-description', short, short === row.name ? short : ''),
      ...(row.longDescription ? [privateMetafield('long-description', row.longDescription, '')] : []),
    ],
    defaultVariantCode: defaultVariantCode(row),
    nutritionInformation: [],
    ...noDistinctAttributes,
    disableSpecialInstructions: false,
  };
}

/** Builds a code such as "variant_CLSS001_129S_SIZE060L_BASE020H" from the class, the product, the size and crust. */
export function variantCodeOf(productCode: string, size: string, other?: string): string {
  // Keeps seven characters, so the letter after the class number is dropped: "CLSS070A" gives
  // "CLSS070".
  const itemClass = productCode.slice(0, 'CLSS000'.length);
  const product = codeTail(productCode).slice('PROD'.length).replaceAll('_', '');
  // `filter` removes a missing `other`, so the code has no trailing underscore:
  // "variant_CLSS070_525BS_SIZE185O".
  return ['variant', itemClass, product, size, other].filter(Boolean).join('_');
}

function buildVariant(product: ProductRow, row: VariantRow) {
  // Here the class keeps its final letter, unlike in `variantCodeOf`, because option values are
  // named like "CLSS070A|SIZE185O".
  const itemClass = product.code.slice(0, product.code.indexOf('|'));
  // Must run in the same order as `product.options`, because the two are matched by position
  // below. A product with two options therefore needs `other` on each of its variants.
  const values = row.other ? [row.other, row.size] : [row.size];
  return {
    name: null,
    slug: null,
    price: usd(row.price),
    slots: row.slots ?? [],
    images: variantPictures(product),
    brandTags: [],
    promoTags: [],
    metafields: [],
    modifiable: true,
    pricingMode: 'FIXED',
    variantCode: variantCodeOf(product.code, row.size, row.other),
    availability: always(),
    regulatoryTags: [],
    defaultModifiers: row.defaults ?? [],
    privateMetafields: row.soldAs ? [privateMetafield(row.soldAs, 'Y', '')] : [],
    pricingModeSettings: null,
    nutritionInformation: row.nutrition ? [row.nutrition] : [],
    selectedOptionValues: product.options.map((optionTypeCode, position) => ({
      optionTypeCode,
      optionValueCode: `${itemClass}|${values[position]}`,
    })),
    maxCartQuantityAllowed: null,
    ...noDistinctAttributes,
    maxAllowedModifierWeight: null,
  };
}

function defaultVariantCode(row: ProductRow): string | null {
  if (row.defaultVariant === null) return null;
  const first = row.variants[0];
  // "SIZE050M BASE558CL" splits into the size and the other value. Without a `defaultVariant`,
  // both come from the first variant.
  const [size = first?.size ?? '', other] = row.defaultVariant?.split(' ') ?? [first?.size, first?.other];
  return variantCodeOf(row.code, size, other);
}

function productPictures({ code, name, pictures }: ProductRow) {
  if (pictures === 'none') return [];
  // Both 'partners' and 'all' get here with the partner pictures; leaving `pictures` out gives
  // none of them.
  const partners = pictures
    ? [deliveryPartnerPicture('DOORDASH', code, name), deliveryPartnerPicture('UBEREATS', code, name)]
    : [];
  return pictures === 'partners' ? partners : [...partners, tile(code, name)];
}

/**
 * Differs from the product's own pictures: a variant gets no UBEREATS picture, and it keeps its
 * tile even when `pictures` is 'partners'.
 */
function variantPictures({ code, name, pictures }: ProductRow) {
  if (pictures === 'none') return [];
  return [...(pictures ? [deliveryPartnerPicture('DOORDASH', code, name)] : []), tile(code, name)];
}

/** A slot of one variant: how much can be chosen from it, and which modifiers have a price or are excluded. */
export function slotEntry(
  slotCode: string,
  [minModifierWeight, maxModifierWeight]: [min: number, max: number],
  modifiers: SlotModifier[] = [],
  weightPriceRanges: ReturnType<typeof includedUnits> = [],
) {
  return { slotCode, modifiers, maxModifierWeight, minModifierWeight, weightPriceRanges };
}

type SlotModifier = ReturnType<typeof priced> | ReturnType<typeof pricedAmount> | ReturnType<typeof excluded>;

export function priced(modifierCode: string, modifierWeightCode: string, price: number) {
  const weight = {
    price: usd(price),
    modifierWeightCode,
    nutritionInformation: [],
    isExcludedFromVariant: false,
  };
  return { weights: [weight], modifierCode };
}

/**
 * The short form of `priced`: the weight has no nutrition list and no exclusion flag.
 */
export function pricedAmount(modifierCode: string, modifierWeightCode: string, price: number) {
  return { weights: [{ price: usd(price), modifierWeightCode }], modifierCode };
}

/**
 * Excludes a modifier weight by weight, so a weight code that isn't passed in stays unmentioned in
 * the result.
 */
export function excluded(modifierCode: string, weightCodes: readonly string[]) {
  return {
    weights: weightCodes.map((modifierWeightCode) => ({ modifierWeightCode, isExcludedFromVariant: true })),
    modifierCode,
  };
}

/** The first `included` units of weight are included in the variant's price. Each further unit costs `unitPrice`. */
export function includedUnits(included: number, unitPrice: number) {
  const open = {
    price: usd(unitPrice),
    rangeEnd: null,
    rangeStart: included,
    applyModifierWeightUpcharge: true,
  };
  const free = { price: usd(0), rangeEnd: included, rangeStart: 0, applyModifierWeightUpcharge: true };
  // With 2 units included at a price of 150, the ranges are 0 to 2 for nothing and 2 upwards for
  // 150. With 0 included, the free range would be empty, so only the open one is returned.
  return included > 0 ? [free, open] : [open];
}

/**
 * The default weight suits pizza toppings. A slot whose modifiers are simply chosen or not needs
 * 'NONE' passed in.
 */
export function preselected(slotCode: string, modifierCode: string, modifierWeightCode = 'WHOLE_REGULAR') {
  return { slotCode, modifierCode, modifierWeightCode };
}

/**
 * `portion` is a string here but a number in `longNutrition`, so code that reads either shape has
 * to accept both.
 */
export function shortNutrition(calories: number, servings: string, unit: string, units: string) {
  return { calories, servings, unit, units, portion: '0' };
}

/**
 * Written out by hand because it contains itself: a dip served with a side is a nested entry of
 * the same shape.
 */
type LongNutrition = {
  calories: number;
  servings: string;
  unit: string;
  portion: number;
  units: string;
  name: string;
  additionalNutrition: LongNutrition[];
};

export function longNutrition(
  calories: number,
  servings: string,
  unit: string,
  units = '',
  name = '',
  additionalNutrition: LongNutrition[] = [],
): LongNutrition {
  return { calories, servings, unit, portion: 0, units, name, additionalNutrition };
}
