import {
  DipProductCodes,
  type ConfiguredProduct,
  type KorvuProduct,
  type KorvuVariant,
  type SelectedModifierInput,
} from 'client-core';
import type { StoreMenu } from './storeMenu';

type Selection = { product: KorvuProduct; variant: KorvuVariant; modifiers: SelectedModifierInput[] };

/** The app neither offers nor charges the modifiers of these slots. */
const uncharged = new Set([
  'slot_appetizer_dip_cup_bundle',
  'slot_appetizer_topping',
  'slot_ardelo_fries_options',
  'slot_carryout_drinks_preference',
  'slot_dessert_dip_cup',
]);

/** The price of one unit in whole cents: the variant, its modifiers, and the toppings that aren't included. */
export function productPrice({ product, variant, modifiers }: Selection): number {
  const charged = modifiers.filter((modifier) => !uncharged.has(modifier.slotCode));
  const bySlot = variant.slots.map((slot) => {
    const chosen = charged.filter((modifier) => modifier.slotCode === slot.slotCode);
    const weight = sum(chosen, ({ modifierWeightCode }) => {
      const { isHalf, portion } = weightOf(modifierWeightCode);
      return (isHalf ? 0.5 : 1) * portion;
    });
    const last = slot.weightPriceRanges.at(-1);
    const beyond = last ? Math.max(0, weight - last.rangeStart) * (last.price.amount ?? 0) : 0;
    return sum(chosen, (modifier) => modifierPrice(variant, modifier)) + beyond;
  });
  // A dip costs as much as its flavor. The cup itself isn't charged separately.
  const isDip = DipProductCodes.has(product.productCode) && charged.length > 0;
  const base = isDip ? 0 : (variant.price.amount ?? 0);
  return Math.round(base + sum(bySlot, (amount) => amount));
}

export function modifierPrice(variant: KorvuVariant, modifier: SelectedModifierInput): number {
  const weight = variant.slots
    .find((slot) => slot.slotCode === modifier.slotCode)
    ?.modifiers.find((candidate) => candidate.modifierCode === modifier.modifierCode)
    ?.weights.find((candidate) => candidate.modifierWeightCode === modifier.modifierWeightCode);
  return weight && !weight.isExcludedFromVariant ? (weight.price?.amount ?? 0) : 0;
}

/** What a selection adds to the price of a deal. */
export function dealUpcharge(menu: StoreMenu, choiceCode: string, selection: Selection): number {
  const { product, variant, modifiers } = selection;
  const kind = productKind(product);
  if (kind === 'MELT') return 0;
  if (kind === 'WINGS')
    return variantUpcharge(menu, choiceCode, firstOfSameSize(menu, choiceCode, selection));
  const own = variantUpcharge(menu, choiceCode, variant);
  return kind === 'PIZZA' ? own + pizzaExtras(variant, modifiers) : own;
}

export function productKind({ options }: KorvuProduct): 'PIZZA' | 'MELT' | 'WINGS' | 'PRODUCT' {
  if (options.some((code) => code.startsWith('option_pizza_melt'))) return 'MELT';
  if (options.some((code) => code.startsWith('option_pizza'))) return 'PIZZA';
  return options.some((code) => code.startsWith('wing_')) ? 'WINGS' : 'PRODUCT';
}

/** In a deal, an extra portion counts as one more topping, even on half of the pizza. */
function pizzaExtras(variant: KorvuVariant, modifiers: SelectedModifierInput[]): number {
  const cheese = sum(modifiers, (modifier) =>
    modifier.slotCode === 'slot_pizza_cheese' ? modifierPrice(variant, modifier) : 0,
  );
  const toppings = modifiers.filter((modifier) => modifier.slotCode === 'slot_pizza_toppings');
  const count = sum(toppings, ({ modifierWeightCode }) => {
    const { isHalf, portion } = weightOf(modifierWeightCode);
    return (isHalf ? 0.5 : 1) + (portion === 2 ? 1 : 0);
  });
  const open = variant.slots
    .find((slot) => slot.slotCode === 'slot_pizza_toppings')
    ?.weightPriceRanges.find((range) => range.rangeEnd === null);
  return cheese + (open ? Math.max(0, count - open.rangeStart) * (open.price.amount ?? 0) : 0);
}

/** Wings of one size cost the same in every flavor, so the first flavor sets the price. */
function firstOfSameSize(menu: StoreMenu, choiceCode: string, { product, variant }: Selection): KorvuVariant {
  const offered = new Set(menu.choices.get(choiceCode)?.variants.map((entry) => entry.variantCode));
  const sizeOf = (candidate: KorvuVariant) =>
    candidate.selectedOptionValues.find((value) => value.optionTypeCode === 'wing_size')?.optionValueCode;
  return (
    product.variants.find(
      (candidate) => offered.has(candidate.variantCode) && sizeOf(candidate) === sizeOf(variant),
    ) ?? variant
  );
}

function variantUpcharge(menu: StoreMenu, choiceCode: string, { variantCode }: KorvuVariant): number {
  const offered = menu.choices.get(choiceCode)?.variants.find((entry) => entry.variantCode === variantCode);
  return offered?.upcharge?.amount ?? 0;
}

/** The product and variant of a line. Without a chosen variant, it is the default one. */
export function findSelection(
  menu: StoreMenu,
  { productCode, variantCode, selectedModifiers = [] }: ConfiguredProduct,
): Selection | undefined {
  const product = menu.products.get(productCode) ?? menu.variants.get(variantCode)?.product;
  const wanted = variantCode || product?.defaultVariantCode;
  const variant =
    product?.variants.find((candidate) => candidate.variantCode === wanted) ??
    (variantCode ? undefined : product?.variants[0]);
  return (
    product && variant && { product, variant, modifiers: selectedModifiers.filter((one) => !isLeftOut(one)) }
  );
}

/** Whether a modifier stands for no cheese or no sauce, which are the only ones without a slot. */
function isLeftOut({ modifierCode, modifierWeightCode, slotCode }: SelectedModifierInput): boolean {
  if (slotCode) return false;
  return modifierCode === 'no-sauce' || (modifierCode === 'modifier_pizza_cheese' && !modifierWeightCode);
}

/** How a topping is placed, and how much of it: "LEFT_EXTRA" is a double portion on one half. */
function weightOf(code: string) {
  const [placement = '', portion = ''] = code.split('_');
  return {
    isHalf: placement === 'LEFT' || placement === 'RIGHT',
    portion: portion === 'EXTRA' ? 2 : portion === 'LIGHT' ? 0.5 : 1,
  };
}

export function sum<Item>(items: Item[], amount: (item: Item) => number): number {
  return items.reduce((total, item) => total + amount(item), 0);
}
