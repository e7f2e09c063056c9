import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { osType } from '#/foundation/osType';

type CircleSpinAnimatedProps = { delay?: number; duration?: number };

/** Two thin rings with a gap, which rotate into place at different speeds. */
export function CircleSpinAnimated({ delay = 0, duration = 2000 }: CircleSpinAnimatedProps) {
  const isAndroid = osType.isAndroid();
  return (
    <>
      <Ring delay={delay} duration={duration} end={isAndroid ? 135 : 225} />
      <Ring delay={delay} duration={duration + 500} end={isAndroid ? 315 : 405} />
    </>
  );
}

/** `end` in degrees. */
function Ring({ delay, duration, end }: Required<CircleSpinAnimatedProps> & { end: number }) {
  const opacity = useSharedValue(0);
  const angle = useSharedValue(45);
  useEffect(() => {
    opacity.set(withDelay(delay, withTiming(1)));
    angle.set(withDelay(delay, withTiming(end, { duration })));
  }, [delay, duration, end, opacity, angle]);
  const motion = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ rotateZ: `${angle.get()}deg` }],
  }));
  return <Animated.View style={[styles.ring, motion]} />;
}

const { white } = colors.neutralUtility;

const styles = StyleSheet.create({
  ring: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 110,
    height: 110,
    borderRadius: 55,
    borderWidth: 1,
    borderTopColor: white,
    borderBottomColor: white,
    borderLeftColor: white,
    // Not fully transparent, because Android would then draw the ring differently.
    borderRightColor: 'rgba(255, 255, 255, 0.01)',
  },
});
