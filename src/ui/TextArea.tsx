import { useState, type Ref } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { colors } from '#/foundation/look/colors';
import { noFocusFrame } from './noFocusFrame';
import { Typography } from './Typography';

export type TextAreaProps = TextInputProps & {
  ref?: Ref<TextInput>;
  label: string;
  containerStyle?: StyleProp<ViewStyle>;
  hintText?: string;
};

/** A text field for several lines. With `maxLength`, it shows how many characters were typed. */
export function TextArea({ label, containerStyle, hintText, ...fieldProps }: TextAreaProps) {
  const { value = '', maxLength, onFocus, onBlur, style } = fieldProps;
  const [isFocused, setIsFocused] = useState(false);

  return (
    <View style={containerStyle}>
      <Typography.SmallParagraphSemiBold style={[styles.label, isFocused && styles.focusedLabel]}>
        {label}
      </Typography.SmallParagraphSemiBold>
      <TextInput
        placeholderTextColor={colors.neutral.black600}
        accessibilityLabel={label}
        {...fieldProps}
        multiline
        onFocus={(event) => {
          onFocus?.(event);
          setIsFocused(true);
        }}
        onBlur={(event) => {
          onBlur?.(event);
          setIsFocused(false);
        }}
        style={[styles.field, style]}
      />
      <View style={[styles.footer, hintText ? styles.apart : styles.atEnd]}>
        {hintText && <Typography.HintText style={styles.hint}>{hintText}</Typography.HintText>}
        {maxLength !== undefined && (
          <Typography.SmallParagraphSemiBold style={styles.counter}>
            {`${value.length}/${maxLength}`}
          </Typography.SmallParagraphSemiBold>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { fontFamily: 'OpenSans-SemiBold', paddingBottom: 5 },
  focusedLabel: { color: colors.neutral.black700 },
  field: {
    width: '100%',
    height: 50,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderStyle: 'solid',
    borderColor: colors.neutral.black600,
    borderRadius: 4,
    fontFamily: 'OpenSans-Regular',
    fontSize: 16,
    color: colors.neutral.black900,
    textAlignVertical: 'top',
    ...noFocusFrame,
  },
  footer: { flexGrow: 1, paddingTop: 4, flexDirection: 'row', alignItems: 'center' },
  apart: { justifyContent: 'space-between' },
  atEnd: { justifyContent: 'flex-end' },
  hint: { color: colors.neutral.black700, fontSize: 12 },
  counter: { fontSize: 12 },
});
