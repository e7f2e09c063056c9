import * as SecureStore from 'expo-secure-store';

/** The session's tokens, which the phone keeps encrypted. */
export type SecureTokens = { authToken?: string; refreshToken?: string };

const entry = 'session';

export async function readTokens(): Promise<SecureTokens | undefined> {
  const text = await SecureStore.getItemAsync(entry);
  return text ? JSON.parse(text) : undefined;
}

export function writeTokens({ authToken, refreshToken }: SecureTokens): Promise<void> {
  return SecureStore.setItemAsync(entry, JSON.stringify({ authToken, refreshToken }));
}

export function deleteTokens(): Promise<void> {
  return SecureStore.deleteItemAsync(entry);
}
