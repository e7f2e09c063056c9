/*
 * Gathers the cart's sections and the gift-card pieces into one object, so that callers can take
 * them from a single import. The members are passed on unchanged, and their names here are what
 * callers depend on.
 */
import { DeliveryCarryoutSection } from '#/features/cart/address/DeliveryCarryoutSection';
import { YourOrderSection } from '#/features/cart/lines/YourOrderSection';
import { ApplyPromoCodeSection } from '#/features/cart/promo-codes/ApplyPromoCodeSection';
import { RecommendedForYouSection } from '#/features/cart/recommended/RecommendedForYouSection';
import { GiftCardForm, GiftCardFormInputRow, giftCardSchema, WarningText } from './giftCardFormIndex';

/** The cart's sections and the pieces of the gift-card form. */
export const CartComponents = {
  ApplyPromoCodeSection,
  DeliveryCarryoutSection,
  GiftCardForm,
  GiftCardFormInputRow,
  giftCardSchema,
  RecommendedForYouSection,
  WarningText,
  YourOrderSection,
};

/**
 * The form can also be imported by its own name, and is the same component as in the table.
 */
export { GiftCardForm };
export default CartComponents;
