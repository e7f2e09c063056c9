/** A browser knows by itself where its focus is. */
export const screenReaderPresses = {};

/** A screen reader follows the browser's focus, which only an element with a tab index can take. */
export function moveScreenReader(element: unknown): void {
  if (typeof HTMLElement === 'undefined' || !(element instanceof HTMLElement)) return;
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
}

export function markReadingPlace(): () => void {
  if (typeof document === 'undefined') return () => {};
  const place = document.activeElement;
  return () => {
    // Whatever the customer went on to may have taken the focus already.
    const isLost = document.activeElement === document.body;
    if (isLost && place instanceof HTMLElement) place.focus({ preventScroll: true });
  };
}
