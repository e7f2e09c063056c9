import {
  type AppliedPromotion,
  type Cart,
  type CartWarning,
  DiningOccasion,
  isSessionEnded,
  LoyaltyOfferOperation,
  PromotionAction,
  type PromotionDefinition,
  PromotionNotAppliedReasonType,
  useApplyLoyaltyOfferMutation,
  useApplyPromoCodeMutation,
  useRemovePromoCodeMutation,
} from 'client-core';
import { getPromotedCategories } from '#/features/deals/lineup/getPromotedCategories';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import type { LineupScreenParams } from '#/navigation/routeParameters';
import { hideError, showToast } from '#/platform/toast';
import { setDeepLinkLoading } from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { type CustomAlertOptions, customAlertShow } from '#/ui/customAlert';
import { couponAlert, promoCodeOutcome } from './promoCodeOutcome';
import { promotionText, promoWarningText } from './promoWarningText';

/** The cart's promo codes and loyalty offers, and the actions to change them. */
export function usePromoCodes() {
  const dispatch = useCustomDispatch();
  const appliedPromotions = useAppSelector(orderSelectors.appliedPromotionsSelector) ?? noPromotions;
  const unappliedPromotions = useAppSelector(orderSelectors.unappliedPromotionsSelector);
  const promotionDefinitions = useAppSelector(orderSelectors.promotionDefinitionsSelector) ?? noDefinitions;
  const occasion = useAppSelector(orderSelectors.cartOccassionIdSelector) ?? DiningOccasion.CARRYOUT;
  const [applyPromoCode, applying] = useApplyPromoCodeMutation();
  const [removePromoCode, removing] = useRemovePromoCodeMutation();
  const [applyLoyaltyOffer, changingOffer] = useApplyLoyaltyOfferMutation();

  /** The alert for a promotion that needs certain items. Its button opens a list of them. */
  const lineupAlert = async (definition: PromotionDefinition): Promise<CustomAlertOptions> => {
    const promotionDefinition = { action: PromotionAction.REQUIREMENTS, definition };
    const { categories } = await dispatch(getPromotedCategories(promotionDefinition, occasion));
    const params: LineupScreenParams = { categories, promotionDefinition };
    return {
      ...couponAlert(appCopy.cart.promoCodes.promoPopupSubTitleWithError(promotionText(definition))),
      onRedButtonPress: () => openScreen(Navigators.MenuNavigator, ScreenNames.LineupScreen, params),
    };
  };

  const applyAndTell = async (code: string, fromDeepLink: boolean) => {
    const cart: Cart = await applyPromoCode(code.toUpperCase()).unwrap();
    const { alert, wantedFor, isRefused } = promoCodeOutcome(cart, code, fromDeepLink);
    if (isRefused) throw new Error(`The code ${code} can't be redeemed.`);
    return wantedFor ? lineupAlert(wantedFor) : alert;
  };

  const removeOffer = (loyaltyOfferId: string) =>
    applyLoyaltyOffer({ loyaltyOfferId, operation: LoyaltyOfferOperation.REMOVE });

  return {
    appliedPromotions,
    unappliedPromotions,
    promotionDefinitions,
    isLoading: applying.isLoading || removing.isLoading || changingOffer.isLoading,

    handleApplyCode: async (code: string, fromDeepLink = false): Promise<void> => {
      const uncover = () => {
        clearTimeout(longestCover);
        dispatch(setDeepLinkLoading(false));
      };
      hideError();
      dispatch(setDeepLinkLoading(true));
      // Removes the overlay after ten seconds. The customer is still told the result when it arrives later.
      const longestCover = setTimeout(uncover, 10_000);
      try {
        const alert = await applyAndTell(code, fromDeepLink);
        uncover();
        if (alert) customAlertShow(alert);
      } catch (error) {
        uncover();
        if (!isSessionEnded(error)) showToast({ type: 'errorToast', ...appCopy.cart.promoCodes.errorToast });
      }
    },

    /** `value` is a promo code, or the id of a loyalty offer without a code. */
    handleRemoveCode: async (value: string): Promise<void> => {
      const applied = appliedPromotions.find(({ code }) => code === value);
      const unapplied = unappliedPromotions.find(({ code }) => code === value);
      if (!applied && !unapplied) return void (await removeOffer(value));
      // One after another, because each reply replaces the whole cart.
      for (const offer of offersOf(applied, unapplied)) await removeOffer(offer);
      await removePromoCode(value);
    },

    handlePromoWarnings: (warning?: CartWarning) => promoWarningText(warning, promotionDefinitions),

    parsePromoCodeFromDeepLink: (link: string): string => link.replace('brevaro://promo/', ''),
  };
}

const noPromotions: AppliedPromotion[] = [];
const noDefinitions: PromotionDefinition[] = [];

/** The loyalty offers that belong to a code and are removed with it. */
function offersOf(applied?: AppliedPromotion, unapplied?: CartWarning): Set<string> {
  const { PromotionEffectTargetNotInCart } = PromotionNotAppliedReasonType;
  const waits = unapplied?.reasons?.some(({ __typename }) => __typename === PromotionEffectTargetNotInCart);
  const waiting = waits ? unapplied?.loyaltyOffer?.loyaltyOfferId : undefined;
  return new Set([...(applied?.loyaltyOfferIds ?? []), ...(waiting ? [waiting] : [])]);
}
