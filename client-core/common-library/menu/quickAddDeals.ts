import { bundlesInOrder } from './bundlesInOrder';
import { filterItemByPrivateMetafield } from './menuFilters';
import { productType, transformModifierWeights } from './productTyping';
import type { CartItemInput, CartModifierInput } from '../model/cartInput';
import type { DealProduct } from '../model/deal';
import { ItemTypes } from '../model/domainEnums';
import type {
  KorvuBundle,
  KorvuBundleChoice,
  KorvuCategory,
  KorvuDefaultModifier,
  KorvuMenu,
  KorvuModifier,
  KorvuProduct,
  KorvuVariant,
} from '../model/korvuMenu';
import { checkIsDealAvailable } from './rules/bundleAvailability';
import { transformDealChoicesToMap } from './transforms/transformKorvuBundleToDealBuilder';
import { transformKorvuBundleToDealProduct } from './transforms/transformKorvuBundleToDealProduct';

/** A variant that leaves the customer nothing to choose. */
export type ReadyVariant = {
  productCode: string;
  name: string;
  description: string;
  options: string[];
  defaultModifiers: KorvuDefaultModifier[];
};

/** The deals available now. A deal that leaves nothing to choose comes with the cart line that adds it in one tap. */
export function createDealsWithQuickAddPayload({
  menu,
  categories,
  occasion,
  bundleChoices,
  isPreviewMode,
}: {
  menu: KorvuMenu;
  categories: KorvuCategory[];
  occasion: string;
  bundleChoices: KorvuBundleChoice[];
  isPreviewMode: boolean;
}): DealProduct[] {
  const now = new Date();
  const choicesByCode = transformDealChoicesToMap(bundleChoices);
  const readyVariants = transformProductsWithNoRequiredSelectionsToVariantMap(menu.products);
  return bundlesInOrder(menu, categories)
    .filter((deal) => checkIsDealAvailable({ deal, isPreviewMode, currentOccasion: occasion, now }))
    .map((bundle) => {
      const choices = bundle.choices.flatMap(({ choiceCode }) => choicesByCode.get(choiceCode) ?? []);
      // A choice that the menu doesn't describe can't be filled in for the customer.
      const isWhole = choices.length === bundle.choices.length;
      return {
        ...transformKorvuBundleToDealProduct(bundle, choices, menu),
        quickAddPayload: isWhole ? getQuickAddPayload(bundle, choices, readyVariants, menu.modifiers) : null,
      };
    });
}

export function getQuickAddPayload(
  bundle: KorvuBundle,
  bundleChoices: KorvuBundleChoice[],
  readyVariants: ReadonlyMap<string, ReadyVariant>,
  modifiers: KorvuModifier[],
): CartItemInput | null {
  const isReady = bundleChoices.every(
    ({ variants: [variant, ...others] }) =>
      variant && others.length === 0 && readyVariants.has(variant.variantCode),
  );
  if (!isReady) return null;
  return {
    id: bundle.bundleCode,
    modifiers: transformBundleChoicesToCartItemInputModifiers(bundleChoices, readyVariants, modifiers),
    name: bundle.name,
    quantity: 1,
    type: ItemTypes.DISCOUNT,
  };
}

/** Creates a step for each choice, filled with its only variant. */
export function transformBundleChoicesToCartItemInputModifiers(
  bundleChoices: KorvuBundleChoice[],
  readyVariants: ReadonlyMap<string, ReadyVariant>,
  modifiers: KorvuModifier[],
): CartModifierInput[] {
  return bundleChoices.flatMap(({ choiceCode, name, variants: [choice] }) => {
    const ready = choice && readyVariants.get(choice.variantCode);
    if (!ready) return [];
    const product: CartModifierInput = {
      description: ready.description,
      id: ready.productCode,
      modifiers: ready.defaultModifiers.map((modifier) => defaultModifierInput(modifier, modifiers)),
      name: ready.name,
      quantity: 1,
      type: productType(ready.options),
      variantCode: choice.variantCode,
    };
    return { description: '', id: choiceCode, modifiers: [product], name, type: ItemTypes.STEP };
  });
}

function defaultModifierInput(
  { modifierCode, modifierWeightCode, slotCode }: KorvuDefaultModifier,
  modifiers: KorvuModifier[],
): CartModifierInput {
  const name = modifiers.find((modifier) => modifier.modifierCode === modifierCode)?.name;
  return {
    id: modifierCode,
    modifiers: [],
    ...(name !== undefined && { name }),
    slotCode,
    type: ItemTypes.MODIFIER,
    weightCode: modifierWeightCode,
    ...transformModifierWeights(modifierWeightCode),
  };
}

export function transformProductsWithNoRequiredSelectionsToVariantMap(
  products: KorvuProduct[],
): ReadonlyMap<string, ReadyVariant> {
  const ready = new Map<string, ReadyVariant>();
  for (const product of products) {
    if (!filterItemByPrivateMetafield(product)) continue;
    for (const variant of product.variants) {
      if (!filterItemByPrivateMetafield(variant) || !needsNoChoice(variant)) continue;
      ready.set(variant.variantCode, {
        defaultModifiers: variant.defaultModifiers ?? [],
        description: product.description ?? '',
        name: product.name,
        options: product.options,
        productCode: product.productCode,
      });
    }
  }
  return ready;
}

function needsNoChoice({ slots }: KorvuVariant): boolean {
  return slots.every(({ modifiers }) => {
    if (modifiers.length === 0) return true;
    const settled = modifiers.filter(
      ({ weights }) => weights.filter((weight) => !weight.isExcludedFromVariant).length === 1,
    );
    return settled.length === 1;
  });
}
