import { isRejected, type Middleware } from '@reduxjs/toolkit';
import {
  type CoreState,
  customerApi,
  loyaltyApi,
  menuApiContentGateway,
  orderApi,
  orderSessionApi,
  paymentApi,
  storeApi,
} from 'client-core';
import { isErrorActionPayload } from '#/foundation/errorGuards';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { navigationRef, openScreen } from '#/navigation/navigationRef';
import { customAlertShow } from '#/ui/customAlert';

/**
 * The requests that carry the session's token. A 401 from any other, such as a token grant, says nothing about the
 * session.
 */
const signedGroups = new Set<string>(
  [customerApi, loyaltyApi, menuApiContentGateway, orderApi, orderSessionApi, paymentApi, storeApi].flatMap(
    ({ reducerPath }) => [`${reducerPath}/executeQuery/rejected`, `${reducerPath}/executeMutation/rejected`],
  ),
);

/** Asks the customer to sign in again when a token is refused even after a refresh. */
export const unauthorizedErrorMiddleware: Middleware<object, CoreState> =
  ({ getState }) =>
  (next) =>
  (action) => {
    if (isRejected(action) && signedGroups.has(action.type) && isUnauthorized(action.payload)) {
      recordAppError({
        file: 'unauthorizedErrorMiddleware',
        location: 'isUnauthorizedErrorPayload',
        message: action.type,
      });
      const { authToken, isGuest } = getState().customer;
      const isForbidden = isGuest && isSearch(action.meta.arg);
      // Without a token, nobody was signed in to begin with.
      if (authToken && !isForbidden && !isAtSignIn()) askToSignIn();
    }
    return next(action);
  };

/** The search for an order whose answer was lost. Guests may have no right to the list of orders. */
const isSearch = (request: unknown) =>
  ['findSentOrder', 'orders'].includes((request as { endpointName: string }).endpointName);

const isUnauthorized = (payload: unknown) => isErrorActionPayload(payload) && payload.status === 401;

/** Requests go on in the background, and would ask again and again while the customer is signing in. */
const isAtSignIn = () => navigationRef.current?.getCurrentRoute()?.name === ScreenNames.SignIn;

function askToSignIn(): void {
  const { uhOh, pleaseSignInAgain, signIn } = appCopy.refreshTokenError;
  customAlertShow({
    title: uhOh,
    subTitle: pleaseSignInAgain,
    redButtonText: signIn,
    showAlertIcon: false,
    onRedButtonPress: () => openScreen(Navigators.LandingNavigator, ScreenNames.SignIn),
  });
}
