import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { useGoBack } from '#/navigation/useGoBack';
import { useStatusBar } from '#/navigation/useStatusBar';
import { openAppSettings } from '#/platform/links';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { BackButton } from '#/ui/BackButton';
import { SettingsIcon } from '#/ui/icons/accountGlyphs';
import { Typography } from '#/ui/Typography';
import { PreferenceRow, SwitchRow } from './PreferenceRow';
import { useCheckNotificationPermissions } from './useCheckNotificationPermissions';
import { useEmailPreference } from './useEmailPreference';

const ids = testIds.preferencesAndSettingsScreen;
const names = labels.preferencesAndSettingsScreen;
const help = hints.preferencesAndSettingsScreen;

/** The customer's settings for e-mails and notifications. */
export function PreferencesScreen() {
  useStatusBar({ mode: 'dark' });
  const { goBack } = useGoBack();
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <ScrollView>
        <View style={styles.header}>
          <BackButton
            onPress={goBack}
            label={names.backButton}
            hint={help.backButton}
            testID={ids.backButton}
          />
          <Typography.HeaderOne accessibilityRole="header" style={styles.title}>
            {'Preferences \n& Settings'}
          </Typography.HeaderOne>
          <Typography.UISubheader02>Communication Preferences</Typography.UISubheader02>
        </View>
        {!isGuest && <EmailRow />}
        <PushRow />
        <PreferenceRow
          mark={<SettingsIcon />}
          onPress={() => void openAppSettings()}
          testID={ids.openSettingsButton}
        >
          <Typography.LargeParagraphSemiBold>Device Settings</Typography.LargeParagraphSemiBold>
        </PreferenceRow>
        <Typography.SmallParagraph style={styles.legalText}>
          {appCopy.emailTextsLegalCopy}
        </Typography.SmallParagraph>
      </ScrollView>
    </SafeAreaView>
  );
}

function EmailRow() {
  const { email, isOn, isBusy, toggle } = useEmailPreference();
  return (
    <SwitchRow
      isOn={isOn}
      isBusy={isBusy}
      onPress={toggle}
      testID={ids.emailSwitch}
      busyTestID={ids.emailSwitchLoading}
      accessibilityLabel={names.emailNotificationsSwitch}
      accessibilityHint={isOn ? help.emailsToggleOptOut : help.emailsToggleOptIn}
    >
      <Typography.LargeParagraph>{`${appCopy.sendMePromotional} ${appCopy.emails}`}</Typography.LargeParagraph>
      <Typography.LargeParagraphLight fsClass={FsClasses.mask}>{email}</Typography.LargeParagraphLight>
    </SwitchRow>
  );
}

function PushRow() {
  const { hasPushNotifcationPermissions, isPushNotifcationLoading, requestPushNotifcations } =
    useCheckNotificationPermissions();
  return (
    <SwitchRow
      isOn={hasPushNotifcationPermissions}
      isBusy={isPushNotifcationLoading}
      onPress={requestPushNotifcations}
      testID={ids.pushNotificationsSwitch}
      busyTestID={ids.pushNotificationsSwitchLoading}
      accessibilityLabel={names.pushNotificationsSwitch}
      accessibilityHint={
        hasPushNotifcationPermissions ? help.pushNotifcationsOptOut : help.pushNotifcationsOptIn
      }
    >
      <Typography.LargeParagraph>
        {`${appCopy.sendMePromotional} Push Notifications`}
      </Typography.LargeParagraph>
    </SwitchRow>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  header: { padding: spacing.spaceFive, paddingBottom: spacing.spaceFour },
  title: { marginTop: spacing.spaceFive, marginBottom: spacing.spaceSix },
  legalText: { padding: spacing.spaceFive, paddingBottom: spacing.spaceSeven },
});
