import {
  type CartWarning,
  CartWarningType,
  type PromotionDefinition,
  PromotionNotAppliedReasonType,
  PromotionRequirementType,
} from 'client-core';
import { appCopy } from '#/foundation/texts/copy';
import { formatPrice } from '#/foundation/texts/formatPrice';

export type PromoWarningText = {
  /** Empty when there is nothing to say. */
  warningText: string;
  /** Only set for loyalty offers, otherwise empty. */
  promotionId: string;
};

/** Describes what is missing for a promotion in the cart. */
export function promoWarningText(
  warning: CartWarning | undefined,
  definitions: PromotionDefinition[],
): PromoWarningText | undefined {
  if (!warning) return undefined;
  const { __typename, message = '', promotionId = '' } = warning;
  if (__typename === CartWarningType.LoyaltyOfferNotApplied) return { warningText: message, promotionId };
  const definition = definitions.find((promotion) => promotion.promotionId === promotionId);
  return { warningText: textFor(warning, definition), promotionId: '' };
}

/** The promotion's own text about what is missing. */
export const promotionText = (definition?: PromotionDefinition): string =>
  definition?.privateMetafields?.find(({ key }) => key === 'errorMessage')?.value || '';

/** If there are several reasons, uses the one that the customer can do most about. */
function textFor({ reasons }: CartWarning, definition?: PromotionDefinition): string {
  const reasonOf = (type: PromotionNotAppliedReasonType) =>
    reasons?.find(({ __typename }) => __typename === type);
  const {
    ItemExclusionRequirementNotMet,
    ItemPresenceRequirementNotMet,
    ItemQuantityRequirementNotMet,
    PromotionEffectTargetNotInCart,
    PromotionIsInvalid,
    SubtotalRequirementNotMet,
  } = PromotionNotAppliedReasonType;

  if (reasonOf(PromotionIsInvalid)?.message === 'NO_DISCOUNTABLE_SUBTOTAL') {
    return appCopy.cart.promoCodes.cartSubtotalNotMetWarning;
  }
  if (reasonOf(PromotionEffectTargetNotInCart) || reasonOf(ItemPresenceRequirementNotMet)) {
    return promotionText(definition);
  }
  if (reasonOf(SubtotalRequirementNotMet)) return subtotalText(definition);
  if (reasonOf(ItemQuantityRequirementNotMet)) return quantityText(definition);
  return reasonOf(ItemExclusionRequirementNotMet) ? promotionText(definition) : '';
}

function subtotalText(definition?: PromotionDefinition): string {
  const minimum = requirementOf(definition, PromotionRequirementType.SubtotalRequirement)?.minimumSubtotal;
  if (!minimum) return promotionText(definition);
  return `Promotion minimum subtotal not met.  Must have minimum subtotal of atleast ${formatPrice(minimum.amount)}.`;
}

function quantityText(definition?: PromotionDefinition): string {
  const { ItemQuantityRequirement } = PromotionRequirementType;
  const minimum = requirementOf(definition, ItemQuantityRequirement)?.minimumTotalItems;
  if (!minimum) return promotionText(definition);
  return `Promotion minimum item quantity requirement not met.  You must have a minimum of ${minimum} items to redeem promotion.`;
}

const requirementOf = (definition: PromotionDefinition | undefined, wanted: PromotionRequirementType) =>
  definition?.requirements.find(({ type }) => type === wanted);
