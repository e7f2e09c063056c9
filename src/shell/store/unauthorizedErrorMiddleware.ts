import { isRejected, type Middleware } from '@reduxjs/toolkit';
import { isErrorActionPayload } from '#/features/cart/errorGuards';
import { appCopy } from '#/foundation/copy';
import { recordAppError } from '#/foundation/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { openScreen } from '#/navigation/navigationRef';
import { customAlertShow } from '#/ui/customAlert';

/** A refused token that no refresh could mend: the customer has to sign in again. */
export const unauthorizedErrorMiddleware: Middleware = () => (next) => (action) => {
  if (isRejected(action) && isErrorActionPayload(action.payload) && action.payload.status === 401) {
    const { uhOh, pleaseSignInAgain, signIn } = appCopy.refreshTokenError;
    recordAppError({
      file: 'unauthorizedErrorMiddleware',
      location: 'isUnauthorizedErrorPayload',
      message: action.type,
    });
    customAlertShow({
      title: uhOh,
      subTitle: pleaseSignInAgain,
      redButtonText: signIn,
      showAlertIcon: false,
      onRedButtonPress: () => openScreen(Navigators.LandingNavigator, ScreenNames.SignIn),
    });
  }
  return next(action);
};
