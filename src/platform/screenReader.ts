import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Milliseconds until an opening element has slid in and can be read. */
const arrival = 400;

let lastPressed: HostInstance | null = null;

/**
 * Props for the view around all screens, to remember the last element that a screen reader pressed. Its double tap
 * arrives as a click; a finger's touch doesn't.
 */
export const screenReaderPresses: object = {
  onClickCapture: ({ target }: { target: HostInstance }) => {
    lastPressed = target;
  },
};

/** Props that keep a screen reader out of a view while it is covered or out of sight. */
export const hiddenWhen = (isOutOfSight: boolean): object => ({ 'aria-hidden': isOutOfSight });

/** Moves the screen reader to an element that has just appeared. */
export function moveScreenReader(element: HostInstance | null): void {
  if (element) setTimeout(() => AccessibilityInfo.sendAccessibilityEvent(element, 'focus'), arrival);
}

/** Remembers where the screen reader is. Call the returned function to go back there. */
export function markReadingPlace(): () => void {
  const place = lastPressed;
  return () => moveScreenReader(place);
}
