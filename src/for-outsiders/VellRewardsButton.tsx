/*
 * Draws a pressable icon pinned near the right edge of its parent, and leaves what a press does to
 * the caller's props.
 */
import { Pressable, StyleSheet } from 'react-native';
import type { LandingButtonProps } from '#/features/account/LandingButtonProps';
import { VellRewardsButtonIcon } from '#/ui/icons/programmeArtwork';

export function VellRewardsButton(props: LandingButtonProps) {
  // The props are spread last, so a `style` from the caller replaces `styles.place` as a whole
  // instead of adding to it.
  return (
    <Pressable accessibilityRole="button" style={styles.place} {...props}>
      <VellRewardsButtonIcon backgroundColor="black" borderRadius={25} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute', right: 24, width: 87, height: 50 } });
