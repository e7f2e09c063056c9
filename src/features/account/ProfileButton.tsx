import { Pressable, StyleSheet } from 'react-native';
import { ProfileIcon } from '#/ui/icons/accountGlyphs';
import type { LandingButtonProps } from './LandingButtonProps';

export function ProfileButton(props: LandingButtonProps) {
  return (
    <Pressable accessibilityRole="button" style={styles.place} {...props}>
      <ProfileIcon pixelSize={50} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute', left: 24, width: 50, height: 50 } });
