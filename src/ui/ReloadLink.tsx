import { Pressable, StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { RefreshIcon } from './icons/arrowsAndChevrons';
import { Typography } from './Typography';

type ReloadLinkProps = { onPress: () => void; testID?: string };

/** Shown below the message that a list didn't load. */
export const ReloadLink = ({ onPress, testID }: ReloadLinkProps) => (
  <Pressable
    onPress={onPress}
    accessibilityRole="button"
    hitSlop={spacing.spaceTwo}
    testID={testID}
    style={styles.link}
  >
    <RefreshIcon />
    <Typography.SmallParagraphBold style={styles.text}>Reload</Typography.SmallParagraphBold>
  </Pressable>
);

const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    columnGap: spacing.spaceOne,
    padding: spacing.spaceThree,
  },
  text: { color: colors.primary.red700 },
});
