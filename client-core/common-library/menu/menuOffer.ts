/*
 * Filters a menu document for display and builds the option and slot groups from the result, so
 * that this work isn't repeated for each product. The offer is cached by document, and callers
 * receive the same objects each time, so they must not modify them.
 */
import { filterVariantsSlotsModifiersByAccessPointWeb } from './menuFilters';
import {
  transformKorvuOptionTypesToModifierArray,
  transformKorvuSlotsToModifierArray,
  type SlotGroup,
} from './menuGroups';
import type { KorvuMenu, KorvuModifier, KorvuProduct } from '../model/korvuMenu';
import type { ModifierGroup } from '../model/menu';

type MenuOffer = {
  products: KorvuProduct[];
  modifiers: KorvuModifier[];
  optionGroups: ModifierGroup[];
  slotGroups: SlotGroup[];
};

/**
 * Two caches, because the same document gives different offers with and without preview. A single
 * one would return whichever was built first.
 */
const publicOffers = new WeakMap<KorvuMenu, MenuOffer>();
const previewOffers = new WeakMap<KorvuMenu, MenuOffer>();

/** What the app shows of a menu document, with the groups that its products share. Built once for each document. */
export function menuOffer(menu: KorvuMenu, isPreviewMode: boolean): MenuOffer {
  const offers = isPreviewMode ? previewOffers : publicOffers;
  let offer = offers.get(menu);
  if (!offer) offers.set(menu, (offer = buildOffer(menu, isPreviewMode)));
  return offer;
}

function buildOffer(menu: KorvuMenu, isPreviewMode: boolean): MenuOffer {
  const { products, slots, modifiers } = filterVariantsSlotsModifiersByAccessPointWeb(
    menu.products,
    menu.slots,
    menu.modifiers,
    isPreviewMode,
  );
  // The slot groups use the filtered modifiers, whereas option types and values come straight from
  // the menu.
  return {
    products,
    modifiers,
    optionGroups: transformKorvuOptionTypesToModifierArray(menu.optionTypes, menu.optionValues),
    slotGroups: transformKorvuSlotsToModifierArray(slots, modifiers),
  };
}
