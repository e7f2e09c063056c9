import {
  beginSession,
  endRequests,
  isSessionRefused,
  korvuApiAuth,
  logout,
  loyaltyApi,
  orderApi,
  renewSession,
} from 'client-core';
import { useAnalytics } from '#/analytics/useAnalytics';
import { leaveUnansweredOrder } from '#/features/checkout/settleUnansweredOrder';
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

/** Milliseconds for all that a guest's sign-in asks for, repeats included: a pressed button waits for it. */
const patience = 10_000;

/** Without an error all went well. */
type Outcome = { result?: SignInResult; error?: unknown };
type Callbacks = { onSuccess?: (result?: SignInResult) => void; onError?: (error: unknown) => void };

/** Begins, renews and ends the customer's session. Each way gives its outcome, and tells it to callbacks too. */
export function useKorvuAuth() {
  const store = useAppStore();
  const { dispatch, getState } = store;
  const { logSignIn, logSignOut } = useAnalytics();
  const { changeAuthUser } = useBraze();

  const fireAuth = async (action: 'login' | 'register'): Promise<Outcome> => {
    // While the customer is on the pages: the guest's own session is the only one that can tell.
    const guestWithCart = dispatch(findGuestWithCart());
    try {
      const result = await authorize(korvuAuthConfig, action);
      const guestId = await guestWithCart;
      // A guest goes on as a member; anybody else's session was another customer's.
      if (getState().customer.isGuest) await dispatch(leaveUnansweredOrder());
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
      // The record that it may still be waiting for names the guest again.
      void guestWithCart.then(() => dispatch(clearSavedGuestID()));
    }
  };

  /** A guest goes on with the session, and the cart, that they have; another begins only if that one is refused. */
  const guestToken = async (end: number): Promise<string> => {
    const { authToken, isGuest } = getState().customer;
    if (isGuest) {
      const { data, error } = await renewSession(store, authToken);
      if (data) return data;
      if (error && !isSessionRefused(error)) throw error;
    }
    // Before the grant: open screens would use the new session to ask for the former customer's records.
    closeScreensBelow();
    const { korvuGuestSignIn } = korvuApiAuth.endpoints;
    const grant = dispatch(korvuGuestSignIn.initiate(korvuAuthConfig.clientId, { track: false }));
    const { accessToken } = await endInTime(grant, end - Date.now()).unwrap();
    forgetFormerCustomer(dispatch);
    return accessToken;
  };

  const signInGuest = async (): Promise<Outcome> => {
    const { registerKorvuGuestWithBrevaro } = brevaroAuthApi.endpoints;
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
    // Nobody waits for the identity service.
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
  // After the tokens: keeping those without a duration writes an expiry of now.
  dispatch(setKorvuAuth({ ...tokens, authTokenExpirationDate, isGuest: false }));
}

/** All in one go: a screen that saw its records gone but the session still there would ask for them without a token. */
function endSession({ dispatch, getState }: { dispatch: AppDispatch; getState: () => RootState }): void {
  // What was opened without a session is nobody's.
  if (getState().customer.authToken) closeScreensBelow();
  logout();
  forgetFormerCustomer(dispatch);
}

/** The next customer of this phone must not find anything of the one before. */
function forgetFormerCustomer(dispatch: AppDispatch): void {
  dispatch(forgetCustomer());
  for (const requests of [loyaltyApi, orderApi, brazeApi]) endRequests(dispatch, requests);
}

/** A customer who has closed the pages knows why nothing follows. */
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
