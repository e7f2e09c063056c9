import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { labels } from '#/foundation/texts/labels';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { testIds } from '#/foundation/texts/testIds';
import { Typography } from './Typography';

type CategoryButtonProps = {
  title: string;
  onPress?: () => void;
  isSelected?: boolean;
  disabled?: boolean;
  testId?: string;
  /** Replaces the title. */
  children?: ReactNode;
  /** Only applies while the button is neither selected nor pressed. */
  style?: StyleProp<ViewStyle>;
  handlePressIn?: () => void;
  handlePressOut?: () => void;
};

/** A pill of a category or option bar. */
export function CategoryButton({
  title,
  onPress,
  isSelected = false,
  disabled = false,
  testId = testIds.menu.categoryButton(title),
  children,
  style,
  handlePressIn,
  handlePressOut,
}: CategoryButtonProps) {
  const [isPressed, setIsPressed] = useState(false);
  const Title = isSelected ? Typography.SmallParagraphBold : Typography.SmallParagraphSemiBold;
  const description = labels.menuScreen.categoryButton(title);

  return (
    <Pressable
      onPress={onPress}
      onPressIn={() => {
        handlePressIn?.();
        setIsPressed(true);
      }}
      onPressOut={() => {
        handlePressOut?.();
        setIsPressed(false);
      }}
      disabled={disabled}
      hitSlop={4}
      testID={testId}
      accessibilityRole="radio"
      aria-checked={isSelected}
      accessibilityLabel={description}
      accessibilityHint={description}
      style={[
        styles.pill,
        isSelected ? styles.selected : styles.unselected,
        !isSelected && !isPressed && style,
        isPressed && styles.pressed,
      ]}
    >
      {children ?? (
        <Title style={{ color: isPressed ? colors.neutralUtility.white : colors.neutralUtility.black }}>
          {stringUtils.toTitleCase(title)}
        </Title>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    minWidth: 60,
    borderRadius: 25,
    borderWidth: 1,
    marginVertical: 10,
    marginLeft: 12,
    paddingVertical: 8,
    paddingHorizontal: 10,
    backgroundColor: colors.neutralUtility.white,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selected: { borderColor: colors.primary.red700, ...shadows.redGlow, ...shadows.redGlowAndroidSmall },
  unselected: { borderColor: colors.neutral.black100, ...shadows.grayGlow },
  pressed: { backgroundColor: colors.primary.red700 },
});
