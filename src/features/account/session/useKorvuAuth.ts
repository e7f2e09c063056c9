import {
  beginSession,
  endRequests,
  isSessionRefused,
  korvuApiAuth,
  logout,
  loyaltyApi,
  orderApi,
  patience,
  renewSession,
} from 'client-core';
import { useAnalytics } from '#/analytics/useAnalytics';
import { settleUnansweredOrder } from '#/features/checkout/unanswered-order/unansweredOrder';
import { brazeApi } from '#/features/marketing/brazeApi';
import { useBraze } from '#/features/marketing/useBraze';
import { endInTime } from '#/foundation/endInTime';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { closeScreensBelow } from '#/navigation/closeScreensBelow';
import { pagesClosed } from '#/platform/codeFlow';
import { authorize, revoke, type SignInResult } from '#/platform/signInPages';
import { showToast } from '#/platform/toast';
import { clearSavedGuestID, forgetCustomer, setKorvuAuth } from '#/state/appStateSlice';
import type { AppDispatch, RootState } from '#/state/rootState';
import { useAppStore } from '#/state/storeHooks';
import { brevaroAuthApi } from './brevaroAuthApi';
import { findGuestWithCart, takeOverCart } from './cartAtSignIn';
import { korvuAuthConfig } from './korvuAuthConfig';

/** Without an error, the operation succeeded. */
type Outcome = { result?: SignInResult; error?: unknown };
type Callbacks = { onSuccess?: (result?: SignInResult) => void; onError?: (error: unknown) => void };

/**
 * Starts, renews and ends the customer's session. Each operation returns its outcome and also passes it to callbacks.
 */
export function useKorvuAuth() {
  const store = useAppStore();
  const { dispatch, getState } = store;
  const { logSignIn, logSignOut } = useAnalytics();
  const { changeAuthUser } = useBraze();

  const fireAuth = async (action: 'login' | 'register'): Promise<Outcome> => {
    // Requested while the sign-in pages are open, because only the guest's own session can give it.
    const guestWithCart = dispatch(findGuestWithCart());
    try {
      const result = await authorize(korvuAuthConfig, action);
      const guestId = await guestWithCart;
      // A guest becomes a member. Any other session belonged to another customer, so it ends.
      if (getState().customer.isGuest) await dispatch(settleUnansweredOrder());
      else endSession(store);
      beginMemberSession(dispatch, result);
      logSignIn();
      void changeAuthUser();
      await dispatch(takeOverCart(guestId));
      return { result };
    } catch (error) {
      report('fireAuth', error);
      const text = failureText(String(error));
      if (text) showToast({ type: 'errorToast', ...text });
      return { error };
    } finally {
      // Waits for the request above, whose reply would store the id again.
      void guestWithCart.then(() => dispatch(clearSavedGuestID()));
    }
  };

  /** A guest keeps their session and cart. A new session is only started if the old one is refused. */
  const guestToken = async (end: number): Promise<string> => {
    const { authToken, isGuest } = getState().customer;
    if (isGuest) {
      const { data, error } = await renewSession(store, authToken);
      if (data) return data;
      if (error && !isSessionRefused(error)) throw error;
    }
    // Must be done before the new session starts. Otherwise, open screens would use it to request the former customer's
    // data.
    closeScreensBelow();
    const { korvuGuestSignIn } = korvuApiAuth.endpoints;
    const grant = dispatch(korvuGuestSignIn.initiate(korvuAuthConfig.clientId, { track: false }));
    const { accessToken } = await endInTime(grant, end - Date.now()).unwrap();
    forgetFormerCustomer(dispatch);
    return accessToken;
  };

  const signInGuest = async (): Promise<Outcome> => {
    const { registerKorvuGuestWithBrevaro } = brevaroAuthApi.endpoints;
    // For all requests together, including retries.
    const end = Date.now() + patience;
    try {
      const authToken = await guestToken(end);
      const registration = dispatch(registerKorvuGuestWithBrevaro.initiate({ authToken }, { track: false }));
      await endInTime(registration, end - Date.now()).unwrap();
      logSignIn();
      return {};
    } catch (error) {
      return { error };
    }
  };

  const refreshToken = async (): Promise<Outcome> => {
    const { error } = await renewSession(store, getState().customer.authToken);
    if (error) report('refreshToken', { error, clientId: korvuAuthConfig.clientId });
    else void changeAuthUser();
    return { error };
  };

  const logOut = async (): Promise<void> => {
    const { authToken } = getState().customer;
    endSession(store);
    logSignOut();
    // Doesn't wait for the identity service.
    if (authToken) revoke(korvuAuthConfig, authToken).catch((error: unknown) => report('logOut', error));
  };

  return {
    signIn: (callbacks?: Callbacks) => tell(fireAuth('login'), callbacks),
    createAccount: (callbacks?: Callbacks) => tell(fireAuth('register'), callbacks),
    signInGuest: (callbacks?: Callbacks) => tell(signInGuest(), callbacks),
    refreshToken: (callbacks?: Callbacks) => tell(refreshToken(), callbacks),
    logOut,
  };
}

async function tell(operation: Promise<Outcome>, { onSuccess, onError }: Callbacks = {}): Promise<Outcome> {
  const outcome = await operation;
  if (outcome.error === undefined) onSuccess?.(outcome.result);
  else onError?.(outcome.error);
  return outcome;
}

function beginMemberSession(dispatch: AppDispatch, result: SignInResult): void {
  const { accessToken: authToken, accessTokenExpirationDate: authTokenExpirationDate } = result;
  const tokens = { authToken, refreshToken: result.refreshToken ?? undefined };
  beginSession(dispatch, { ...tokens, tokenType: 'korvu', isGuest: false });
  // Must follow `beginSession`, which stores an expiry of now because the tokens have no duration there.
  dispatch(setKorvuAuth({ ...tokens, authTokenExpirationDate, isGuest: false }));
}

/**
 * Done synchronously. Otherwise, screens could notice the missing data while there still is a session, and request it
 * without a token.
 */
function endSession({ dispatch, getState }: { dispatch: AppDispatch; getState: () => RootState }): void {
  // Screens that were opened without a session can stay open.
  if (getState().customer.authToken) closeScreensBelow();
  logout();
  forgetFormerCustomer(dispatch);
}

/** Removes everything that the next customer of this phone must not see. */
function forgetFormerCustomer(dispatch: AppDispatch): void {
  dispatch(forgetCustomer());
  for (const requests of [loyaltyApi, orderApi, brazeApi]) endRequests(dispatch, requests);
}

/** The text for a failed sign-in. Nothing if the customer closed the pages. */
function failureText(message: string) {
  if (message.includes(pagesClosed)) return undefined;
  return message.includes('kCFErrorDomainCFNetwork error 303')
    ? {
        text1: 'It appears you are using a VPN',
        text2: 'If so, please disable your VPN and try again.',
      }
    : { text1: 'Sign in error', text2: 'Something went wrong during sign in. Please try again.' };
}

function report(location: string, error: unknown): void {
  recordAppError({ file: 'useKorvuAuth', location, message: error });
}
