import { record } from '#/platform/browser/recorded';
import { codeFlow, revoke as revokeAt, type SignInClient, type SignInResult } from '#/platform/codeFlow';

export const revoke = (client: SignInClient, token: string) => revokeAt(withIssuer(client), token);

/** Opens the pages in a popup, which ends at a page of the app that passes its address back. */
export function authorize(client: SignInClient, action: 'login' | 'register'): Promise<SignInResult> {
  record('signInPages', 'authorize', client, action);
  const redirectUrl = new URL('/signed-in.html', window.location.href).href;
  return codeFlow({ ...withIssuer(client), redirectUrl }, action, (address) =>
    returnOf(window.open(address, '_blank', 'popup')),
  );
}

/** Without an address, requests go to the page's own host, as for the other services. */
function withIssuer(client: SignInClient): SignInClient {
  return { ...client, issuer: client.issuer || window.location.origin };
}

function returnOf(pages: Window | null): Promise<string | undefined> {
  return new Promise((resolve) => {
    const end = (address?: string) => {
      clearInterval(watch);
      window.removeEventListener('message', receive);
      pages?.close();
      resolve(address);
    };
    const receive = ({ source, origin, data }: MessageEvent) => {
      if (source === pages && origin === window.location.origin && typeof data === 'string') end(data);
    };
    const watch = setInterval(() => {
      if (!pages || pages.closed) end();
    }, 200);
    window.addEventListener('message', receive);
  });
}
