import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';

type CardBaseProps = {
  testID?: string;
  /** Makes the whole card pressable. */
  onPress?: () => void;
  accessibilityHint?: string;
  children?: ReactNode;
};

/** Milliseconds before a touch counts as a press rather than the start of scrolling. */
const timeToScroll = 100;

/** The frame of a menu card. */
export function CardBase({ testID, onPress, accessibilityHint, children }: CardBaseProps) {
  const card = <Animated.View style={[styles.card, fadeIn]}>{children}</Animated.View>;
  // Not a disabled `Pressable`, because that would also disable the buttons inside it.
  if (!onPress) {
    return (
      <View role="menuitem" testID={testID}>
        {card}
      </View>
    );
  }
  return (
    <TouchableOpacity
      onPress={onPress}
      activeOpacity={0.75}
      delayPressIn={timeToScroll}
      accessibilityRole="button"
      accessibilityHint={accessibilityHint}
      testID={testID}
    >
      {card}
    </TouchableOpacity>
  );
}

/** As an animation of the style: the kit's ready-made ones all load with the first, while the menu waits. */
const fadeIn = { animationName: { from: { opacity: 0 }, to: { opacity: 1 } }, animationDuration: 300 };

const styles = StyleSheet.create({
  card: { borderRadius: 8, backgroundColor: colors.neutralUtility.white, ...shadows.blackShadow },
});
