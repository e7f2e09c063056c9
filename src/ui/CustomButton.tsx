import { useState } from 'react';
import {
  Pressable,
  StyleSheet,
  type DimensionValue,
  type GestureResponderEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { colors } from '#/foundation/look/colors';
import { CustomSpinner } from './CustomSpinner';
import { Typography } from './Typography';

type CustomButtonProps = {
  buttonText: string;
  onPress?: (event: GestureResponderEvent) => void;
  color?: string;
  pressedColor?: string;
  textColor?: string;
  pressedTextColor?: string;
  border?: boolean;
  fontSize?: number;
  width?: DimensionValue;
  height?: DimensionValue;
  /** Ignores presses without looking disabled. */
  disabled?: boolean;
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
};

/** A pill in the caller's colours. */
export function CustomButton({
  buttonText,
  onPress,
  color = colors.primary.red700,
  pressedColor = colors.primary.red900,
  textColor = colors.neutralUtility.white,
  pressedTextColor = colors.neutralUtility.white,
  border = false,
  fontSize = 16,
  width,
  height,
  disabled = false,
  loading = false,
  style,
  testID,
  accessibilityLabel,
  accessibilityHint,
}: CustomButtonProps) {
  const [isPressed, setIsPressed] = useState(false);
  const hasOwnSize = width === undefined && height === undefined;
  const borderWidth = border && !isPressed ? 1 : 0;
  // Padding replaces the border while the button is pressed, so that it keeps its size.
  const gap = border ? 1 - borderWidth : 0;

  return (
    <Pressable
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      onPress={(event) => {
        event.preventDefault();
        if (!disabled) onPress?.(event);
      }}
      role="button"
      aria-busy={loading}
      aria-disabled={disabled}
      testID={testID}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={accessibilityHint}
      style={[
        styles.pill,
        {
          backgroundColor: isPressed ? pressedColor : color,
          borderColor: color === 'transparent' ? colors.neutralUtility.white : colors.primary.red700,
          borderWidth,
          width,
          height,
          paddingVertical: hasOwnSize ? 10 + gap : 0,
          paddingHorizontal: hasOwnSize ? 20 + gap : 0,
        },
        style,
      ]}
    >
      {loading ? (
        <CustomSpinner color={textColor} />
      ) : (
        <Typography.LargeParagraphBold
          testID={testID && `${testID}Text`}
          style={[styles.label, { fontSize, color: isPressed ? pressedTextColor : textColor }]}
        >
          {buttonText}
        </Typography.LargeParagraphBold>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: { borderRadius: 50, alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  label: { textAlign: 'center' },
});
