import type { SlotGroup } from '../menuGroups';
import { menuIndex } from '../menuIndex';
import { menuOffer } from '../menuOffer';
import { productType } from '../productTyping';
import { transformByType } from './transformByType';
import { dealFields, isDealOutOfStock } from './transformKorvuBundleToDealProduct';
import type { DealBuilder, DealStep } from '../../model/deal';
import { ItemTypes } from '../../model/domainEnums';
import type { KorvuBundle, KorvuBundleChoice, KorvuMenu, KorvuProduct, Money } from '../../model/korvuMenu';
import type { MenuProduct, ModifierGroup } from '../../model/menu';
import type { PromotionDefinitionFilter } from '../../model/promotion';

/** A deal with one step for each selection that the customer makes. */
export function transformKorvuBundleToDealBuilder(
  code: string,
  menu: KorvuMenu,
  removeBundleVariants = false,
  promotionDefinition?: PromotionDefinitionFilter,
  isPreviewMode = false,
): DealBuilder {
  const bundle = menu.bundles.find((candidate) => opensBundle(code, candidate));
  if (!bundle) throw new Error(`Bundle ${code} not found in menu`);

  const { products, optionGroups, slotGroups } = menuOffer(menu, isPreviewMode);
  const index = menuIndex(menu);
  const steps = bundle.choices.flatMap((entry) => {
    const choice = index.bundleChoices.get(entry.choiceCode);
    if (!choice) return [];
    const variantCodes = new Set(choice.variants.map(({ variantCode }) => variantCode));
    const step = transformKorvuBundleChoiceToDealStep(
      products.filter(({ variants }) => variants.some(({ variantCode }) => variantCodes.has(variantCode))),
      optionGroups,
      slotGroups,
      choice,
      entry.minAllowedSelections,
      entry.allocatedPrice,
      removeBundleVariants,
      promotionDefinition,
    );
    const defaults = (entry.defaultVariantCodes ?? []).filter(
      (variantCode) =>
        variantCodes.has(variantCode) &&
        index.variants.get(variantCode)?.some(({ variant }) => !variant.blackout),
    );
    return Array.from({ length: entry.maxAllowedSelections }, (_, position): DealStep => ({
      ...step,
      defaultVariantCode: defaults[position] ?? '',
    }));
  });

  return { ...dealFields(bundle, isDealOutOfStock(bundle, steps)), steps };
}

export function transformKorvuBundleChoiceToDealStep(
  products: KorvuProduct[],
  optionGroups: ModifierGroup[],
  slotGroups: SlotGroup[],
  choice: KorvuBundleChoice,
  minAllowedSelections: number,
  allocatedPrice?: Money | null,
  removeBundleVariants = false,
  promotionDefinition?: PromotionDefinitionFilter,
): DealStep {
  const upcharges = new Map(
    choice.variants.map(({ variantCode, upcharge }) => [variantCode, upcharge?.amount ?? 0]),
  );
  const candidates = products.map((product) => ({
    ...product,
    variants: product.variants
      .filter(({ variantCode }) => upcharges.has(variantCode))
      .map((variant) => (allocatedPrice ? { ...variant, price: allocatedPrice } : variant)),
  }));
  const recipes = candidates.map((product): MenuProduct => {
    const recipe = transformByType(
      product,
      optionGroups,
      slotGroups,
      removeBundleVariants,
      upcharges,
      promotionDefinition,
    );
    // Changes the new record in place, because copying it would build the choices of every recipe.
    Object.assign(recipe, { customizationsIncluded: 0, isCYO: false, type: productType(product.options) });
    if (allocatedPrice) recipe.price = allocatedPrice.amount ?? 0;
    else delete recipe.price;
    return Object.freeze(recipe);
  });
  return {
    allergenDisclaimer: '',
    customizationsIncluded: 0,
    displayOrder: 0,
    displayText: choice.displayText,
    id: choice.choiceCode,
    name: choice.name,
    outOfStock:
      recipes.every(({ outOfStock }) => outOfStock) ||
      candidates.every(({ variants }) => variants.every(({ blackout }) => blackout)),
    recipes,
    required: minAllowedSelections >= 1,
    rules: [],
    type: ItemTypes.STEP,
  };
}

/** The menu's deal choices by code. If codes repeat, the last one wins. */
export function transformDealChoicesToMap(
  bundleChoices: KorvuBundleChoice[],
): ReadonlyMap<string, KorvuBundleChoice> {
  return new Map(bundleChoices.map((choice) => [choice.choiceCode, choice]));
}

/** A deal is found by its own code or by any of its navigation codes. An empty code finds none. */
function opensBundle(code: string, { bundleCode, bundleNavigationCode }: KorvuBundle): boolean {
  if (!code) return false;
  return (
    bundleCode === code ||
    bundleNavigationCode === code ||
    Boolean(bundleNavigationCode?.split(',').includes(code))
  );
}
