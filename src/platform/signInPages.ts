import * as WebBrowser from 'expo-web-browser';
import { codeFlow, type SignInClient, type SignInResult } from '#/platform/codeFlow';

export { revoke } from '#/platform/codeFlow';
export type { SignInClient, SignInResult };

/** Opens the identity service's pages. Rejects when the customer closes them or the service refuses. */
export function authorize(client: SignInClient, action: 'login' | 'register'): Promise<SignInResult> {
  return codeFlow(client, action, async (address) => {
    const result = await WebBrowser.openAuthSessionAsync(address, client.redirectUrl);
    return result.type === 'success' ? result.url : undefined;
  });
}
