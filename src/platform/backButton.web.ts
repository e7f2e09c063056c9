import type { Navigation } from './backButton';

/** The state of the extra history entry that each press on Back uses up. */
const below = 'below';

/** The handlers that override the back button. The last one is called. */
const takers: (() => void)[] = [];

/**
 * Makes a browser's back button work like a phone's: it closes modals, then goes from screen to screen, and leaves the
 * app from the first one.
 */
export function followBackButton(navigation: Navigation): void {
  const keepEntry = () => {
    if (history.state !== below) history.pushState(below, '');
  };
  keepEntry();
  navigation.addListener('state', keepEntry);
  addEventListener('popstate', ({ state }) => {
    // The forward button was pressed, which does nothing.
    if (state === below) return;
    if (isModalOpen()) closeModal();
    else if (takers.length > 0) takers.at(-1)?.();
    else if (navigation.canGoBack()) navigation.goBack();
    else return history.back();
    keepEntry();
  });
  // Captured, because a modal that closes itself is gone by the time the event has reached the window.
  const closeSheet = ({ key }: KeyboardEvent) => {
    if (key === 'Escape' && !isModalOpen()) takers.at(-1)?.();
  };
  addEventListener('keyup', closeSheet, { capture: true });
}

const isModalOpen = () => document.querySelector('[aria-modal=true]') !== null;

export function takeBackButton(act: () => void): () => void {
  takers.push(act);
  return () => void takers.splice(takers.indexOf(act), 1);
}

/** Modals that can be dismissed listen to this key once they are open. */
const closeModal = () => document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
