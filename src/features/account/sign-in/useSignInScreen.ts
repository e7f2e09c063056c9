import { useCustomerInfoQuery } from 'client-core';
import { useState } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import * as marketing from '#/platform/marketing';
import * as monitoring from '#/platform/monitoring';
import { showToast } from '#/platform/toast';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { ToastType } from '#/ui/ToastType';
import { useKorvuAuth } from '../session/useKorvuAuth';

/** The three ways into the app. All end at the choice of a store. */
export function useSignInScreen() {
  const { signIn, createAccount, signInGuest } = useKorvuAuth();
  const [busy, setBusy] = useState(false);
  const [isGuestKnown, setIsGuestKnown] = useState(false);
  // The guest's record names them, which lets them keep the cart when they sign in later.
  // The screen stays below all others: once the customer has signed out, it must not ask before the next session.
  const hasToken = useAppSelector(customerSelectors.hasTokenSelector);
  useCustomerInfoQuery(undefined, { skip: !isGuestKnown || !hasToken });

  const goHome = () => {
    setBusy(false);
    openScreen(Navigators.LandingNavigator, ScreenNames.Home);
  };
  const fail = (location: string, message?: unknown) => {
    setBusy(false);
    recordAppError({ file: 'SignInScreen', location, message });
  };

  const handleSignIn = () => {
    setBusy(true);
    signIn({
      onSuccess: () => {
        monitoring.recordEvent('debug', 'handleKorvuAuthSignIn:onSuccess');
        goHome();
      },
      onError: () => fail('handleKorvuAuthSignIn'),
    });
  };

  const handleCreateAccount = () => {
    setBusy(true);
    createAccount({ onSuccess: goHome, onError: () => fail('handleCreateAccount') });
  };

  const handleContinueAsGuest = () => {
    if (busy) return;
    setBusy(true);
    signInGuest({
      onSuccess: () => {
        setIsGuestKnown(true);
        goHome();
        marketing.recordEvent('Guest Sign In');
      },
      onError: (error) => {
        const data = dataOf(error);
        fail('handleContinueAsGuest', data);
        showToast({ type: ToastType.errorToast, ...guestErrorText(data) });
      },
    });
  };

  return { busy, handleSignIn, handleCreateAccount, handleContinueAsGuest };
}

function dataOf(error: unknown): unknown {
  return typeof error === 'object' && error !== null && 'data' in error ? error.data : undefined;
}

function guestErrorText(data: unknown) {
  return typeof data === 'string' && data.includes('Network Error')
    ? { text1: 'Network Error', text2: "If you're using a VPN, please disable it and try again." }
    : appCopy.signIn.signInGuestErrorToast;
}
