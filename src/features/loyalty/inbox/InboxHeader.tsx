import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { osType } from '#/foundation/osType';
import { appCopy } from '#/foundation/texts/copy';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { useGoBack } from '#/navigation/useGoBack';
import { CloseButton } from '#/ui/CloseButton';
import { Grabber } from '#/ui/Grabber';
import { Spacer } from '#/ui/Spacer';
import { Typography } from '#/ui/Typography';

const { white } = colors.neutralUtility;

export function InboxHeader() {
  const { top } = useSafeAreaInsets();
  const { goBack } = useGoBack();
  const title = (
    <Typography.HintSemiBoldCapitalized style={styles.title}>
      {appCopy.vellRewards.inbox.inbox}
    </Typography.HintSemiBoldCapitalized>
  );
  if (osType.isIos()) {
    return (
      <View style={[styles.header, styles.sheetHeader]}>
        <Grabber />
        <Spacer height={spacing.spaceTwo} />
        {title}
      </View>
    );
  }
  return (
    <View style={styles.header}>
      <Spacer height={top + spacing.spaceTwo} />
      <CloseButton
        onPress={goBack}
        backgroundColor={colors.primary.red700}
        iconColor={white}
        label={labels.inbox.dismissButton}
        testID={testIds.vellRewardsScreen.inbox.dismissButton}
        style={[styles.close, { top }]}
      />
      {title}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingBottom: 22, backgroundColor: white, ...shadows.blackShadow },
  sheetHeader: { paddingBottom: spacing.spaceFour },
  close: { position: 'absolute', right: spacing.spaceFive, zIndex: 1 },
  title: { textAlign: 'center' },
});
