import type { KorvuMenu, KorvuProduct, KorvuUpsell } from '../../model/korvuMenu';
import type { MenuProduct } from '../../model/menu';
import {
  filterDealZestorsVariants,
  filterVariantsSlotsModifiersByAccessPointWeb,
  removeBundleOnlyVariants,
} from '../menuFilters';
import { menuOffer } from '../menuOffer';
import { isDip } from '../productTyping';
import { transformByType } from '../transforms/transformByType';
import { transformDipToMultipleProducts } from '../transforms/transformDipToMultipleProducts';

/** The products that the menu suggests for the cart, in the menu's order. */
export function upsellProducts({ products, upsells }: KorvuMenu): KorvuProduct[] {
  return (upsells ?? []).flatMap(
    ({ korvuProductCode }) => products.find(({ productCode }) => productCode === korvuProductCode) ?? [],
  );
}

export function transformKorvuUpsellProducts(
  products: KorvuProduct[],
  menu: KorvuMenu,
  isPreviewMode: boolean,
): MenuProduct[] {
  const { optionGroups, slotGroups } = menuOffer(menu, isPreviewMode);
  const offered = filterVariantsSlotsModifiersByAccessPointWeb(products, [], [], isPreviewMode).products;
  return offered.flatMap((product) => {
    const variants = filterDealZestorsVariants(removeBundleOnlyVariants(product.variants), false);
    if (variants.length === 0) return [];
    const narrowed = { ...product, variants };
    const single = isDip(product.productCode)
      ? transformKorvuUpsellDipToSingleDip(narrowed, menu.upsells ?? [], menu)
      : narrowed;
    return single ? Object.freeze(transformByType(single, optionGroups, slotGroups, true)) : [];
  });
}

/** Reduces a dip product to the one dip that the menu suggests. Returns nothing if the menu doesn't have that dip. */
export function transformKorvuUpsellDipToSingleDip(
  dip: KorvuProduct,
  upsells: KorvuUpsell[],
  menu: KorvuMenu,
): KorvuProduct | undefined {
  const upsell = upsells.find(({ korvuProductCode }) => korvuProductCode === dip.productCode);
  if (!upsell?.korvuModifierCode || !upsell.korvuVariantCode || !upsell.korvuSlotCode) return dip;

  const variant = dip.variants.find(({ variantCode }) => variantCode === upsell.korvuVariantCode);
  const slot = variant?.slots.find(({ slotCode }) => slotCode === upsell.korvuSlotCode);
  const modifier = slot?.modifiers.find(({ modifierCode }) => modifierCode === upsell.korvuModifierCode);
  if (!variant || !slot || !modifier) return dip;

  const { modifierCode, weights } = modifier;
  const modifierWeightCode = weights[0]?.modifierWeightCode ?? '';
  const narrowed = {
    ...variant,
    defaultModifiers: [{ modifierCode, modifierWeightCode, slotCode: slot.slotCode }],
    slots: variant.slots.map((other) => (other === slot ? { ...slot, modifiers: [modifier] } : other)),
  };
  const variants = dip.variants.map((other) => (other === variant ? narrowed : other));
  return transformDipToMultipleProducts({ ...dip, variants }, menu.modifiers)[0];
}
