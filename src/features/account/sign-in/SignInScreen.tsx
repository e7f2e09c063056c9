import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { webViewLinks } from '#/foundation/settings/webViewLinks';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { useDisableBackGesture } from '#/navigation/useDisableBackGesture';
import { useStatusBar } from '#/navigation/useStatusBar';
import { LinearGradient } from '#/platform/gradient';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { Typography } from '#/ui/Typography';
import { WebViewModal } from '#/ui/WebViewModal';
import { AdditionalButtonListItem } from '../AdditionalButtonListItem';
import { BrevaroLogo } from './BrevaroLogo';
import { KorvuAuthSignIn } from './KorvuAuthSignIn';
import { useSignInScreen } from './useSignInScreen';
import { VersionString } from '../VersionString';

/** The first screen without a session, for signing in, joining or continuing as a guest. */
export function SignInScreen() {
  useDisableBackGesture();
  useStatusBar({ mode: 'light' });
  const [webPage, setWebPage] = useState<string>();
  return (
    <View style={styles.screen} fsClass={FsClasses.unmask}>
      <ScrollView
        testID={testIds.signInScreen.signInScrollView}
        showsVerticalScrollIndicator={false}
        bounces={false}
        overScrollMode="never"
        contentContainerStyle={styles.content}
      >
        <WaysIn />
        <MoreInformation openWebPage={setWebPage} />
      </ScrollView>
      <WebViewModal source={webPage} visible={Boolean(webPage)} onClose={() => setWebPage(undefined)} />
    </View>
  );
}

function WaysIn() {
  const { top } = useSafeAreaInsets();
  const { busy, handleSignIn, handleCreateAccount, handleContinueAsGuest } = useSignInScreen();
  return (
    <Animated.View entering={FadeIn.duration(1000)} style={styles.grows}>
      <LinearGradient
        colors={[colors.primary.red700, colors.primary.red900]}
        style={[styles.waysIn, { paddingTop: top + spacing.spaceFive }]}
      >
        <View style={styles.logo}>
          <BrevaroLogo />
        </View>
        <KorvuAuthSignIn onSignInPress={handleSignIn} disabled={busy} />
        <View style={styles.join}>
          <Typography.HintSemiBoldCapitalized style={styles.question}>
            {appCopy.signIn.dontHaveAccount}
          </Typography.HintSemiBoldCapitalized>
          <Pressable
            accessibilityRole="button"
            testID={testIds.signInScreen.joinVellRewardsButton}
            onPress={handleCreateAccount}
            disabled={busy}
            hitSlop={spacing.spaceTwo}
            style={({ pressed }) => [styles.joinButton, pressed && styles.pressed]}
          >
            <Typography.HeaderTwo style={[styles.joinText, busy && styles.disabledText]}>
              {appCopy.signIn.joinVellRewards}
            </Typography.HeaderTwo>
          </Pressable>
        </View>
        <Button
          title={appCopy.signIn.continueAsGuest}
          buttonType={ButtonType.Secondary}
          onDark
          onPress={handleContinueAsGuest}
          loading={busy}
          disabled={busy}
          testID={testIds.signInScreen.continueAsGuestButton}
        />
      </LinearGradient>
    </Animated.View>
  );
}

function MoreInformation({ openWebPage }: { openWebPage: (address: string) => void }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.information, { paddingBottom: bottom }]}>
      <AdditionalButtonListItem
        title={appCopy.signIn.vellRewardsTerms}
        onPress={() => openWebPage(webViewLinks.aboutVellRewards)}
        accessibilityLabel={labels.signInScreen.vellRewardsLink}
        accessibilityHint={hints.signInScreen.vellRewardsLink}
      />
      <View style={styles.links}>
        <Link
          title={appCopy.signIn.contactUs}
          onPress={() => openWebPage(webViewLinks.contactUs)}
          accessibilityLabel={labels.signInScreen.contactUsLink}
          accessibilityHint={hints.signInScreen.contactUsLink}
        />
        <Link
          title={appCopy.signIn.legalInfo}
          onPress={() => openScreen(Navigators.AccountNavigator, ScreenNames.LegalInfo)}
          accessibilityLabel={labels.signInScreen.legalInfoLink}
          accessibilityHint={hints.signInScreen.legalInfoLink}
        />
      </View>
      <VersionString />
    </View>
  );
}

type LinkProps = {
  title: string;
  onPress: () => void;
  accessibilityLabel: string;
  accessibilityHint: string;
};

function Link({ title, ...pressable }: LinkProps) {
  return (
    <Pressable
      accessibilityRole="link"
      hitSlop={spacing.spaceThree}
      style={({ pressed }) => pressed && styles.pressed}
      {...pressable}
    >
      <Typography.LargeParagraphSemiBold>{title}</Typography.LargeParagraphSemiBold>
    </Pressable>
  );
}

const { white } = colors.neutralUtility;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: white },
  content: { flexGrow: 1 },
  grows: { flexGrow: 1 },
  waysIn: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: spacing.spaceSix,
    paddingBottom: spacing.spaceSeven,
  },
  logo: { alignItems: 'center', marginBottom: spacing.spaceSeven },
  join: { alignItems: 'center', marginVertical: spacing.spaceSix },
  question: { color: white },
  joinButton: { marginTop: spacing.spaceOne },
  joinText: { color: white },
  disabledText: { color: colors.neutral.black400 },
  pressed: { opacity: 0.6 },
  information: { backgroundColor: white },
  links: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: spacing.spaceFour,
    paddingHorizontal: spacing.spaceFive,
    borderTopWidth: 1,
    borderTopColor: colors.neutral.black200,
  },
});
