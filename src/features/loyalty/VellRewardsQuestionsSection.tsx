import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { webViewLinks } from '#/foundation/settings/webViewLinks';
import { testIds } from '#/foundation/texts/testIds';
import { RightChevron } from '#/ui/icons/arrowsAndChevrons';
import { Typography } from '#/ui/Typography';
import { WebViewModal } from '#/ui/WebViewModal';

/** The last section of both loyalty screens. */
export function VellRewardsQuestionsSection() {
  const [page, setPage] = useState<string>();
  return (
    <View style={styles.section}>
      <Typography.HeaderTwo
        accessibilityRole="header"
        style={styles.title}
        testID={testIds.vellRewardsScreen.questionsHeader}
      >
        Questions?
      </Typography.HeaderTwo>
      <Pressable
        accessibilityRole="link"
        testID={testIds.vellRewardsScreen.vellRewardsFAQWebViewLink}
        onPress={() => setPage(webViewLinks.vellRewardsFAQ)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Typography.HeadlineOneSemiBold style={styles.rowText}>
          Vell Rewards Program FAQs
        </Typography.HeadlineOneSemiBold>
        <RightChevron />
      </Pressable>
      <WebViewModal source={page} visible={Boolean(page)} onClose={() => setPage(undefined)} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { backgroundColor: colors.neutral.black100, paddingVertical: spacing.spaceSeven },
  title: { textAlign: 'center', marginBottom: spacing.spaceThree },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: spacing.spaceFour,
    paddingHorizontal: spacing.spaceFive,
  },
  pressed: { opacity: 0.6 },
  rowText: { flex: 1 },
});
