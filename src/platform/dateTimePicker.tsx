import NativePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

export type DateTimePickerProps = {
  mode: 'date' | 'time';
  value: Date;
  /** The range of days on offer. */
  minimumDate?: Date;
  maximumDate?: Date;
  minuteInterval?: 5 | 10 | 15 | 30;
  onPick: (value: Date) => void;
};

/** Opens the phone's dialog. `onPick` isn't called when it is dismissed. */
export function openDateTimeDialog({ onPick, ...options }: DateTimePickerProps): void {
  DateTimePickerAndroid.open({ ...options, onValueChange: (_event, value) => onPick(value) });
}

/** The inline picker of iOS. */
export function InlineDateTimePicker({
  onPick,
  color,
  testID,
  ...options
}: DateTimePickerProps & { color: string; testID?: string }) {
  return (
    <NativePicker
      {...options}
      display="inline"
      themeVariant="light"
      textColor={color}
      accentColor={color}
      onValueChange={(_event, value) => onPick(value)}
      testID={testID}
    />
  );
}
