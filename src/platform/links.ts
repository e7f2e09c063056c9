import { Linking } from 'react-native';
import { getStartPushLink } from '#/platform/marketing';
import { buildKeys } from '#/platform/settings';

export function canOpenLink(url: string): Promise<boolean> {
  return Linking.canOpenURL(url);
}

/**
 * Opens a link with the system. Links of the app's own scheme come back through `onLink`. Rejects when nothing can open
 * the link.
 */
export async function openLink(url: string): Promise<void> {
  await Linking.openURL(url);
}

/** The link that started the app, also by a notification. */
export async function getStartLink(): Promise<string | null> {
  // The notification's link is read in any case: until then the service keeps it, and would give it at a later start.
  const [opened, pushed] = await Promise.all([Linking.getInitialURL(), getStartPushLink()]);
  const url = opened ?? pushed;
  return url && !isSignInReturn(url) ? url : null;
}

/** Listens to links that are opened while the app is running. Returns a function that stops this. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    if (!isSignInReturn(url)) listener(url);
  });
  return () => subscription.remove();
}

/** Opens the app's page in the phone's settings. */
export function openAppSettings(): Promise<void> {
  return Linking.openSettings();
}

/**
 * The sign-in pages return to the app with a link that carries the sign-in code and isn't meant to open a screen. It
 * can even start the app, if the system has closed it in the meantime.
 */
function isSignInReturn(url: string) {
  const { KORVU_AUTH_REDIRECT } = buildKeys;
  return KORVU_AUTH_REDIRECT !== '' && url.startsWith(KORVU_AUTH_REDIRECT);
}
