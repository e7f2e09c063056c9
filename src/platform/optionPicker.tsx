import { Picker } from '@react-native-picker/picker';
import type { StyleProp, TextStyle } from 'react-native';

type OptionPickerProps = {
  options: readonly string[];
  value: string;
  onPick: (option: string) => void;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  style?: StyleProp<TextStyle>;
  /** The style of the options. */
  textStyle?: TextStyle;
};

/** The phone's native picker for one of several texts. */
export function OptionPicker({ options, value, onPick, style, textStyle, ...props }: OptionPickerProps) {
  return (
    <Picker
      selectedValue={value}
      onValueChange={onPick}
      itemStyle={textStyle}
      style={[textStyle, style]}
      {...props}
    >
      {options.map((option) => (
        <Picker.Item key={option} label={option} value={option} testID={option} style={textStyle} />
      ))}
    </Picker>
  );
}
