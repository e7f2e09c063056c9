import { hears, record, send } from '#/platform/browser/recorded';

const ownScheme = 'brevaro://';

/** Assumes that there is an app for every kind of link. */
export const canOpenLink = async (url: string) => /^[a-z][a-z\d+.-]*:/i.test(url);

export async function openLink(url: string): Promise<void> {
  record('links', 'openLink', url);
  if (url.startsWith(ownScheme)) setTimeout(() => send('links.link', url));
  else if (/^https?:/.test(url)) globalThis.open?.(url, '_blank', 'noopener');
}

/** Opening the page with "?link=brevaro://…" is like starting the app with that link. */
export async function getStartLink(): Promise<string | null> {
  return new URLSearchParams(globalThis.location?.search).get('link');
}

export const onLink = hears<string>('links.link');

export const openAppSettings = async () => record('links', 'openAppSettings');
