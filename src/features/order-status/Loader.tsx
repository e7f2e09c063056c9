import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedProps,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { Circle } from 'react-native-svg';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

/** Two arcs that rotate around the current step. */
export const Loader = ({ x }: { x: number }) => (
  <>
    <Ring x={x} delay={0} />
    <Ring x={x} delay={600} />
  </>
);

function Ring({ x, delay }: { x: number; delay: number }) {
  const offset = useSharedValue(0);
  useEffect(() => {
    // One dash and one gap.
    const turn = withTiming(-280, { duration: 3000, easing: Easing.linear });
    offset.set(withDelay(delay, withRepeat(turn, -1)));
  }, [delay, offset]);
  const animatedProps = useAnimatedProps(() => ({ strokeDashoffset: offset.get() }));

  return (
    <AnimatedCircle
      cx={x}
      cy={12}
      r={22}
      fill="none"
      stroke="#E21216"
      strokeWidth={4}
      strokeDasharray="80,200"
      animatedProps={animatedProps}
    />
  );
}
