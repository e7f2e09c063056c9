import { StyleSheet, type StyleProp, View, type ViewStyle } from 'react-native';
import { InputError } from './InputError';

type FormInlineErrorProps = { error: string; testID?: string; style?: StyleProp<ViewStyle> };

/** The error message of the form field above it. */
export function FormInlineError({ error, testID, style }: FormInlineErrorProps) {
  return (
    <View testID={testID} style={style}>
      <InputError errorText={error} containerStyle={styles.strip} />
    </View>
  );
}

const styles = StyleSheet.create({
  // As high as its text, which may take two lines.
  strip: { flex: undefined, height: 'auto', minHeight: 25, paddingVertical: 2 },
});
