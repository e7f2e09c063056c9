import type { KorvuProduct, KorvuVariant } from '../../model/korvuMenu';
import type { MenuProduct, ModifierGroup } from '../../model/menu';
import type { PromotionDefinitionFilter } from '../../model/promotion';
import type { SlotGroup } from '../menuGroups';
import { findDefaultVariant, menuProduct, type ProductKind } from '../menuProduct';
import { offeredVariants } from '../rules/variantSurvey';

/** Makes a menu product. `upcharges` holds the cents that a deal adds, by variant. */
export type ProductTransform = (
  product: KorvuProduct,
  optionGroups: ModifierGroup[],
  slotGroups: SlotGroup[],
  removeBundleVariants?: boolean,
  upcharges?: ReadonlyMap<string, number>,
  promotionDefinition?: PromotionDefinitionFilter,
) => MenuProduct;

/** What a product of any kind is made from. */
type ProductOffer = {
  product: KorvuProduct;
  variants: KorvuVariant[];
  /** missing when no variant is offered */
  defaultVariant: KorvuVariant | undefined;
  optionGroups: ModifierGroup[];
  slotGroups: SlotGroup[];
  removeBundleVariants: boolean;
  upcharges: ReadonlyMap<string, number>;
};

/** For the menu outside deals, where no variant costs extra. */
export const noUpcharges: ReadonlyMap<string, number> = new Map();

export const productTransform =
  (kindOf: (offer: ProductOffer) => ProductKind): ProductTransform =>
  (
    product,
    optionGroups,
    slotGroups,
    removeBundleVariants = true,
    upcharges = noUpcharges,
    promotionDefinition,
  ) => {
    const variants = offeredVariants(product, removeBundleVariants, promotionDefinition);
    const offer = {
      product,
      variants,
      defaultVariant: findDefaultVariant(product, variants),
      optionGroups,
      slotGroups,
      removeBundleVariants,
      upcharges,
    };
    return menuProduct(product, offer.defaultVariant, kindOf(offer));
  };
