import type { Navigation } from './backButton';

/** Stands in the browser's history for whatever lies below what shows. */
const below = 'below';

/** What has taken the button from the screens, the last one first in turn. */
const takers: (() => void)[] = [];

/**
 * A browser's back button closes what lies over a screen, leads from screen to screen, as a phone's does, and out of the
 * app from the first one.
 */
export function followBackButton(navigation: Navigation): void {
  const keepEntry = () => {
    if (history.state !== below) history.pushState(below, '');
  };
  keepEntry();
  navigation.addListener('state', keepEntry);
  addEventListener('popstate', ({ state }) => {
    // The forward button has nowhere to lead.
    if (state === below) return;
    if (document.querySelector('[aria-modal=true]')) closeModal();
    else if (takers.length > 0) takers.at(-1)?.();
    else if (navigation.canGoBack()) navigation.goBack();
    else return history.back();
    keepEntry();
  });
}

export function takeBackButton(act: () => void): () => void {
  takers.push(act);
  return () => void takers.splice(takers.indexOf(act), 1);
}

/** Those that can be left without an answer listen to this key, once they stand. */
const closeModal = () => document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
