import { recordAppError } from '#/foundation/reporting/errorReporting';
import { appStorage } from '#/platform/appStorage';
import type { KorvuAuth } from '#/state/appStateSlice';

/** The session as the brand's old app stored it. */
type LegacyAppSavedOAuthCredentials = {
  accessToken: string;
  refreshToken: string;
  accessTokenExpirationDate: string;
  isGuest: boolean;
};

const entry = 'oauthCredentials';

/** Reads and deletes the session of the brand's old app, which this one replaces. */
export const useLegacyAppStorage = () => ({ getLegacyAuthData, deleteLegacyAuthData });

async function getLegacyAuthData(): Promise<KorvuAuth | undefined> {
  try {
    const text = await appStorage.getItem(entry);
    if (!text) return undefined;
    const credentials: unknown = JSON.parse(text);
    if (isLegacyAppSavedOAuthCredentials(credentials)) {
      const { accessToken, refreshToken, accessTokenExpirationDate, isGuest } = credentials;
      return {
        authToken: accessToken,
        refreshToken,
        authTokenExpirationDate: accessTokenExpirationDate,
        isGuest,
      };
    }
    report('checkLegacyAuthData', 'Found Legacy app Auth data but it was not in the format we expected');
  } catch (error) {
    // The error's own message would quote the text, including tokens.
    report('getLegacyAuthData', error instanceof SyntaxError ? 'Not JSON' : error);
  }
  return undefined;
}

async function deleteLegacyAuthData(): Promise<void> {
  try {
    await appStorage.removeItem(entry);
  } catch (error) {
    report('deleteLegacyAuthData', error);
  }
}

export function isLegacyAppSavedOAuthCredentials(value: unknown): value is LegacyAppSavedOAuthCredentials {
  if (typeof value !== 'object' || value === null) return false;
  const { accessToken, refreshToken, accessTokenExpirationDate, isGuest }: Record<string, unknown> = {
    ...value,
  };
  return (
    typeof isGuest === 'boolean' &&
    [accessToken, refreshToken, accessTokenExpirationDate].every((text) => typeof text === 'string')
  );
}

function report(location: string, message: unknown): void {
  recordAppError({ file: 'useLegacyAppStorage', location, message });
}
