/*
 * Fades a dark, pressable layer in on mount and out on a press, and calls close only when the fade
 * out has finished. One shared opacity value drives both animations.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { colors } from '#/foundation/look/colors';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';

type TranslucentViewProps = { close: () => void; disabled: boolean };

/** Darkens the screen behind a popup. A press fades it out and closes the popup. */
export function TranslucentView({ close, disabled }: TranslucentViewProps) {
  // Starts transparent, so the first frame doesn't flash dark.
  const opacity = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  // The shared value keeps its identity between renders, so the fade in isn't restarted by them.
  useEffect(() => {
    opacity.set(withTiming(1, { duration: 500, easing: Easing.ease }));
  }, [opacity]);

  const fadeOut = () =>
    opacity.set(
      withTiming(0, { duration: 150, easing: Easing.linear }, (isDone) => {
        // The callback runs on the UI thread, so close has to be scheduled on the React Native
        // thread. An interrupted fade reports false; after a quick second press only the last fade
        // calls close.
        if (isDone) scheduleOnRN(close);
      }),
    );

  return (
    <Animated.View style={[styles.fill, fade]}>
      <Pressable
        onPress={fadeOut}
        disabled={disabled}
        accessibilityRole="button"
        accessibilityLabel={labels.commonComponents.closeButton}
        style={styles.shade}
        testID={testIds.menu.interstitialWithOptions.translucentViewPressable}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  shade: { flex: 1, backgroundColor: colors.transparent.black700 },
});
