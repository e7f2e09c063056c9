import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { testIds } from '#/foundation/texts/testIds';
import { WhiteFlash } from './WhiteFlash';

type NotificationDotProps = {
  /** Offsets in points inside the element that holds the dot. */
  x: number;
  y: number;
};

/** The unread mark. It flashes white once, three seconds after it comes up, to catch the eye. */
export function NotificationDot({ x, y }: NotificationDotProps) {
  const [isFlashing, setIsFlashing] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsFlashing(true), 3000);
    return () => clearTimeout(timer);
  }, []);

  const place = { left: x, top: y };
  return (
    <>
      <View style={[styles.dot, place]} testID={testIds.menuBanner.notificationDot} />
      {isFlashing && <WhiteFlash style={[styles.disc, place]} />}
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
  disc,
});
