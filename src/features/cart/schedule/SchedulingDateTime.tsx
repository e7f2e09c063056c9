import { DateTime } from 'luxon';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { osType } from '#/foundation/osType';
import { createScheduleAheadTime, getScheduleAheadDateString } from '#/foundation/stores/scheduleAhead';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { type DateTimePickerProps, openDateTimeDialog } from '#/platform/dateTimePicker';
import { AndroidDTRow } from './AndroidDTRow';
import { InlineDateTime } from './InlineDateTime';

export type SchedulingDateTimeProps = {
  /** Called with date and time combined. */
  onDateTimeChange: (time: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
  suggestedStartTime?: Date;
};

/** The pickers for date and time. The props are only used as initial values. */
export function SchedulingDateTime({ onDateTimeChange, ...given }: SchedulingDateTimeProps) {
  const [{ minimumDate, maximumDate }] = useState(given);
  // Late in the evening the first time to choose is after midnight.
  const [date, setDate] = useState(given.minimumDate && (given.suggestedStartTime ?? given.minimumDate));
  const [time, setTime] = useState(given.suggestedStartTime);
  if (!date) return null;

  const change = (newDate: Date, newTime?: Date) => {
    setDate(newDate);
    setTime(newTime);
    if (newTime) onDateTimeChange(createScheduleAheadTime(newDate, newTime).toJSDate());
  };
  const datePicker: DateTimePickerProps = {
    mode: 'date',
    value: date,
    minimumDate,
    maximumDate,
    minuteInterval: 15,
    onPick: (picked) => change(picked, time),
  };
  const timePicker: DateTimePickerProps = {
    mode: 'time',
    value: time ?? date,
    minuteInterval: 15,
    onPick: (picked) => change(date, picked),
  };
  const dateText = stringUtils.capitalizeEachWord(getScheduleAheadDateString(DateTime.fromJSDate(date)));

  if (osType.isIos()) {
    return <InlineDateTime dateText={dateText} datePicker={datePicker} timePicker={timePicker} />;
  }
  // There is no suggested time if the store is closed all day.
  const timeText = time ? DateTime.fromJSDate(time).toLocaleString(DateTime.TIME_SIMPLE) : 'Choose a time';
  return (
    <View style={styles.rows}>
      <AndroidDTRow isDate label="Date" text={dateText} onPress={() => openDateTimeDialog(datePicker)} />
      <AndroidDTRow
        isDate={false}
        label="Time"
        text={timeText}
        onPress={() => openDateTimeDialog(timePicker)}
      />
    </View>
  );
}

export default SchedulingDateTime;

const styles = StyleSheet.create({ rows: { rowGap: spacing.spaceFour } });
