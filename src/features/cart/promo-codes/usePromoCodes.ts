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
import { showToast } from '#/platform/toast';
import { setDeepLinkLoading } from '#/state/appStateSlice';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { type CustomAlertOptions, customAlertShow } from '#/ui/customAlert';
import { couponAlert, promoCodeOutcome } from './promoCodeOutcome';
import { promotionText, promoWarningText } from './promoWarningText';

/** Promo codes and loyalty offers of the cart, and what the customer is told about them. */
export function usePromoCodes() {
  const dispatch = useCustomDispatch();
  const appliedPromotions = useAppSelector(orderSelectors.appliedPromotionsSelector) ?? noPromotions;
  const unappliedPromotions = useAppSelector(orderSelectors.unappliedPromotionsSelector);
  const promotionDefinitions = useAppSelector(orderSelectors.promotionDefinitionsSelector) ?? noDefinitions;
  const occasion = useAppSelector(orderSelectors.cartOccassionIdSelector) ?? DiningOccasion.CARRYOUT;
  const [applyPromoCode, applying] = useApplyPromoCodeMutation();
  const [removePromoCode, removing] = useRemovePromoCodeMutation();
  const [applyLoyaltyOffer, changingOffer] = useApplyLoyaltyOfferMutation();

  /** The items that a promotion asks for are a press away. */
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
      dispatch(setDeepLinkLoading(true));
      // The customer hears of the outcome also when it comes later.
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

    /** Takes a promo code, or the id of a loyalty offer that no code stands for. */
    handleRemoveCode: async (value: string): Promise<void> => {
      const applied = appliedPromotions.find(({ code }) => code === value);
      const unapplied = unappliedPromotions.find(({ code }) => code === value);
      if (!applied && !unapplied) return void (await removeOffer(value));
      // One after another: each reply brings the cart as it then is.
      for (const offer of offersOf(applied, unapplied)) await removeOffer(offer);
      await removePromoCode(value);
    },

    handlePromoWarnings: (warning?: CartWarning) => promoWarningText(warning, promotionDefinitions),

    parsePromoCodeFromDeepLink: (link: string): string => link.replace('brevaro://promo/', ''),
  };
}

const noPromotions: AppliedPromotion[] = [];
const noDefinitions: PromotionDefinition[] = [];

/** The loyalty offers that stand behind a code and go with it. */
function offersOf(applied?: AppliedPromotion, unapplied?: CartWarning): Set<string> {
  const { PromotionEffectTargetNotInCart } = PromotionNotAppliedReasonType;
  const waits = unapplied?.reasons?.some(({ __typename }) => __typename === PromotionEffectTargetNotInCart);
  const waiting = waits ? unapplied?.loyaltyOffer?.loyaltyOfferId : undefined;
  return new Set([...(applied?.loyaltyOfferIds ?? []), ...(waiting ? [waiting] : [])]);
}
