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

const publicOffers = new WeakMap<KorvuMenu, MenuOffer>();
const previewOffers = new WeakMap<KorvuMenu, MenuOffer>();

/** What a menu document offers in the app, with the groups that all its products share; made once for each. */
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
  return {
    products,
    modifiers,
    optionGroups: transformKorvuOptionTypesToModifierArray(menu.optionTypes, menu.optionValues),
    slotGroups: transformKorvuSlotsToModifierArray(slots, modifiers),
  };
}
