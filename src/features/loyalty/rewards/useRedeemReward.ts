import { useNavigation } from '@react-navigation/native';
import {
  type Cart,
  CartWarningType,
  DiningOccasion,
  isSessionEnded,
  LoyaltyOfferOperation,
  type LoyaltyReward,
  PromotionAction,
  type PromotionDefinition,
  useApplyLoyaltyOfferMutation,
} from 'client-core';
import { useState } from 'react';
import { getPromotedCategories } from '#/features/deals/lineup/getPromotedCategories';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import { showToast } from '#/platform/toast';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';

/** Adds a reward to the cart. Ignores further presses meanwhile. */
export function useRedeemReward() {
  const dispatch = useCustomDispatch();
  const navigation = useNavigation();
  const storedCart = useAppSelector(orderSelectors.cartSelector);
  const [applyLoyaltyOffer] = useApplyLoyaltyOfferMutation();
  const [redeemingId, setRedeemingId] = useState<string>();
  const { run } = useOneAtATime();

  /** The offer needs a product in the cart, so the customer is asked to choose one. */
  const offerProducts = async (definition: PromotionDefinition | undefined, occasion: string) => {
    const promotionDefinition = definition && { action: PromotionAction.EFFECTS, definition };
    const { categories } = promotionDefinition
      ? await dispatch(getPromotedCategories(promotionDefinition, occasion))
      : { categories: [] };
    // If the customer has left the screen, the cart will show the offer.
    if (!navigation.isFocused()) return;
    openScreen(Navigators.MenuNavigator, ScreenNames.LineupScreen, { categories, promotionDefinition });
  };

  const redeem = async ({ loyaltyRewardId }: LoyaltyReward) => {
    let cart = storedCart;
    // If the cart lacks the offer's promotion, it is fetched again.
    if (!cart || !waitingOffer(cart, loyaltyRewardId)?.definition) {
      setRedeemingId(loyaltyRewardId);
      const operation = LoyaltyOfferOperation.APPLY;
      const { data, error } = await applyLoyaltyOffer({ loyaltyOfferId: loyaltyRewardId, operation });
      if (isSessionEnded(error)) return;
      if (!data) {
        return showToast({ type: 'errorToast', text1: appCopy.vellRewards.redeemRewardError });
      }
      cart = data;
    }
    const offer = waitingOffer(cart, loyaltyRewardId);
    if (offer) await offerProducts(offer.definition, cart.occasionId ?? DiningOccasion.CARRYOUT);
  };

  return {
    /** The reward that is being redeemed. */
    redeemingId,
    redeemReward: (reward: LoyaltyReward): Promise<void> =>
      run(() => redeem(reward).finally(() => setRedeemingId(undefined))),
  };
}

/** An offer in the cart whose conditions aren't met yet, with its promotion. */
function waitingOffer({ warnings, promotionDefinitions }: Cart, loyaltyOfferId: string) {
  const warning = warnings?.find(
    (entry) =>
      entry?.__typename === CartWarningType.LoyaltyOfferNotApplied &&
      entry.loyaltyOffer?.loyaltyOfferId === loyaltyOfferId,
  );
  return (
    warning && {
      definition: promotionDefinitions?.find(({ promotionId }) => promotionId === warning.promotionId),
    }
  );
}
