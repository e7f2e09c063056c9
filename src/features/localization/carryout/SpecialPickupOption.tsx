import { StyleSheet, View } from 'react-native';
import { images } from '#/foundation/look/images';
import { VellLane } from '#/ui/icons/placeMarks';
import { Typography } from '#/ui/Typography';

/** Other stores' modes, such as "Opt Out", show nothing. */
export const PickupMode = { Pickup: 'Pickup', OptOut: 'Opt Out' } as const;

/** Marks a store with a pickup lane. */
export function SpecialPickupOption({ mode, selected }: { mode: unknown; selected: boolean }) {
  if (mode !== PickupMode.Pickup) return null;
  return (
    <View style={styles.badge}>
      <VellLane source={images.VellLaneLogo} big={selected} />
      <Typography.HintText style={styles.text}>Drive Thru</Typography.HintText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { alignItems: 'flex-end', marginTop: 8 },
  text: { textAlign: 'right' },
});
