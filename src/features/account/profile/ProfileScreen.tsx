import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { webViewLinks } from '#/foundation/settings/webViewLinks';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { useStatusBar } from '#/navigation/useStatusBar';
import { BorderedTextLink, type BorderedTextLinkProps } from '#/ui/BorderedTextLink';
import { OrderHistory, ProfileIcon, SettingsIcon } from '#/ui/icons/accountGlyphs';
import { CardIcon } from '#/ui/icons/paymentMarks';
import { StarsIcon } from '#/ui/icons/stars';
import { Spacer } from '#/ui/Spacer';
import { Typography } from '#/ui/Typography';
import { WebViewModal } from '#/ui/WebViewModal';
import { ProfileHeader } from './ProfileHeader';
import { useProfileScreen } from './useProfileScreen';
import { VersionString } from '../VersionString';
import { openCloseAccountPage } from '../web-pages/openCloseAccountPage';

const ids = testIds.accountScreen;
const texts = appCopy.profile;
const { black900, black700 } = colors.neutral;

const openAccountScreen = (screen: 'LegalInfo' | 'OrderHistory' | 'Preferences' | 'SavedPaymentMethods') =>
  openScreen(Navigators.AccountNavigator, screen);

/** The links to everything about the account. Guests only get a few of them. */
export function ProfileScreen() {
  useStatusBar({ mode: 'light' });
  const [webPage, setWebPage] = useState<string>();
  const profile = useProfileScreen();
  const { customer, isGuest } = profile;

  return (
    <View style={styles.screen}>
      <ProfileHeader customer={customer} isGuest={isGuest} />
      <WebViewModal source={webPage} visible={Boolean(webPage)} onClose={() => setWebPage(undefined)} />
      <ScrollView>
        <Row
          text={isGuest ? texts.signIn : texts.editProfile}
          icon={<ProfileIcon pixelSize={27} fill="transparent" stroke={black900} />}
          testId={ids.editProfile}
          onPress={profile.handleProfilePress}
        />
        {isGuest && (
          <Row
            text={appCopy.signIn.joinVellRewards}
            icon={<StarsIcon />}
            testId={ids.joinRewards}
            onPress={profile.handleSignUp}
          />
        )}
        <Row
          text={texts.preferencesAndSettings}
          icon={<SettingsIcon />}
          testId={ids.preferencesAndSettings}
          onPress={() => openAccountScreen(ScreenNames.Preferences)}
        />
        {profile.showsPayments && (
          <Row
            text={texts.payments}
            icon={<CardIcon />}
            testId={ids.payments}
            onPress={() => openAccountScreen(ScreenNames.SavedPaymentMethods)}
          />
        )}
        {profile.showsOrderHistory && (
          <Row
            text={texts.orderHistory.title}
            icon={<OrderHistory />}
            testId={ids.orderHistory}
            onPress={() => openAccountScreen(ScreenNames.OrderHistory)}
          />
        )}
        <Spacer height={60} />
        <Row
          text={texts.contact}
          color={black700}
          testId={ids.contactUsLink}
          onPress={() => setWebPage(webViewLinks.contactUs)}
        />
        <Row
          text={texts.vellRewardsTerms}
          color={black700}
          testId={ids.aboutVellRewardsLink}
          onPress={() => setWebPage(webViewLinks.aboutVellRewards)}
        />
        {!isGuest && (
          <Row
            text={texts.signOut}
            color={colors.primary.red700}
            testId={ids.signOutButton}
            onPress={() => void profile.handleAuthHotSwap()}
          />
        )}
        <Spacer height={60} />
        <PlainLink text="Rate App" testID={ids.rateUsButton} onPress={profile.handleRateApp} />
        <PlainLink
          text="Legal Info"
          testID={ids.legalInfoButton}
          onPress={() => openAccountScreen(ScreenNames.LegalInfo)}
        />
        <PlainLink text="Close Account" testID={ids.closeAccountButton} onPress={openCloseAccountPage} />
        <VersionString />
        <Spacer height={80} />
      </ScrollView>
    </View>
  );
}

const Row = ({ icon, ...link }: BorderedTextLinkProps) => (
  <BorderedTextLink bold color={black900} icon={icon && <View style={styles.icon}>{icon}</View>} {...link} />
);

type PlainLinkProps = { text: string; testID: string; onPress: () => void };

const PlainLink = ({ text, ...pressable }: PlainLinkProps) => (
  <Pressable
    accessibilityRole="link"
    style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    {...pressable}
  >
    <Typography.LargeParagraph style={styles.linkText}>{text}</Typography.LargeParagraph>
  </Pressable>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  // As wide as the widest icon, so that the texts are aligned.
  icon: { width: 27, alignItems: 'center' },
  link: { alignSelf: 'flex-start', paddingVertical: 12, paddingHorizontal: 19 },
  linkText: { color: black700 },
  pressed: { opacity: 0.6 },
});
