import { AccessibilityInfo, type Text } from 'react-native';

/** Goes on reading at an element that has come up. As a `ref`, it does so once the element shows. */
export function moveScreenReader(element: Text | null): void {
  if (element) AccessibilityInfo.sendAccessibilityEvent(element, 'focus');
}
