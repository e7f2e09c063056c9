import { useEffect, useState } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import type { TypographyProps } from '#/ui/Typography';

type FadingTextProps = {
  /** The line disappears when this is empty. */
  text: string;
  Text: (props: TypographyProps) => React.ReactNode;
  fadeIn?: number;
  fadeOut?: number;
  /** Milliseconds before the text fades in. */
  delay?: number;
  testID: string;
};

/** A line of text that fades in and out, but changes without an animation. */
export function FadingText({ text, Text, fadeIn = 300, fadeOut = 300, delay = 0, testID }: FadingTextProps) {
  const isShown = text !== '';
  /** The text to show while the line fades out. */
  const [last, setLast] = useState(text);
  if (isShown && text !== last) setLast(text);

  const opacity = useSharedValue(isShown ? 1 : 0);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  useEffect(() => {
    if (isShown) return opacity.set(withDelay(delay, withTiming(1, { duration: fadeIn })));
    opacity.set(withTiming(0, { duration: fadeOut }));
    const timer = setTimeout(() => setLast(''), fadeOut);
    return () => clearTimeout(timer);
  }, [isShown, delay, fadeIn, fadeOut, opacity]);

  if (last === '') return null;
  return (
    <Animated.View style={fading} testID={testID}>
      <Text style={{ textAlign: 'center' }}>{last}</Text>
    </Animated.View>
  );
}
