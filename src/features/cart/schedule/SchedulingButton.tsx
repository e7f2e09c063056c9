import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { ScheduleAhead, StopWatchSmall } from '#/ui/icons/timeGlyphs';
import { Typography } from '#/ui/Typography';

type SchedulingButtonProps = {
  /** The button for "as soon as possible", rather than for later. */
  isASAP: boolean;
  selected: boolean;
  disabled?: boolean;
  eta?: string;
  onPress: (isASAP: boolean) => void;
  testID?: string;
};

export function SchedulingButton({
  isASAP,
  selected,
  disabled = false,
  eta = '',
  onPress,
  testID,
}: SchedulingButtonProps) {
  return (
    <TouchableOpacity
      onPress={() => onPress(isASAP)}
      disabled={disabled}
      accessibilityRole="radio"
      aria-checked={selected}
      style={[styles.pill, selected && styles.selected, !disabled && shadows.blackShadowSmallLight]}
      testID={testID}
    >
      <SchedulingButtonIconAndLabel isASAP={isASAP} />
      {eta !== '' && <Typography.SmallParagraph style={styles.eta}>{eta}</Typography.SmallParagraph>}
    </TouchableOpacity>
  );
}

export default SchedulingButton;

export function SchedulingButtonIconAndLabel({ isASAP }: { isASAP: boolean }) {
  return (
    <View style={styles.label}>
      {isASAP ? <StopWatchSmall /> : <ScheduleAhead />}
      <Typography.LargeParagraphBold>{isASAP ? 'ASAP' : 'Schedule Ahead'}</Typography.LargeParagraphBold>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.spaceTwo,
    minHeight: 56,
    paddingHorizontal: spacing.spaceFive,
    paddingVertical: spacing.spaceTwo,
    borderRadius: 50,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: colors.neutralUtility.white,
  },
  selected: { borderColor: colors.primary.red700 },
  label: { flexDirection: 'row', alignItems: 'center', columnGap: spacing.spaceTwo },
  eta: { flexShrink: 1, textAlign: 'right' },
});
