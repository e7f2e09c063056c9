/*
 * Keeps a switch's pose in two shared values and turns them into animated styles for a track and
 * its knob. The owner of the hook passes `look` to `SwitchTrack` and calls `turnOn` or `turnOff`
 * itself, so the track only draws and knows nothing of presses or values.
 */
import { StyleSheet } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { tactile } from '#/foundation/tactile';

/** Moves a switch to a pose, with one tick each. */
export function useSwitchMotion() {
  // One left of the off pose, so a switch that hasn't moved yet rests at -1, and one turned on and
  // off again rests at 0.
  const offset = useSharedValue(-1);
  const redness = useSharedValue(0);
  // The tick comes with each call, even when the switch is already in that pose.
  const moveTo = (pose: { offset: number; redness: number }) => {
    offset.set(withTiming(pose.offset));
    redness.set(withTiming(pose.redness));
    tactile.selection();
  };

  const track = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(redness.get(), [0, 1], ['#898989', '#f4cbcb'], 'RGB'),
  }));
  const knob = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(redness.get(), [0, 1], ['#ffffff', '#e21216'], 'RGB'),
    transform: [{ translateX: offset.get() }],
  }));

  return {
    turnOn: () => moveTo({ offset: 15, redness: 1 }),
    turnOff: () => moveTo({ offset: 0, redness: 0 }),
    look: { track, knob },
  };
}

type SwitchTrackProps = { look: ReturnType<typeof useSwitchMotion>['look']; width: number };

export function SwitchTrack({ look, width }: SwitchTrackProps) {
  return (
    <Animated.View style={[styles.track, { width }, look.track]}>
      <Animated.View style={[styles.knob, look.knob]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  track: { height: 19, borderRadius: 25, backgroundColor: colors.neutral.black600 },
  knob: {
    position: 'absolute',
    top: -1.5,
    left: -1,
    width: 21,
    height: 21,
    borderRadius: 25,
    ...shadows.blackShadowSmall,
  },
});
