import { Linking } from 'react-native';
import { buildKeys } from '#/platform/settings';

export function canOpenLink(url: string): Promise<boolean> {
  return Linking.canOpenURL(url);
}

/** Hands a link to the system. One of the app's own scheme comes back through `onLink`. Rejects when nothing opens it. */
export async function openLink(url: string): Promise<void> {
  await Linking.openURL(url);
}

/** The link that started the app. */
export async function getStartLink(): Promise<string | null> {
  const url = await Linking.getInitialURL();
  return url && !isSignInReturn(url) ? url : null;
}

/** Listens to links that reach the running app; gives back the function that ends it. */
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
 * The sign-in pages end with a link to the app; it carries the sign-in's code and opens no screen. It may even start the
 * app, when the system has ended it meanwhile.
 */
function isSignInReturn(url: string) {
  const { KORVU_AUTH_REDIRECT } = buildKeys;
  return KORVU_AUTH_REDIRECT !== '' && url.startsWith(KORVU_AUTH_REDIRECT);
}
