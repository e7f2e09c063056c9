import {
  GiftCardForm,
  GiftCardFormInputRow,
  giftCardSchema,
  WarningText,
} from '#/features/checkout/gift-card/giftCardFormIndex';
import { DeliveryCarryoutSection } from './address/DeliveryCarryoutSection';
import { YourOrderSection } from './lines/YourOrderSection';
import { ApplyPromoCodeSection } from './promo-codes/ApplyPromoCodeSection';
import { RecommendedForYouSection } from './recommended/RecommendedForYouSection';

/** The cart's sections and the pieces of the gift-card form, for other screens. */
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

export { GiftCardForm };
export default CartComponents;
