import type { Navigation } from './backButton';

/** Stands in the browser's history for whatever lies below the screen that shows. */
const below = 'below';

/** A browser's back button leads from screen to screen, as a phone's does, and out of the app from the first one. */
export function followBackButton(navigation: Navigation): void {
  const keepEntry = () => {
    if (navigation.canGoBack() && history.state !== below) history.pushState(below, '');
  };
  navigation.addListener('state', keepEntry);
  addEventListener('popstate', ({ state }) => {
    // The forward button has nowhere to lead.
    if (state === below) return;
    if (!navigation.canGoBack()) return history.back();
    navigation.goBack();
    keepEntry();
  });
}
