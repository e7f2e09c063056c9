import { useState } from 'react';
import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { colors } from '#/foundation/look/colors';
import { LinearGradient } from '#/platform/gradient';
import { buttonColorsByType, DisabledBtnColors } from './buttonColors';
import { ButtonType } from './ButtonType';
import { Typography } from './Typography';

export type ButtonProps = {
  title: string;
  onPress?: (event: GestureResponderEvent) => void;
  buttonType: ButtonType;
  /** For buttons on a dark or photographic background. */
  onDark?: boolean;
  disabled?: boolean;
  loading?: boolean;
  /** Makes a `Primary` or `Secondary` button 10 points lower. */
  smallHeight?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
};

type Look = { buttonType: ButtonType; onDark: boolean; disabled: boolean; pressed: boolean };

/** The app's main button, in four styles. */
export function Button({
  title,
  onPress,
  buttonType,
  onDark = false,
  disabled = false,
  loading = false,
  smallHeight = false,
  containerStyle,
  testID,
  accessibilityLabel,
  accessibilityHint,
}: ButtonProps) {
  const [pressed, setPressed] = useState(false);
  const look = { buttonType, onDark, disabled, pressed };
  const { label } = colorsOf(look);
  const isSaucy = buttonType === ButtonType.Saucy || buttonType === ButtonType.SaucySecondary;

  const content = (
    <>
      <Typography.LargeParagraphBold
        {...(buttonType === ButtonType.Saucy && { numberOfLines: 1, adjustsFontSizeToFit: true })}
        style={[
          styles.label,
          isSaucy ? styles.saucyLabel : styles.plainLabel,
          !isSaucy && smallHeight && styles.lowLabel,
          { color: label },
          loading && styles.hidden,
        ]}
      >
        {title}
      </Typography.LargeParagraphBold>
      {loading && <ActivityIndicator size="small" color={label} style={StyleSheet.absoluteFill} />}
    </>
  );

  return (
    <View style={containerStyle}>
      <Pressable
        onPress={onPress}
        onPressIn={() => setPressed(true)}
        onPressOut={() => setPressed(false)}
        disabled={disabled || loading}
        role="button"
        aria-busy={loading}
        testID={testID}
        accessibilityLabel={accessibilityLabel}
        accessibilityHint={accessibilityHint}
        style={[styles.pill, pillStyle(look)]}
      >
        {isSaucy ? (
          <LinearGradient
            colors={gradientOf(look)}
            start={{ x: 0.5, y: 0 }}
            end={{ x: 0, y: 1 }}
            style={styles.gradient}
          >
            {content}
          </LinearGradient>
        ) : (
          <View style={styles.line}>
            <View style={styles.side} />
            {content}
            <View style={styles.side} />
          </View>
        )}
      </Pressable>
    </View>
  );
}

function colorsOf({ buttonType, onDark, disabled, pressed }: Look) {
  if (disabled) {
    const { labelColor, backgroundColor } = DisabledBtnColors;
    return { label: labelColor, background: backgroundColor, border: backgroundColor };
  }
  const state = `${pressed ? 'Pressed' : ''}${onDark ? 'OnDark' : ''}` as const;
  const set = buttonColorsByType[buttonType];
  return {
    label: set[`labelColor${state}`],
    background: set[`backgroundColor${state}`],
    border: set[`borderColor${state}`],
  };
}

function pillStyle(look: Look): ViewStyle {
  const { background, border } = colorsOf(look);
  const isOutlined =
    look.buttonType === ButtonType.Secondary ||
    look.buttonType === ButtonType.SaucySecondary ||
    (look.buttonType === ButtonType.Primary && look.onDark);
  return {
    backgroundColor: background,
    borderColor: border,
    borderWidth: isOutlined && !look.disabled ? 1 : 0,
  };
}

function gradientOf(look: Look): [string, string] {
  const { red900, red700 } = colors.primary;
  const { buttonType, onDark, disabled, pressed } = look;
  if (buttonType === ButtonType.Saucy && !onDark && !disabled) return [red900, pressed ? red900 : red700];
  const { background } = colorsOf(look);
  return [background, background];
}

const styles = StyleSheet.create({
  pill: { borderRadius: 50 },
  gradient: { borderRadius: 50 },
  label: { textAlign: 'center' },
  saucyLabel: {
    fontFamily: 'BrevaroFont-Regular',
    fontWeight: '400',
    fontSize: 24,
    lineHeight: 24,
    letterSpacing: 0.32,
    paddingTop: 25,
    paddingBottom: 20,
    // These buttons are as wide as the page, so more padding would only leave less room for long labels.
    paddingHorizontal: 16,
  },
  // The label has a margin of 30 at each side, and can use 22 of it before it wraps.
  line: { flexDirection: 'row', justifyContent: 'center' },
  side: { width: 22, flexShrink: 1 },
  plainLabel: {
    fontFamily: 'OpenSans-Bold',
    flexShrink: 0,
    maxWidth: '100%',
    paddingVertical: 13,
    paddingHorizontal: 8,
  },
  lowLabel: { paddingVertical: 8 },
  hidden: { opacity: 0 },
});
