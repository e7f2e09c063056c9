import { StackActions } from '@react-navigation/native';
import { useCustomerInfoQuery } from 'client-core';
import { useState } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { navigationRef, openScreen } from '#/navigation/navigationRef';
import * as marketing from '#/platform/marketing';
import * as monitoring from '#/platform/monitoring';
import { showToast } from '#/platform/toast';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';
import { useKorvuAuth } from '../session/useKorvuAuth';

/** The actions of the sign-in screen. All of them lead to the choice of a store. */
export function useSignInScreen() {
  const { signIn, createAccount, signInGuest } = useKorvuAuth();
  const { isRunning, run } = useOneAtATime();
  const [isGuestKnown, setIsGuestKnown] = useState(false);
  // The guest's record names them, which lets them keep the cart when they sign in later.
  // It can lie below other screens: once the customer has signed out, it must not ask before the next session.
  const hasToken = useAppSelector(customerSelectors.hasTokenSelector);
  useCustomerInfoQuery(undefined, { skip: !isGuestKnown || !hasToken });

  /** Returns the error, if there was one. */
  const enterBy = async (way: typeof signIn) => {
    const { error } = await way();
    if (!error) goHome();
    return error;
  };

  const handleSignIn = async () => {
    if (await enterBy(signIn)) report('handleKorvuAuthSignIn');
    else monitoring.recordEvent('debug', 'handleKorvuAuthSignIn:onSuccess');
  };

  const handleCreateAccount = async () => {
    if (await enterBy(createAccount)) report('handleCreateAccount');
  };

  const handleContinueAsGuest = async () => {
    const failure = await enterBy(signInGuest);
    if (failure) {
      const data = dataOf(failure);
      report('handleContinueAsGuest', data);
      showToast({ type: 'errorToast', ...guestErrorText(data) });
      return;
    }
    setIsGuestKnown(true);
    marketing.recordEvent('Guest Sign In');
  };

  return {
    busy: isRunning,
    handleSignIn: () => void run(handleSignIn),
    handleCreateAccount: () => void run(handleCreateAccount),
    handleContinueAsGuest: () => void run(handleContinueAsGuest),
  };
}

/**
 * Replaces this screen with the choice of a store, because Back would return a signed-in customer to a screen that
 * can't be left.
 */
function goHome(): void {
  const isShowing = navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === ScreenNames.SignIn;
  if (isShowing) navigationRef.dispatch(StackActions.popTo(ScreenNames.Home));
  else openScreen(Navigators.LandingNavigator, ScreenNames.Home);
}

function report(location: string, message?: unknown): void {
  recordAppError({ file: 'SignInScreen', location, message });
}

function dataOf(error: unknown): unknown {
  return typeof error === 'object' && error !== null && 'data' in error ? error.data : undefined;
}

function guestErrorText(data: unknown) {
  return typeof data === 'string' && data.includes('Network Error')
    ? { text1: 'Network Error', text2: "If you're using a VPN, please disable it and try again." }
    : appCopy.signIn.signInGuestErrorToast;
}
