import { useState, type Ref } from 'react';
import { Pressable, StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { osType } from '#/foundation/osType';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { IcEyeOff, IcEyeOn } from './icons/controlGlyphs';
import { noFocusFrame } from './noFocusFrame';
import { Typography } from './Typography';

type PasswordInputProps = Pick<
  TextInputProps,
  'value' | 'onChange' | 'onSubmitEditing' | 'testID' | 'accessibilityLabel' | 'accessibilityHint'
> & {
  ref?: Ref<TextInput>;
  label: string;
  /** Masks the text, despite its name. */
  displayPassword: boolean;
  toggleDisplayPassword: () => void;
  color?: string;
  focusedColor?: string;
};

export function PasswordInput({
  label,
  displayPassword: isMasked,
  toggleDisplayPassword,
  color = colors.neutral.black700,
  focusedColor = colors.neutral.black900,
  ...fieldProps
}: PasswordInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  const currentColor = isFocused ? focusedColor : color;
  const text = { color: currentColor, fontSize: isFocused ? 13 : 14 };
  const Eye = isMasked ? IcEyeOn : IcEyeOff;

  return (
    <View>
      <Typography.SmallParagraphSemiBold style={text}>{label}</Typography.SmallParagraphSemiBold>
      <View style={styles.row}>
        <TextInput
          accessibilityLabel={label}
          {...fieldProps}
          secureTextEntry={isMasked}
          textContentType="password"
          autoCapitalize="none"
          autoCorrect={false}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={[styles.field, text]}
        />
        <Pressable
          onPress={() => toggleDisplayPassword()}
          hitSlop={12}
          testID={testIds.createAccountScreen.passwordVisibilityButton}
          accessibilityRole="button"
          aria-checked={isMasked}
          accessibilityLabel={labels.createAccountScreen.passwordVisibility}
          accessibilityHint={isMasked ? hints.passwords.showPassword : hints.passwords.hidePassword}
          style={styles.eye}
        >
          <Eye color={currentColor} />
        </Pressable>
      </View>
      <View style={[styles.line, { borderBottomColor: currentColor }, isFocused && shadows.redShadowSmall]} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  field: {
    flex: 1,
    minWidth: 0,
    paddingVertical: 8,
    paddingHorizontal: 0,
    fontFamily: 'OpenSans-Regular',
    ...noFocusFrame,
  },
  eye: { paddingTop: osType.isIos() ? 9.5 : 18.5, paddingRight: 4, paddingBottom: 9.5 },
  line: { borderBottomWidth: 1 },
});
