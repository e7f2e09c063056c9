import { StyleSheet, View } from 'react-native';
import { longestDoubleTap } from '#/foundation/wait';
import { useHasPassed } from '#/state/useHasPassed';

/**
 * Covers a screen or popup until it has been up for a moment. The second tap of a double tap was meant for what was
 * there before, and could otherwise close a popup at once, or add something to the cart that the customer hasn't seen.
 */
export function DoubleTapCatcher({ isUp = true }: { isUp?: boolean }) {
  const isOver = useHasPassed(longestDoubleTap, isUp);
  // Android leaves out views that draw nothing, unless told not to.
  return !isOver && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
