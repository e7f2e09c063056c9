import { type CartWarning, PromotionNotAppliedReasonType } from 'client-core';

/** Whether the customer can still earn the promotion by changing the cart. */
export function isResolvableWarning({ reasons }: CartWarning): boolean {
  const types = (reasons ?? []).map(({ __typename }) => __typename);
  if (!types.some(Boolean)) return true;
  const { PromotionIsInvalid } = PromotionNotAppliedReasonType;
  const invalid = reasons?.find(({ __typename }) => __typename === PromotionIsInvalid);
  const isForWantOfItems = invalid?.message === 'NO_DISCOUNTABLE_SUBTOTAL';
  return types.every(
    (type) => resolvableReasons.has(type) || (type === PromotionIsInvalid && isForWantOfItems),
  );
}

const resolvableReasons: ReadonlySet<string> = new Set([
  PromotionNotAppliedReasonType.ItemPresenceRequirementNotMet,
  PromotionNotAppliedReasonType.ItemQuantityRequirementNotMet,
  PromotionNotAppliedReasonType.SubtotalRequirementNotMet,
  PromotionNotAppliedReasonType.PromotionEffectTargetNotInCart,
]);
