/** A screen reader follows the browser's focus, which only an element with a tab index can take. */
export function moveScreenReader(element: unknown): void {
  if (typeof HTMLElement === 'undefined' || !(element instanceof HTMLElement)) return;
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
}
