import type { ConfiguredProductReply } from '../model/cart';
import type { KorvuModifier } from '../model/korvuMenu';
import { describeProduct } from '../ordering/cart/lineDescription';

/** The short text under a cart line, with names from the menu's modifiers. */
export function productDescriptionKorvu(
  product: ConfiguredProductReply | null | undefined,
  type: string,
  menuModifiers: readonly KorvuModifier[] = [],
): string {
  return describeProduct(
    product,
    type,
    (code) => menuModifiers.find((modifier) => modifier.modifierCode === code)?.name,
  );
}
