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
/** Without success there is no session with which a store could be opened now. */
type AuthOutcome = { screen: LandingScreen; success: boolean };

const signedIn: AuthOutcome = { screen: ScreenNames.Home, success: true };
const signedOut: AuthOutcome = { screen: ScreenNames.SignIn, success: false };
/** The requests of the screens that follow renew the session as soon as the identity service can be reached. */
const toBeRenewed: AuthOutcome = { screen: ScreenNames.Home, success: false };

/** Takes up the session of the last run: as it is, refreshed, or as a new guest's. */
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
    // The next start tries it once more.
    dispatch(setKorvuAuth(auth));
    if (!isGuest || (await signInGuest()).error) return signedOut;
    return signedIn;
  };

  const checkTokens = async (): Promise<AuthOutcome> => {
    const legacyAuth = await getLegacyAuthData();
    const outcome = await takeUp(legacyAuth ?? korvuAuth);
    // The earlier app's session is taken over once, whatever came of it.
    if (legacyAuth) await deleteLegacyAuthData();
    return outcome;
  };

  return { checkTokens };
}
