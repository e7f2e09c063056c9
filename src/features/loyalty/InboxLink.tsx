import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { brazeContentCardsSelectors } from '#/features/marketing/brazeSlice';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import { useAppSelector } from '#/state/storeHooks';
import { Email } from '#/ui/icons/accountGlyphs';
import { Typography } from '#/ui/Typography';

/** The link to the inbox, which also shows whether there are new messages. */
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
