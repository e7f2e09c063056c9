import { View } from 'react-native';
import { RadioButtonIcon } from './icons/controlGlyphs';

/** Only the mark. The surrounding row handles the press. */
export function RadioButton({ checked, testID }: { checked: boolean; testID?: string }) {
  return (
    <View testID={testID}>
      <RadioButtonIcon isFilled={checked} />
    </View>
  );
}

/** Keeps the text of a row without a mark in line with those that have one. */
export function InvisibleRadioButton() {
  return <View style={{ width: 26, height: 26 }} />;
}
