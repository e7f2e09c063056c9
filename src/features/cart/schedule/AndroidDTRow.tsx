import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { DownChevron } from '#/ui/icons/arrowsAndChevrons';
import { Typography } from '#/ui/Typography';

type AndroidDTRowProps = { isDate: boolean; label: string; text: string; onPress: () => void };

/** A row with a date or time, which opens the dialog to change it. */
export function AndroidDTRow({ isDate, label, text, onPress }: AndroidDTRowProps) {
  return (
    <View>
      <Typography.HintText style={styles.label}>{label}</Typography.HintText>
      <TouchableOpacity
        onPress={onPress}
        accessibilityRole="button"
        accessibilityLabel={`${label}, ${text}`}
        style={styles.field}
        testID={isDate ? 'DateRow' : 'TimeRow'}
      >
        <Typography.LargeParagraph>{text}</Typography.LargeParagraph>
        <DownChevron />
      </TouchableOpacity>
    </View>
  );
}

export default AndroidDTRow;

const styles = StyleSheet.create({
  label: { color: colors.neutral.black700 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: spacing.spaceTwo,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral.black700,
  },
});
