import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { appCopy } from '#/foundation/copy';
import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { spacing } from '#/foundation/spacing';
import { openScreen } from '#/navigation/navigationRef';
import { useAppSelector } from '#/state/storeHooks';
import { Email } from '#/ui/icons/accountGlyphs';
import { Typography } from '#/ui/Typography';
import { brazeContentCardsSelectors } from './brazeSlice';

/** Leads to the messages, and tells whether there are new ones. */
export function InboxLink({ fontSize, style }: { fontSize?: number; style?: StyleProp<ViewStyle> }) {
  const hasNews = useAppSelector(brazeContentCardsSelectors.hasInboxNotificationSelector);
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={spacing.spaceTwo}
      onPress={() => openScreen(Navigators.MenuNavigator, ScreenNames.Inbox)}
      style={({ pressed }) => [styles.link, pressed && styles.pressed, style]}
    >
      <Email notification={hasNews} />
      <Typography.SmallParagraphBold style={[styles.label, { fontSize }]}>
        {appCopy.vellRewards.inbox.inbox}
      </Typography.SmallParagraphBold>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', columnGap: 5 },
  pressed: { opacity: 0.8 },
  label: { color: colors.neutralUtility.white },
});
