/** Not needed in a browser, which knows where its focus is. */
export const screenReaderPresses = {};

/** `inert` also keeps the keyboard out. */
export const hiddenWhen = (isOutOfSight: boolean) => ({ 'aria-hidden': isOutOfSight, inert: isOutOfSight });

/** Screen readers follow the browser's focus, which needs an element with a tab index. */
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
    // Only goes back if nothing else has taken the focus in the meantime.
    const isLost = document.activeElement === document.body;
    if (isLost && place instanceof HTMLElement) place.focus({ preventScroll: true });
  };
}
