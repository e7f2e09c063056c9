import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { BlurView } from '#/ui/BlurView';

/** Shows a sheet at the bottom, over the dimmed screen. Pressing outside the sheet closes it. */
export const PopupScreen = ({ onClose, children }: { onClose: () => void; children: ReactNode }) => (
  <BlurView style={styles.screen}>
    <Pressable
      onPress={onClose}
      // Screen readers and keyboards use the sheet's close button instead.
      aria-hidden
      tabIndex={-1}
      style={[StyleSheet.absoluteFill, styles.backdrop]}
    />
    <Animated.View layout={LinearTransition.duration(250)}>{children}</Animated.View>
  </BlurView>
);

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end' },
  backdrop: { backgroundColor: colors.transparent.black700 },
});
