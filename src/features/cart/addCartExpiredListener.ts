import { isRejected } from '@reduxjs/toolkit';
import { type Cart, type CartCreationRequest, DiningOccasion, orderApiCart } from 'client-core';
import { isCartNotLocalizedErrorPayload } from '#/foundation/errorGuards';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { timeToCome } from '#/foundation/stores/scheduleAhead';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import { setDeepLinkLoading } from '#/state/appStateSlice';
import type { StartAppListening } from '#/state/startAppListening';
import { customAlertShow } from '#/ui/customAlert';
import { isCartHandedOver } from './cartHandOver';

/**
 * Creates a new cart for the same store and occasion when the service no longer knows the old one, and tells the
 * customer.
 */
export function addCartExpiredListener(startListening: StartAppListening) {
  const { createCustomerCart } = orderApiCart.endpoints;
  // Several requests may fail because of the same missing cart.
  let isRenewing = false;

  startListening({
    matcher: isRejected,
    effect: async (action, { dispatch, getState }) => {
      if (!isCartNotLocalizedErrorPayload(action.payload) || isCartHandedOver()) return;
      // If creating the new cart fails in the same way, trying again wouldn't help.
      if (isRenewing || createCustomerCart.matchRejected(action)) return;
      const { store, cart } = getState().order;
      if (!store?.storeId || !cart?.occasionId) {
        report('Cannot make a new cart by itself: the store number and the occasion are missing.');
        dispatch(setDeepLinkLoading(false));
        return showExpired({ leadsHome: true });
      }
      isRenewing = true;
      dispatch(setDeepLinkLoading(true));
      try {
        const request = { storeNumber: store.storeId, occasion: cart.occasionId, ...handOverOf(cart) };
        await dispatch(createCustomerCart.initiate(request, { track: false })).unwrap();
        showExpired({ leadsHome: false });
      } catch (error) {
        report(error);
        showExpired({ leadsHome: true });
      } finally {
        isRenewing = false;
        dispatch(setDeepLinkLoading(false));
      }
    },
  });
}

/** The delivery address and requested time of the old cart, if the time is still in the future. */
function handOverOf(cart: Cart): Partial<CartCreationRequest> {
  const requestedTime = timeToCome(cart.requestedTime);
  return {
    ...(cart.occasionId === DiningOccasion.DELIVERY && { deliveryAddress: cart.deliveryAddress }),
    ...(requestedTime && { requestedTime }),
  };
}

function showExpired({ leadsHome }: { leadsHome: boolean }) {
  const { cartHasExpired, allItemsRemoved, okButtonLabel } = appCopy.cart.expired;
  customAlertShow({
    title: cartHasExpired,
    subTitle: allItemsRemoved,
    redButtonText: okButtonLabel,
    shouldShowTransparentButton: false,
    ...(leadsHome && {
      onRedButtonPress: () => openScreen(Navigators.LandingNavigator, ScreenNames.Home),
    }),
  });
}

function report(message: unknown) {
  recordAppError({ file: 'listenerMiddleware', location: 'cartNotLocalizedListener', message });
}
