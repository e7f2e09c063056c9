import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { colors } from '#/foundation/colors';
import { testIds } from '#/foundation/testIds';

export type NotificationDotProps = {
  /** Offsets in points inside the element that holds the dot. */
  x: number;
  y: number;
};

/** The unread mark. It flashes white once, three seconds after it comes up, to catch the eye. */
export function NotificationDot({ x, y }: NotificationDotProps) {
  const [flash] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const sequence = Animated.sequence([
      Animated.delay(3000),
      Animated.timing(flash, { toValue: 1, duration: 750, useNativeDriver: true }),
      Animated.timing(flash, { toValue: 0, duration: 750, useNativeDriver: true }),
    ]);
    sequence.start();
    return () => sequence.stop();
  }, [flash]);

  const place = { left: x, top: y };
  return (
    <>
      <View style={[styles.dot, place]} testID={testIds.menuBanner.notificationDot} />
      <Animated.View style={[styles.flash, place, { opacity: flash }]} />
    </>
  );
}

const disc = { position: 'absolute', width: 14, height: 14, borderRadius: 25 } as const;

const styles = StyleSheet.create({
  dot: {
    ...disc,
    backgroundColor: colors.primary.red800,
    borderWidth: 2,
    borderColor: colors.neutralUtility.white,
  },
  flash: { ...disc, backgroundColor: '#FFFFFF' },
});
