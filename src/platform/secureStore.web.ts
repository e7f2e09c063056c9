import { browserStore } from '#/platform/browser/browserStore';
import type { SecureTokens } from '#/platform/secureStore';

/** A browser has no credential store. This one is only for development and tests, which have no real sessions. */
const entries = browserStore('secure:');
const entry = 'session';

export async function readTokens(): Promise<SecureTokens | undefined> {
  const text = entries.get(entry);
  return text ? JSON.parse(text) : undefined;
}

export async function writeTokens({ authToken, refreshToken }: SecureTokens): Promise<void> {
  entries.set(entry, JSON.stringify({ authToken, refreshToken }));
}

export async function deleteTokens(): Promise<void> {
  entries.remove(entry);
}
