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
import { openScreen } from '#/navigation/navigationRef';
import { customAlertShow } from '#/ui/customAlert';

/** The groups whose requests the session signs. What a token grant or a remote list is refused says nothing of it. */
const signedGroups = new Set<string>(
  [customerApi, loyaltyApi, menuApiContentGateway, orderApi, orderSessionApi, paymentApi, storeApi].flatMap(
    ({ reducerPath }) => [`${reducerPath}/executeQuery/rejected`, `${reducerPath}/executeMutation/rejected`],
  ),
);

/** A refused token that no refresh could mend: the customer has to sign in again. */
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
      // Nobody was signed in to begin with.
      if (getState().customer.authToken) askToSignIn();
    }
    return next(action);
  };

const isUnauthorized = (payload: unknown) => isErrorActionPayload(payload) && payload.status === 401;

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
