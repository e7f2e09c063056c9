import { useState, type ReactNode, type Ref } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type FocusEvent,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { noFocusFrame } from './noFocusFrame';
import { Typography } from './Typography';

type FieldProps = Pick<
  TextInputProps,
  | 'value'
  | 'onChangeText'
  | 'secureTextEntry'
  | 'keyboardType'
  | 'returnKeyType'
  | 'autoComplete'
  | 'autoCapitalize'
  | 'autoCorrect'
  | 'multiline'
  | 'placeholder'
  | 'onSubmitEditing'
  | 'maxLength'
  | 'selectTextOnFocus'
  | 'submitBehavior'
  | 'testID'
  | 'accessibilityLabel'
  | 'accessibilityHint'
>;

export type CustomTextInputProps = FieldProps & {
  ref?: Ref<TextInput>;
  label: string;
  onFocus?: (event: FocusEvent) => void;
  onBlur?: () => void;
  /** The kind of content, for the phone's autofill. */
  type?: TextInputProps['textContentType'];
  /** The colour of label and underline. */
  color?: string;
  focusedColor?: string;
  textColor?: string;
  readOnly?: boolean;
  /** Shown to the right of the field. */
  right?: ReactNode;
  hideLine?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<TextStyle>;
};

/** The app's text field, with a label and an underline. It neither formats nor validates its text. */
export function CustomTextInput({
  label,
  onFocus,
  onBlur,
  type = 'none',
  color = colors.neutral.black700,
  focusedColor = colors.neutral.black900,
  textColor = colors.neutral.black900,
  readOnly = false,
  right,
  hideLine = false,
  containerStyle,
  style,
  ...fieldProps
}: CustomTextInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  const currentColor = isFocused ? focusedColor : color;

  return (
    <View style={containerStyle}>
      <Typography.SmallParagraphSemiBold style={[styles.label, { color: currentColor }]}>
        {label}
      </Typography.SmallParagraphSemiBold>
      <View style={styles.row}>
        <TextInput
          placeholderTextColor={colors.neutral.black600}
          accessibilityLabel={label}
          {...fieldProps}
          textContentType={type}
          editable={!readOnly}
          selectionColor={colors.neutral.black900}
          onFocus={(event) => {
            setIsFocused(true);
            onFocus?.(event);
          }}
          onBlur={() => {
            setIsFocused(false);
            onBlur?.();
          }}
          style={[styles.field, readOnly && styles.readOnlyField, { color: textColor }, style]}
        />
        {right}
      </View>
      {!hideLine && (
        <View style={[styles.line, { borderBottomColor: currentColor }, isFocused && styles.focusedLine]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { fontFamily: 'OpenSans-SemiBold', fontSize: 16 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 40 },
  field: {
    flex: 1,
    minWidth: 0,
    paddingVertical: 8,
    paddingHorizontal: 0,
    fontFamily: 'OpenSans-Regular',
    fontSize: 16,
    borderTopLeftRadius: 5,
    borderTopRightRadius: 5,
    backgroundColor: colors.neutralUtility.white,
    ...noFocusFrame,
  },
  readOnlyField: { backgroundColor: colors.neutral.black200, paddingHorizontal: 10 },
  line: { borderBottomWidth: 1 },
  focusedLine: { borderBottomWidth: 1.25, ...shadows.redShadowSmall },
});
