/*
 * Renders a pressable row with a picture, a text and a checkbox that shows whether an upgrade is
 * chosen. It holds no state of its own: a press only calls onPress, and the box changes when the
 * parent passes a new selected value.
 */
import { Pressable, StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { RemoteImage } from '#/platform/remoteImage';
import { CheckboxChecked, CheckboxUnchecked } from '#/ui/icons/controlGlyphs';
import { Typography } from '#/ui/Typography';
import { usePressableDownState } from '#/ui/usePressableDownState';

type UpgradeToggleProps = {
  text: string;
  onPress: () => void;
  /**
   * Drives both the drawn box and the checked state given to screen readers, so the two can't
   * differ.
   */
  selected: boolean;
  /** A picture's address, or a built-in picture. */
  image: string | number;
  testID?: string;
};

/** A row with a checkbox for an upgrade. */
export function UpgradeToggle({ text, onPress, selected, image, testID }: UpgradeToggleProps) {
  // The style for the press state comes after the row style in the array, so it wins wherever both
  // set the same property.
  const { pressableStyle } = usePressableDownState(colors.neutral.black100, colors.neutralUtility.white);
  return (
    <Pressable
      onPress={onPress}
      accessibilityRole="checkbox"
      aria-checked={selected}
      accessibilityLabel={text}
      testID={testID}
      style={(state) => [styles.row, pressableStyle(state)]}
    >
      <RemoteImage source={typeof image === 'string' ? { uri: image } : image} style={styles.picture} />
      <Typography.SmallParagraphBold style={styles.text}>{text}</Typography.SmallParagraphBold>
      {selected ? <CheckboxChecked /> : <CheckboxUnchecked />}
    </Pressable>
  );
}

/**
 * The radius is half of the 40 point side, which makes the picture a circle. The text may shrink,
 * so a long one wraps instead of pushing the checkbox out of the row.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: spacing.spaceThree,
    padding: spacing.spaceThree,
  },
  picture: { width: 40, height: 40, borderRadius: 20 },
  text: { flexShrink: 1 },
});
