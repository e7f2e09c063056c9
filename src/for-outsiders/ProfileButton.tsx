/*
 * A round-the-corner account button: a pressable profile icon, placed 24 from the left of its
 * parent, outside the normal layout.
 */
import { Pressable, StyleSheet } from 'react-native';
import type { LandingButtonProps } from '#/features/account/LandingButtonProps';
import { ProfileIcon } from '#/ui/icons/accountGlyphs';

export function ProfileButton(props: LandingButtonProps) {
  // The props are spread last, so one passed by the caller replaces a default of the same name.
  return (
    <Pressable accessibilityRole="button" style={styles.place} {...props}>
      <ProfileIcon pixelSize={50} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute', left: 24, width: 50, height: 50 } });
