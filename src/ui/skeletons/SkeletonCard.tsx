/*
 * Wraps its children in a white, rounded view with a shadow.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { colors } from '#/foundation/look/colors';

/** The card that a skeleton's shapes lie on. */
export function SkeletonCard({ style, ...props }: ViewProps) {
  // The caller's style comes last, so it can add margins or replace parts of the card's look.
  return <View {...props} style={[styles.card, style]} />;
}

const styles = StyleSheet.create({
  card: {
    borderRadius: 12,
    backgroundColor: colors.neutralUtility.white,
    shadowColor: colors.neutral.black400,
    shadowOffset: { width: 0, height: 6 },
    shadowOpacity: 0.37,
    shadowRadius: 7.49,
    elevation: 12,
  },
});
