import { hears, record, send } from '#/platform/recorded';

const ownScheme = 'brevaro://';

/** A phone has an app for each kind of link that the app opens. */
export const canOpenLink = async (url: string) => /^[a-z][a-z\d+.-]*:/i.test(url);

export async function openLink(url: string): Promise<void> {
  record('links', 'openLink', url);
  if (url.startsWith(ownScheme)) setTimeout(() => send('links.link', url));
  else if (/^https?:/.test(url)) globalThis.open?.(url, '_blank', 'noopener');
}

/** A page opened with "?link=brevaro://…" starts as the app does when that link launches it. */
export async function getStartLink(): Promise<string | null> {
  return new URLSearchParams(globalThis.location?.search).get('link');
}

export const onLink = hears<string>('links.link');

export const openAppSettings = async () => record('links', 'openAppSettings');
