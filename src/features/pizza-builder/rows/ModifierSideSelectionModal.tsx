/*
 * Shows a window with three options for the side of a topping, and applies a new side after a
 * short animation. A tap sets local state; an effect then slides the highlight and starts a timer,
 * and the timer closes the window and sends the topping with its new placement to the builder.
 * Going back to the original side, tapping another one or unmounting the component cancels the
 * pending change. One table of offsets places both the options and the highlight, so the two
 * cannot drift apart.
 */
import { type MenuModifier, Placement } from 'client-core';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { osType } from '#/foundation/osType';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { LinearGradient } from '#/platform/gradient';
import { type ImageSource, RemoteImage } from '#/platform/remoteImage';
import { BlurView } from '#/ui/BlurView';
import { CloseButton } from '#/ui/CloseButton';
import { CircleFull, CircleLeft, CircleRight } from '#/ui/icons/placementCircles';
import { OverlayHeading } from '#/ui/OverlayHeading';
import { ScreenModal } from '#/ui/ScreenModal';
import { Typography } from '#/ui/Typography';
import { usePizzaBuilderActions } from '../usePizzaBuilderActions';

const ids = testIds.modifierSideSelectionModal;
const spoken = labels.modifierSideSelectionModal;
const { red700, red900 } = colors.primary;
const { white } = colors.neutralUtility;

type ModifierSideSelectionModalProps = {
  modalVisible: boolean;
  name: string;
  image: ImageSource;
  /**
   * The side at the time of opening. It is the first value of the local state, and also what a tap
   * is compared with to decide whether there is anything to save.
   */
  selectedSide: Placement;
  /** The topping as it is on the pizza. */
  modifier: MenuModifier;
  onClose: () => void;
};

/**
 * The timer that saves the choice is derived from this duration, so a slower slide delays the
 * saving as well.
 */
const slide = { duration: 250, easing: Easing.out(Easing.poly(4)) };

/** Lets the customer put a topping on one half or on the whole pizza. */
export function ModifierSideSelectionModal({
  modalVisible,
  name,
  image,
  selectedSide,
  modifier,
  onClose,
}: ModifierSideSelectionModalProps) {
  const { top } = useSafeAreaInsets();
  const { addTopping } = usePizzaBuilderActions();
  // The initial value counts on the first render alone. The topping row mounts this component anew
  // for each opening, and that is what makes it start from the topping's current side.
  const [side, setSide] = useState(selectedSide);
  // Starting at the current side's offset puts the highlight in place at once, instead of sliding
  // in from another option.
  const offset = useSharedValue(offsets[side]);
  const highlight = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  // As an effect event this sees the latest props and side without being a dependency of the
  // effect. The topping row passes a new onClose function on every render, which would otherwise
  // restart the timer each time. Spreading the modifier keeps its portion, so an extra topping
  // stays extra on its new side.
  const commit = useEffectEvent(() => {
    onClose();
    addTopping({ ...modifier, placement: side });
  });
  // From LEFT to RIGHT the highlight moves from 4 to 184 in 250 ms, and the change is saved after
  // 300 ms. A tap on WHOLE after 100 ms clears that timer and starts a new 300 ms.
  useEffect(() => {
    offset.set(withTiming(offsets[side], slide));
    // This comes after the animation, so returning to the original side still moves the highlight
    // back, but saves nothing and leaves the window open. The cleanup of the previous run has
    // already cleared the older timer.
    if (side === selectedSide) return;
    // Closing the modal before that leaves the topping unchanged.
    const timer = setTimeout(() => commit(), slide.duration + 50);
    // Runs before the next effect and on unmounting. Closing cancels a pending change because the
    // parent removes the component; merely hiding it through modalVisible would let the timer go
    // on.
    return () => clearTimeout(timer);
  }, [side, selectedSide, offset]);

  return (
    <ScreenModal visible={modalVisible} transparent animationType="slide" onRequestClose={onClose}>
      <BlurView tint="light" intensity={osType.isAndroid() ? 85 : 40} />
      <CloseButton
        onPress={onClose}
        label={spoken.closeButton}
        testID={ids.closeButton}
        style={[styles.close, { top: top + spacing.spaceFive }]}
      />
      <View style={styles.window}>
        <View style={styles.content}>
          <View style={styles.header}>
            <RemoteImage source={image} contentFit="contain" style={styles.picture} />
            <OverlayHeading as={Typography.HeaderTwo} onPress={onClose} style={styles.name}>
              {name}
            </OverlayHeading>
          </View>
          <View style={styles.options}>
            <Animated.View style={[styles.highlight, highlight]}>
              <LinearGradient colors={[red900, red700]} style={styles.gradient} />
            </Animated.View>
            {options.map((option) => (
              <SideOption
                key={option.placement}
                {...option}
                isChosen={side === option.placement}
                onPress={() => setSide(option.placement)}
              />
            ))}
          </View>
        </View>
      </View>
    </ScreenModal>
  );
}

export default ModifierSideSelectionModal;

/** The horizontal positions of the options and of the highlight. */
const offsets: Record<Placement, number> = { LEFT: 4, WHOLE: 92, RIGHT: 184 };

/**
 * What differs between the three options. Placement is also the key into the offsets and the React
 * key, so it must be unique in the list.
 */
type Option = {
  placement: Placement;
  title: string;
  label: string;
  hint: string;
  testID: string;
  /** The whole pizza has none. */
  HalfGlyph?: typeof CircleLeft;
};

const options: Option[] = [
  {
    placement: Placement.LEFT,
    title: 'Left',
    label: spoken.leftSide,
    hint: hints.modifierSideSelectionModal.leftSide,
    testID: ids.leftSide,
    HalfGlyph: CircleRight,
  },
  {
    placement: Placement.WHOLE,
    title: 'Whole',
    label: spoken.whole,
    hint: hints.modifierSideSelectionModal.whole,
    testID: ids.whole,
  },
  {
    placement: Placement.RIGHT,
    title: 'Right',
    label: spoken.rightSide,
    hint: hints.modifierSideSelectionModal.rightSide,
    testID: ids.rightSide,
    HalfGlyph: CircleLeft,
  },
];

type SideOptionProps = Option & { isChosen: boolean; onPress: () => void };

/**
 * Each option is positioned absolutely by its placement, so the order of the list affects the
 * reading order but not where an option appears.
 */
function SideOption({
  placement,
  title,
  label,
  hint,
  testID,
  HalfGlyph,
  isChosen,
  onPress,
}: SideOptionProps) {
  // The chosen option lies on the red highlight and therefore gets a white half, with a red second
  // colour that darkens while pressed. Any other option turns red while pressed, and otherwise
  // passes no colours, which leaves the glyph to its own defaults. The full circle does not use
  // this and just learns whether it is filled.
  const halfColors = (pressed: boolean) => {
    if (isChosen) return { color: white, secondaryColor: pressed ? red900 : red700 };
    return pressed ? { color: red700 } : {};
  };
  return (
    <Pressable
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={hint}
      aria-selected={isChosen}
      testID={testID}
      style={[styles.option, { left: offsets[placement] }]}
    >
      {({ pressed }) => (
        <>
          {HalfGlyph ? (
            <HalfGlyph size="l" {...halfColors(pressed)} />
          ) : (
            <CircleFull size="l" isFilled={isChosen} />
          )}
          <Typography.HintSemiBoldCapitalized>{title}</Typography.HintSemiBoldCapitalized>
        </>
      )}
    </Pressable>
  );
}

/**
 * The options and the highlight are both 92 wide, so one offset fits both. The last option ends at
 * 184 + 92 = 276 in a content width of 280, which leaves 4 on the right, as on the left. A change
 * to one of these widths needs new offsets too.
 */
const styles = StyleSheet.create({
  close: { position: 'absolute', right: spacing.spaceFive, zIndex: 1 },
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { width: 280 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: spacing.spaceFour,
    marginBottom: spacing.spaceSeven,
  },
  picture: { width: 48, height: 48 },
  name: { flexShrink: 1 },
  options: { height: 86 },
  highlight: { position: 'absolute', top: -14, left: 0 },
  gradient: { width: 92, height: 68, borderRadius: 40 },
  option: {
    position: 'absolute',
    width: 92,
    height: 86,
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
