import {
  beginSession,
  customerApi,
  customerApiAccount,
  type GuestAuthResponse,
  korvuApiAuth,
  logout,
  loyaltyApi,
  OrderActions,
} from 'client-core';
import { useStore } from 'react-redux';
import { useAnalytics } from '#/analytics/useAnalytics';
import { removeGiftCard } from '#/features/checkout/checkoutStateSlice';
import { useBraze } from '#/features/loyalty/useBraze';
import { errorRecord } from '#/foundation/errorRecord';
import { recordAppError } from '#/foundation/errorReporting';
import { triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
import { authorize, revoke, type SignInResult } from '#/platform/signInPages';
import { showToast } from '#/platform/toast';
import { clearSavedGuestID, setKorvuAuth } from '#/state/appStateSlice';
import type { AppDispatch, RootState } from '#/state/rootState';
import { useCustomDispatch } from '#/state/storeHooks';
import { getTokenExpDateFromSeconds } from '#/state/tokenExpiry';
import { ToastType } from '#/ui/ToastType';
import { brevaroAuthApi } from './brevaroAuthApi';
import { findGuestWithCart, handOverCart } from './guestCart';
import { korvuAuthConfig } from './korvuAuthConfig';

/** Milliseconds for a token grant, its repeats included: the splash screen or a pressed button waits for it. */
const patience = 10_000;

type Outcome<Result> = { onSuccess?: (result: Result) => void; onError?: (error: unknown) => void };

/** Begins, renews and ends the customer's session. */
export function useKorvuAuth() {
  const dispatch = useCustomDispatch();
  const { getState } = useStore<RootState>();
  const { logSignIn, logSignOut } = useAnalytics();
  const { changeAuthUser } = useBraze();

  const fireAuth = async (action: 'login' | 'register', { onSuccess, onError }: Outcome<SignInResult>) => {
    try {
      const guestId = await dispatch(findGuestWithCart());
      const result = await authorize(korvuAuthConfig, action);
      beginMemberSession(dispatch, result);
      logSignIn();
      void changeAuthUser();
      const { customerInfo } = customerApiAccount.endpoints;
      const { data: customer } = await dispatch(
        customerInfo.initiate(undefined, { forceRefetch: true, subscribe: false }),
      );
      if (guestId && customer?.customerId) await dispatch(handOverCart(guestId, customer.customerId));
      onSuccess?.(result);
    } catch (error) {
      if (String(error).includes('kCFErrorDomainCFNetwork error 303')) {
        showToast({
          type: ToastType.errorToast,
          text1: 'It appears you are using a VPN',
          text2: 'If so, please disable your VPN and try again.',
        });
      }
      report('fireAuth', error);
      onError?.(error);
    } finally {
      dispatch(clearSavedGuestID());
    }
  };

  const signInGuest = ({ onSuccess, onError }: Outcome<GuestAuthResponse>): void => {
    const { korvuGuestSignIn } = korvuApiAuth.endpoints;
    const { registerKorvuGuestWithBrevaro } = brevaroAuthApi.endpoints;
    const grant = dispatch(korvuGuestSignIn.initiate(korvuAuthConfig.clientId, { track: false }));
    void triggerMutationWrapper(endInTime(grant), {
      onSuccess: (reply) => {
        keepGuestSession(dispatch, reply);
        const { accessToken } = reply;
        const registration = dispatch(
          registerKorvuGuestWithBrevaro.initiate({ authToken: accessToken }, { track: false }),
        );
        void triggerMutationWrapper(registration, {
          onSuccess: () => {
            logSignIn();
            onSuccess?.(reply);
          },
          onError,
        });
      },
      onError,
    });
  };

  const refreshToken = async ({
    refreshToken,
    onSuccess,
    onError,
  }: Outcome<GuestAuthResponse> & { refreshToken: string }): Promise<void> => {
    const { korvuRefreshToken } = korvuApiAuth.endpoints;
    const grant = { refreshToken, clientId: korvuAuthConfig.clientId };
    try {
      const request = dispatch(korvuRefreshToken.initiate(grant, { track: false }));
      const reply = await endInTime(request).unwrap();
      onSuccess?.(reply);
      void changeAuthUser();
    } catch (error) {
      report('refreshToken', { ...errorRecord(error), clientId: grant.clientId });
      onError?.(error);
    }
  };

  const logOut = async (): Promise<void> => {
    const authToken = getState().appState.korvuAuth?.authToken;
    if (authToken) {
      try {
        await revoke(korvuAuthConfig, authToken);
      } catch (error) {
        report('logOut', error);
      }
    }
    endSession(dispatch);
    logSignOut();
  };

  return {
    signIn: (outcome: Outcome<SignInResult>) => void fireAuth('login', outcome),
    createAccount: (outcome: Outcome<SignInResult>) => void fireAuth('register', outcome),
    signInGuest,
    refreshToken,
    logOut,
  };
}

/** Calls off a request that takes too long, so that its tokens can't come after those of another sign-in. */
function endInTime<Request extends Promise<unknown> & { abort: () => void }>(request: Request): Request {
  const timer = setTimeout(() => request.abort(), patience);
  void request.finally(() => clearTimeout(timer));
  return request;
}

function beginMemberSession(dispatch: AppDispatch, result: SignInResult): void {
  const tokens = { authToken: result.accessToken, refreshToken: result.refreshToken ?? undefined };
  beginSession(dispatch, { ...tokens, tokenType: 'korvu', isGuest: false });
  // After the tokens: keeping those without a duration writes an expiry of now.
  dispatch(
    setKorvuAuth({
      ...tokens,
      authTokenExpirationDate: result.accessTokenExpirationDate,
      isGuest: false,
    }),
  );
}

function keepGuestSession(dispatch: AppDispatch, reply: GuestAuthResponse): void {
  // It names the guest of the session before, whose cart this one doesn't have.
  dispatch(clearSavedGuestID());
  // The service's reply may leave out that the session is a guest's.
  dispatch(
    setKorvuAuth({
      authToken: reply.accessToken,
      refreshToken: reply.refreshToken,
      authTokenExpirationDate: getTokenExpDateFromSeconds(reply.expiresIn),
      isGuest: true,
    }),
  );
  forgetRecords(dispatch);
}

/** Mounted screens ask again, now for the customer who has come. */
function forgetRecords(dispatch: AppDispatch): void {
  dispatch(customerApi.util.resetApiState());
  dispatch(loyaltyApi.util.resetApiState());
}

/**
 * The next customer of this phone must not find anything of the one before. All in one go: a screen that saw its records
 * gone but the session still there would ask for them without a token.
 */
function endSession(dispatch: AppDispatch): void {
  logout();
  dispatch(loyaltyApi.util.resetApiState());
  dispatch(OrderActions.clearCart());
  dispatch(removeGiftCard());
}

function report(location: string, error: unknown): void {
  recordAppError({ file: 'useKorvuAuth', location, message: error });
}
