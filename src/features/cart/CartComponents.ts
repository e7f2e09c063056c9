import { DeliveryCarryoutSection } from './DeliveryCarryoutSection';
import { YourOrderSection } from './lines/YourOrderSection';
import { ApplyPromoCodeSection } from './promo-codes/ApplyPromoCodeSection';
import { RecommendedForYouSection } from './recommended/RecommendedForYouSection';

/** The cart's sections, for other screens. */
export const CartComponents = {
  ApplyPromoCodeSection,
  DeliveryCarryoutSection,
  RecommendedForYouSection,
  YourOrderSection,
};

export default CartComponents;
