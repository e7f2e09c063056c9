import { useState } from 'react';
import {
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Follows a scroll view outside React; the screen renders again only when the content passes the limit. */
export function useScrolledPast(limit: number) {
  const [hasPassed, setHasPassed] = useState(false);
  const offset = useSharedValue(0);
  const isPast = useDerivedValue(() => offset.get() > limit);
  /** The offset at the end of the content. */
  const maximum = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset, contentSize, layoutMeasurement }) => {
    maximum.set(contentSize.height - layoutMeasurement.height);
    offset.set(contentOffset.y);
  });

  useAnimatedReaction(
    () => isPast.get(),
    (is, was) => {
      if (is !== was) scheduleOnRN(setHasPassed, is);
    },
  );

  return { offset, maximum, isPast, hasPassed, onScroll };
}
