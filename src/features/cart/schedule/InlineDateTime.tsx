import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { type DateTimePickerProps, InlineDateTimePicker } from '#/platform/dateTimePicker';
import { InsetShadow } from '#/ui/InsetShadow';
import { Typography } from '#/ui/Typography';

type InlineDateTimeProps = {
  dateText: string;
  datePicker: DateTimePickerProps;
  timePicker: DateTimePickerProps;
};

const ids = testIds.cart.schedulingBottomSheet;
const red = colors.primary.red700;

/** The inline pickers of iOS. The calendar is only shown while a date is being picked. */
export function InlineDateTime({ dateText, datePicker, timePicker }: InlineDateTimeProps) {
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);
  const pickDate = (date: Date) => {
    setIsCalendarOpen(false);
    datePicker.onPick(date);
  };
  return (
    <View>
      <InsetShadow padding={spacing.spaceTwo} radius={12}>
        <View style={styles.row}>
          <TouchableOpacity
            onPress={() => setIsCalendarOpen(true)}
            accessibilityRole="button"
            style={styles.date}
            testID={ids.datePickerTouchable}
          >
            <Typography.LargeParagraph>{dateText}</Typography.LargeParagraph>
          </TouchableOpacity>
          {!isCalendarOpen && <InlineDateTimePicker {...timePicker} color={red} testID={ids.timePicker} />}
        </View>
      </InsetShadow>
      {isCalendarOpen && (
        <View style={styles.calendar}>
          <InlineDateTimePicker {...datePicker} onPick={pickDate} color={red} testID={ids.datePicker} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  date: { padding: spacing.spaceTwo, borderRadius: 8, backgroundColor: colors.neutral.black200 },
  calendar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    borderRadius: 12,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.blackShadow,
  },
});
