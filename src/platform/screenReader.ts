import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Milliseconds after which what opens has slid in: before, it can't be read. */
const arrival = 400;

let lastPressed: HostInstance | null = null;

/** For the view around all screens: a screen reader's double tap comes as a click, a finger's touch doesn't. */
export const screenReaderPresses: object = {
  onClickCapture: ({ target }: { target: HostInstance }) => {
    lastPressed = target;
  },
};

/** Goes on reading at an element that has come up. */
export function moveScreenReader(element: HostInstance | null): void {
  if (element) setTimeout(() => AccessibilityInfo.sendAccessibilityEvent(element, 'focus'), arrival);
}

/** Remembers where a screen reader is, and returns the way back there. */
export function markReadingPlace(): () => void {
  const place = lastPressed;
  return () => moveScreenReader(place);
}
