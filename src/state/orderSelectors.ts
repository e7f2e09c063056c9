import { createSelector } from '@reduxjs/toolkit';
import { type Cart, type CartWarning, DiningOccasion, type LoyaltyReward, type Store } from 'client-core';
import { variables } from '#/foundation/settings/variables';
import { getCarryoutStatus, getDeliveryStatus } from '#/foundation/stores/storeStatus';
import { appCopy } from '#/foundation/texts/copy';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { allowedPaymentMethodsSelector } from './allowedPaymentMethodsSelector';
import appStateSelectors from './appStateSelectors';
import checkoutSelectors from './checkoutSelectors';
import {
  formatOrderAddress,
  formatScheduleAhead,
  hasRedemptionCodeNotFound,
  hasScheduleAheadConflict,
  isCheckoutPossible,
} from './orderRules';
import { isPromotionWarning } from './promotionWarnings';
import type { RootState } from './rootState';

const storeSelector = (state: RootState) => state.order.store;
const cartSelector = (state: RootState) => state.order.cart;

const ofStore =
  <K extends keyof Store>(name: K) =>
  (state: RootState): Store[K] | undefined =>
    storeSelector(state)?.[name];

const ofCart =
  <K extends keyof Cart>(name: K) =>
  (state: RootState): Cart[K] | undefined =>
    cartSelector(state)?.[name];

/**
 * Whatever depends on a store's hours is computed again each minute, because stores open and close while the app is
 * running.
 */
const currentMinute = () => Math.floor(Date.now() / 60_000);
/** Disables the memory by argument: the same state would otherwise always give the same result, whatever the time. */
const lookEachTime = { argsMemoize: <Selector>(selector: Selector) => selector };

const { isCarryoutSelector, orderConfimationGuestDetailsSelector } = appStateSelectors;
const cartItemsSelector = ofCart('items');
const cartTotalSelector = ofCart('total');
const cartSubtotalSelector = ofCart('subtotal');
const cartTip = ofCart('tip');
const cartFeesSelector = ofCart('fees');
const cartOccassionIdSelector = ofCart('occasionId');
const cartDeliveryAddressSelector = ofCart('deliveryAddress');
const cartWarningsSelector = ofCart('warnings');
const scheduleAheadSelector = ofCart('requestedTime');
const appliedLoyaltySelector = ofCart('appliedLoyalty');

const deliveryMinimumSelector = createSelector(
  [storeSelector],
  (store) =>
    store?.occasions?.find(({ occasionId }) => occasionId === DiningOccasion.DELIVERY)?.minOrder ||
    variables.DELIVERY_MINIMUM,
);

const defaultFeesSelector = createSelector([cartFeesSelector], (fees) => fees ?? []);

const lineupItemsSelector = createSelector([cartItemsSelector], (items = []) =>
  items.filter(({ isLineup }) => isLineup),
);

/** A line that can't be ordered at the moment, and for which the store would refuse the whole order. */
const unavailableItemSelector = createSelector(
  [cartItemsSelector, ofCart('orderabilityConflicts')],
  (items, conflicts) =>
    items?.find(({ cartItemId }) => conflicts?.some(({ lineItemId }) => lineItemId === cartItemId)),
);

const singleLineupItemSelector = createSelector([lineupItemsSelector], (items) =>
  items.length === 1 ? items[0] : undefined,
);

/** The service's list may hold empty entries. */
const warningsSelector = createSelector([cartWarningsSelector], (warnings) =>
  warnings?.filter((warning): warning is CartWarning => warning !== null),
);

const redemptionCodeNotFoundSelector = createSelector([warningsSelector], (warnings) =>
  warnings?.some(hasRedemptionCodeNotFound),
);

const orderSelectors = {
  storeSelector,
  storeIdSelector: ofStore('storeId'),
  storeNumberSelector: ofStore('storeNumber'),
  storeAddress1Selector: ofStore('address1'),
  storeAllowsFutureOrdersSelector: ofStore('allowsFutureOrders'),
  storeMetaData: ofStore('metadata'),
  cartSelector,
  cartIdSelector: (state: RootState) => state.order.cartId,
  isLocalizedSelector: (state: RootState) => Boolean(cartSelector(state)),
  cartItemsSelector,
  cartSubtotalSelector,
  cartTotalSelector,
  cartTip,
  cartTaxSelector: ofCart('tax'),
  cartDiscountedAmountSelector: ofCart('discountedAmount'),
  cartFeesSelector,
  cartOccassionIdSelector,
  cartDeliveryAddressSelector,
  cartWarningsSelector,
  orderabilityConflictsInCartSelector: ofCart('orderabilityConflicts'),
  scheduleAheadSelector,
  appliedLoyaltySelector,
  appliedPromotionsSelector: ofCart('appliedPromotions'),
  promotionDefinitionsSelector: ofCart('promotionDefinitions'),
  dealHistorySelector: (state: RootState) => state.order.dealHistory,
  orderConfirmationGuestDetails: orderConfimationGuestDetailsSelector,

  allowedPaymentMethodsSelector,
  isCheckoutPossibleSelector: createSelector(
    [storeSelector, cartOccassionIdSelector, currentMinute],
    isCheckoutPossible,
    lookEachTime,
  ),
  deliveryMinimumSelector,
  remainingSubtotalForMinimumSelector: createSelector(
    [cartSubtotalSelector, deliveryMinimumSelector],
    (subtotal, minimum) => (subtotal === undefined ? 0 : subtotal - minimum),
  ),
  checkoutSummaryDataSelector: createSelector(
    [cartTotalSelector, cartSubtotalSelector, cartFeesSelector, checkoutSelectors.giftCardBalanceSelector],
    (total = 0, subtotal, fees, giftCardBalance) => ({
      formattedTotal: total ? formatPrice(Math.max(0, total - giftCardBalance)) : variables.ZERO_DOLLARS,
      formattedSubtotal: subtotal ? formatPrice(subtotal) : variables.ZERO_DOLLARS,
      shouldRenderFees: Boolean(fees?.some(({ amount }) => amount)),
    }),
  ),
  cartTotalWithoutTipSelector: createSelector([cartTotalSelector, cartTip], (total, tip) =>
    total === undefined || tip === undefined ? 0 : total - tip,
  ),
  defaultFeesSelector,
  etaSelector: createSelector(
    [storeSelector, isCarryoutSelector, currentMinute],
    (store, isCarryout) => (isCarryout ? getCarryoutStatus(store) : getDeliveryStatus(store)),
    lookEachTime,
  ),
  scheduleAheadMsgSelector: createSelector([scheduleAheadSelector], formatScheduleAhead),
  scheduleAheadUnavailableMsgSelector: (state: RootState) =>
    storeSelector(state)?.allowsFutureOrders
      ? undefined
      : appCopy.localization.storeInfo.scheduleAheadCurrentlyUnavailable,
  cartHasScheduleAheadConflict: createSelector([ofCart('orderabilityConflicts')], hasScheduleAheadConflict),
  cartOccassionAsDiningOccasionSelector: (state: RootState) =>
    cartOccassionIdSelector(state)?.toUpperCase() === DiningOccasion.CARRYOUT
      ? DiningOccasion.CARRYOUT
      : DiningOccasion.DELIVERY,
  formattedOrderAddressSelector: createSelector(
    [isCarryoutSelector, storeSelector, cartDeliveryAddressSelector],
    (isCarryout, store, deliveryAddress) => formatOrderAddress(isCarryout ? store : deliveryAddress),
  ),
  cartDeliveryInstructionsSelector: (state: RootState) =>
    cartDeliveryAddressSelector(state)?.deliveryInstructions ?? '',
  storeGeoLocationSelector: createSelector([storeSelector], (store) => {
    const [latitude, longitude] = [Number(store?.latitude), Number(store?.longitude)];
    return latitude && longitude ? { latitude, longitude } : undefined;
  }),
  cartHasItemsSelector: (state: RootState) => Boolean(cartItemsSelector(state)?.length),
  unavailableItemSelector,
  lineupItemsSelector,
  singleLineupItemSelector,
  cartOnlyHasSingleLineupItemSelector: (state: RootState) => Boolean(singleLineupItemSelector(state)),
  lineupReadySelector: (state: RootState) => cartSelector(state)?.lineupReady === true,
  appliedLoyaltyPointsSelector: createSelector([appliedLoyaltySelector], (loyalty) =>
    (loyalty?.offers ?? []).reduce((points, { metricValue }) => points + metricValue, 0),
  ),
  unappliedPromotionsSelector: createSelector([warningsSelector], (warnings = []) =>
    warnings.filter(isPromotionWarning),
  ),
  unappliedLoyaltySelector: createSelector([warningsSelector], (warnings = []) =>
    warnings.filter(({ __typename }) => __typename === 'LoyaltyOfferNotApplied'),
  ),
  redemptionCodeNotFoundSelector,
  cartWarningsWithoutRedemptionCodeNotFoundErrorSelector: createSelector(
    [warningsSelector, redemptionCodeNotFoundSelector],
    (warnings, found) =>
      found ? warnings?.filter((warning) => !hasRedemptionCodeNotFound(warning)) : warnings,
  ),
  /** Makes a selector for one list of rewards. Reuse it as long as the list stays the same. */
  offersInCartSelector: (rewards?: LoyaltyReward[]) =>
    createSelector([appliedLoyaltySelector], (loyalty) => {
      const applied = new Set(loyalty?.offers?.map(({ loyaltyRewardId }) => loyaltyRewardId));
      return rewards?.filter(({ loyaltyRewardId }) => applied.has(loyaltyRewardId));
    }),
};

export default orderSelectors;
