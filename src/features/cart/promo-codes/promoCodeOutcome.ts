import {
  type Cart,
  CartWarningType,
  PromotionEffectType,
  type PromotionDefinition,
  PromotionNotAppliedReasonType,
} from 'client-core';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import type { CustomAlertOptions } from '#/ui/customAlert';
import { isResolvableWarning } from '../promotionOutcome';

const { promoCodes } = appCopy.cart;

type PromoCodeOutcome = {
  alert?: CustomAlertOptions;
  /** The promotion that needs certain items, which can be offered to the customer. */
  wantedFor?: PromotionDefinition;
  /** The promotion can't be earned by adding items to the cart. */
  isRefused?: boolean;
};

/** What to tell the customer about a code. Nothing if the cart screen already shows it. */
export function promoCodeOutcome(
  { warnings, promotionDefinitions }: Cart,
  code: string,
  fromDeepLink: boolean,
): PromoCodeOutcome {
  const warning = warnings?.find(
    (entry) => entry?.__typename === CartWarningType.PromotionNotApplied && entry.code === code.toUpperCase(),
  );
  if (!warning) return { alert: couponAlert(promoCodes.promoPopupAppliedSubTitle) };
  const { promotionId, reasons } = warning;
  const reason = reasons?.[0];
  const definition = promotionId
    ? promotionDefinitions?.find((promotion) => promotion.promotionId === promotionId)
    : undefined;

  if (!definition) {
    const isUnknown = reason?.__typename === PromotionNotAppliedReasonType.RedemptionCodeNotFound;
    if (!isUnknown) return { isRefused: !isResolvableWarning(warning) };
    // The form already shows this error.
    if (!fromDeepLink) return {};
    const { title, subTitle } = promoCodes.errorAlert;
    return { alert: couponAlert(subTitle(code), title) };
  }
  switch (reason?.__typename) {
    case PromotionNotAppliedReasonType.SubtotalRequirementNotMet:
      return { alert: couponAlert((reason.message ?? '').replace('SubtotalRequirement: ', '')) };
    case PromotionNotAppliedReasonType.PromotionEffectTargetNotInCart:
      return {
        alert: couponAlert(
          `${definition.displayName} coupon applied. Add some ${discountedFood(definition)} to your cart to realize your savings.`,
        ),
      };
    case PromotionNotAppliedReasonType.ItemPresenceRequirementNotMet:
      return { wantedFor: definition };
    case PromotionNotAppliedReasonType.DiningOccasionRequirementNotMet:
      return { alert: deliveryAlert };
    default:
      return { isRefused: !isResolvableWarning(warning) };
  }
}

export const couponAlert = (
  subTitle: string,
  title: string = promoCodes.promoPopupTitle,
): CustomAlertOptions => ({
  title,
  subTitle,
  redButtonText: 'OK',
  showAlertIcon: false,
  shouldShowTransparentButton: false,
});

const deliveryAlert: CustomAlertOptions = {
  ...appCopy.cartPromoDeliveryError,
  showAlertIcon: true,
  shouldShowRedButton: true,
  shouldShowTransparentButton: true,
  onRedButtonPress: () => openScreen(Navigators.LandingNavigator, ScreenNames.Home),
};

function discountedFood({ effects }: PromotionDefinition): string {
  const effect = effects.find(({ type }) => type === PromotionEffectType.ItemLevelPromotionEffect);
  return getHumanReadableProductClass(effect?.items?.[0]?.productCode);
}

export const getHumanReadableProductClass = (productCode?: string | null): string =>
  productCode?.split('|')[0] === 'CLSS001P' ? 'pizza' : 'food';
