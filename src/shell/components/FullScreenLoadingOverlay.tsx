/*
 * Lays a translucent white layer with a spinner over its parent, so what is below stays faintly
 * visible.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { CustomSpinner } from '#/ui/CustomSpinner';

/** Covers all screens and blocks touches while something has to finish first. */
export function FullScreenLoadingOverlay() {
  return (
    <View style={styles.overlay} accessibilityViewIsModal>
      <CustomSpinner size="large" color={colors.primary.red700} />
    </View>
  );
}

/**
 * The layer fills its nearest positioned parent, so it has to be rendered beside the screens, not
 * inside one.
 */
const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
  },
});
