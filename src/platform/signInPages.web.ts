import { codeFlow, type SignInClient, type SignInResult } from '#/platform/codeFlow';
import { record } from '#/platform/recorded';

export { revoke } from '#/platform/codeFlow';

/** The pages open in a window of their own, which ends at a page of the app that hands its address over. */
export function authorize(client: SignInClient, action: 'login' | 'register'): Promise<SignInResult> {
  record('signInPages', 'authorize', client, action);
  const redirectUrl = new URL('/signed-in.html', window.location.href).href;
  return codeFlow({ ...client, redirectUrl }, action, (address) =>
    returnOf(window.open(address, '_blank', 'popup')),
  );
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
