import { Pressable, type PressableStateCallbackType, StyleSheet } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { testIds } from '#/foundation/texts/testIds';
import { Typography } from '#/ui/Typography';
import { RedBackgroundArrowRight } from './RedBackgroundArrowRight';

type FooterSeeAllProps = {
  title: string;
  onPress: () => void;
  label?: string;
  hint?: string;
  testId?: string;
};

/** The link at the end of a section to the rest of its category. */
export function FooterSeeAll({
  title,
  onPress,
  label,
  hint,
  testId = `${testIds.menu.lowerSeeAll}-${title}`,
}: FooterSeeAllProps) {
  return (
    <Pressable
      onPress={onPress}
      testID={testId}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={hint}
      style={dimmedWhilePressed}
    >
      <Typography.LargeParagraphSemiBold>
        {appCopy.seeAllStringPartial}
        {stringUtils.toTitleCase(title)}
      </Typography.LargeParagraphSemiBold>
      <RedBackgroundArrowRight />
    </Pressable>
  );
}

const dimmedWhilePressed = ({ pressed }: PressableStateCallbackType) => [
  styles.row,
  pressed && styles.pressed,
];

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: spacing.spaceTwo,
    paddingVertical: spacing.spaceFour,
    paddingHorizontal: spacing.spaceFour,
  },
  pressed: { opacity: 0.5 },
});
