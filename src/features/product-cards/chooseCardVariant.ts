import { type DealProduct, ItemTypes, type MenuProduct } from 'client-core';
import { shouldShowInterstitialForProduct } from '#/foundation/products/productUtils';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { type CardVariant, HalfCardVariants, MediumCardVariants } from './menuHubRecords';

/** The card of a category's products. Sides and desserts go by other names in here than in the menu. */
export const CardTypeMap: Readonly<Record<string, CardVariant | undefined>> = {
  melts: MediumCardVariants.MenuVarientFour,
  pasta: MediumCardVariants.MenuVarientFour,
  sandwiches: MediumCardVariants.MenuVarientFour,
  salads: MediumCardVariants.MenuVarientFour,
  partyofone: MediumCardVariants.MenuVarientFour,
  side: HalfCardVariants.HalfCardVarientThree,
  dessert: HalfCardVariants.HalfCardVarientThree,
  dips: HalfCardVariants.HalfCardVarientThree,
  drinks: HalfCardVariants.HalfCardVarientTwo,
};

/** Categories whose products can be added directly from the card, unless they have options to choose. */
const addedFromCard = new Set(['sides', 'dips', 'desserts']);

/** `category` is an id or a name. */
export function chooseCardVariant(
  product: Pick<MenuProduct | DealProduct, 'type' | 'name' | 'options'>,
  category: string,
): CardVariant {
  if (product.type === ItemTypes.DISCOUNT) return MediumCardVariants.MenuVarientTwo;
  const key = stringUtils.decaseAndRemoveWhitespace(category);
  if (addedFromCard.has(key) && shouldShowInterstitialForProduct(product)) {
    return HalfCardVariants.HalfCardVarientTwo;
  }
  return CardTypeMap[key] ?? HalfCardVariants.HalfCardVarientThree;
}

const mediumCards: ReadonlySet<string> = new Set(Object.values(MediumCardVariants));
const halfCards: ReadonlySet<string> = new Set(Object.values(HalfCardVariants));

export const isMediumCardVariantGuard = (variant: string): variant is MediumCardVariants =>
  mediumCards.has(variant);

export const isHalfCardVariantGuard = (variant: string): variant is HalfCardVariants =>
  halfCards.has(variant);

/** Whether the card carries a quantity picker and adds the product to the cart itself. */
export const isPickerVariant = (variant: string): boolean =>
  variant === HalfCardVariants.HalfCardVarientThree || variant === HalfCardVariants.HalfCardVarientFour;
