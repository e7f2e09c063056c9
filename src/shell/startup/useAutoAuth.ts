import { CustomerActions } from 'client-core';
import { useRef } from 'react';
import { useKorvuAuth } from '#/features/account/session/useKorvuAuth';
import { useLegacyAppStorage } from '#/features/account/session/useLegacyAppStorage';
import { featureFlags } from '#/foundation/featureFlags';
import { ScreenNames } from '#/foundation/screenNames';
import { useDecision } from '#/platform/experiments';
import appStateSelectors from '#/state/appStateSelectors';
import { type KorvuAuth, setKorvuAuth } from '#/state/appStateSlice';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import {
  getSecondsUntilTokenExpires,
  getTokenExpDateFromSeconds,
  tokenIsStillValid,
} from '#/state/tokenExpiry';

export type LandingScreen = typeof ScreenNames.Home | typeof ScreenNames.SignIn;
export type AuthOutcome = { screen: LandingScreen; success: boolean };

/** Takes up the session of the last run: as it is, refreshed, or as a new guest's. */
export function useAutoAuth(onComplete: (outcome: AuthOutcome) => void) {
  const dispatch = useCustomDispatch();
  const korvuAuth = useAppSelector(appStateSelectors.korvuAuthSelector);
  const [autoAuthTokenCheck] = useDecision(featureFlags.autoAuthTokenCheck, { autoUpdate: true });
  const { getLegacyAuthData, deleteLegacyAuthData } = useLegacyAppStorage();
  const { refreshToken, signInGuest } = useKorvuAuth();
  const isRefreshing = useRef(false);

  const checkTokens = async () => {
    if (isRefreshing.current) return;
    const legacyAuth = await getLegacyAuthData();
    const auth = legacyAuth ?? korvuAuth;

    const complete = async (success: boolean, isGuest?: boolean, session?: KorvuAuth) => {
      // The earlier app's session is taken over once, whatever came of it.
      if (legacyAuth) await deleteLegacyAuthData();
      if (isGuest !== undefined) dispatch(CustomerActions.setIsGuest(isGuest));
      if (session) dispatch(setKorvuAuth(session));
      onComplete({ screen: success ? ScreenNames.Home : ScreenNames.SignIn, success });
    };

    if (auth?.isGuest === undefined) return complete(false);
    const { isGuest } = auth;

    if (autoAuthTokenCheck.enabled && tokenIsStillValid(auth.authTokenExpirationDate)) {
      dispatch(
        CustomerActions.setAuthToken({
          authToken: auth.authToken,
          refreshToken: auth.refreshToken,
          expiresIn: getSecondsUntilTokenExpires(auth.authTokenExpirationDate),
          tokenType: 'korvu',
        }),
      );
      return complete(true, isGuest, auth);
    }
    if (!auth.refreshToken) return complete(false, false);

    isRefreshing.current = true;
    await refreshToken({
      refreshToken: auth.refreshToken,
      onSuccess: (reply) => {
        isRefreshing.current = false;
        void complete(true, isGuest, {
          authToken: reply.accessToken,
          refreshToken: reply.refreshToken,
          authTokenExpirationDate: getTokenExpDateFromSeconds(reply.expiresIn ?? 0),
          isGuest,
        });
      },
      onError: () => {
        isRefreshing.current = false;
        if (!isGuest) return void complete(false, isGuest);
        signInGuest({
          onSuccess: () => void complete(true, true),
          onError: () => void complete(false, false),
        });
      },
    });
  };

  return { checkTokens };
}
