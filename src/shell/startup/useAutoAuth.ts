import { beginSession, isSessionRefused, logout } from 'client-core';
import { useKorvuAuth } from '#/features/account/session/useKorvuAuth';
import { useLegacyAppStorage } from '#/features/account/session/useLegacyAppStorage';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { useDecision } from '#/platform/experiments';
import appStateSelectors from '#/state/appStateSelectors';
import { type KorvuAuth, setKorvuAuth } from '#/state/appStateSlice';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { getSecondsUntilTokenExpires, tokenIsStillValid } from '#/state/tokenExpiry';

export type LandingScreen = typeof ScreenNames.Home | typeof ScreenNames.SignIn;
/** `success` means that there is a valid session, so the last store can be reopened. */
type AuthOutcome = { screen: LandingScreen; success: boolean };

const signedIn: AuthOutcome = { screen: ScreenNames.Home, success: true };
const signedOut: AuthOutcome = { screen: ScreenNames.SignIn, success: false };
/** The identity service can't be reached. Later requests will renew the session once it can. */
const toBeRenewed: AuthOutcome = { screen: ScreenNames.Home, success: false };

/** Restores the session of the last run: unchanged, refreshed, or replaced by a new guest session. */
export function useAutoAuth() {
  const dispatch = useCustomDispatch();
  const korvuAuth = useAppSelector(appStateSelectors.korvuAuthSelector);
  const [autoAuthTokenCheck] = useDecision(featureFlags.autoAuthTokenCheck, { autoUpdate: true });
  const { getLegacyAuthData, deleteLegacyAuthData } = useLegacyAppStorage();
  const { refreshToken, signInGuest } = useKorvuAuth();

  const takeUp = async (auth?: KorvuAuth): Promise<AuthOutcome> => {
    if (auth?.isGuest === undefined) return signedOut;
    const { authTokenExpirationDate, isGuest, ...tokens } = auth;
    const isValid = autoAuthTokenCheck.enabled && tokenIsStillValid(authTokenExpirationDate);
    if (!isValid && !tokens.refreshToken) return signedOut;

    const expiresIn = getSecondsUntilTokenExpires(authTokenExpirationDate);
    beginSession(dispatch, { ...tokens, expiresIn, tokenType: 'korvu', isGuest });
    dispatch(setKorvuAuth(auth));
    if (isValid) return signedIn;

    const { error } = await refreshToken();
    if (!error) return signedIn;
    if (!isSessionRefused(error)) return toBeRenewed;
    logout();
    // Kept so that the next start can try again.
    dispatch(setKorvuAuth(auth));
    if (!isGuest || (await signInGuest()).error) return signedOut;
    return signedIn;
  };

  const checkTokens = async (): Promise<AuthOutcome> => {
    const legacyAuth = await getLegacyAuthData();
    const outcome = await takeUp(legacyAuth ?? korvuAuth);
    // The old app's session is only tried once, whether or not it worked.
    if (legacyAuth) await deleteLegacyAuthData();
    return outcome;
  };

  return { checkTokens };
}
