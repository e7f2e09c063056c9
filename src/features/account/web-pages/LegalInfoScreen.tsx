import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { webViewLinks } from '#/foundation/settings/webViewLinks';
import { appCopy } from '#/foundation/texts/copy';
import { legalese } from '#/foundation/texts/legalese';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { useGoBack } from '#/navigation/useGoBack';
import { useStatusBar } from '#/navigation/useStatusBar';
import { BorderedTextLink } from '#/ui/BorderedTextLink';
import { OverflowHeaderContainer } from '#/ui/OverflowHeaderContainer';
import { Spacer } from '#/ui/Spacer';
import { Typography } from '#/ui/Typography';
import { WebViewModal } from '#/ui/WebViewModal';

const texts = appCopy.legalInfScreen;
const ids = testIds.legalInfo;

/** The brand's legal pages and the app's legal notice. */
export function LegalInfoScreen() {
  useStatusBar({ mode: 'dark' });
  const { goBack } = useGoBack();
  const { bottom } = useSafeAreaInsets();
  const [webPage, setWebPage] = useState<string>();

  const openDoNotSellPage = () =>
    openScreen(Navigators.AccountNavigator, ScreenNames.AccountWebView, {
      title: texts.doNotSellMyInformation,
      source: webViewLinks.dontSellInfo,
      backButtonText: appCopy.profile.webViewCancelText,
    });

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen} fsClass={FsClasses.unmask}>
      <WebViewModal source={webPage} visible={Boolean(webPage)} onClose={() => setWebPage(undefined)} />
      <OverflowHeaderContainer isScrolling title={texts.legalInfo} onPress={goBack} testID={ids.backButton} />
      <Spacer height={20} />
      <BorderedTextLink
        bold
        text={texts.privacyPolicy}
        testId={ids.privacyPolicy}
        onPress={() => setWebPage(webViewLinks.privacyPolicy)}
      />
      <BorderedTextLink
        bold
        text={texts.termsOfUse}
        testId={ids.termsOfUse}
        onPress={() => setWebPage(webViewLinks.termsOfUse)}
      />
      <BorderedTextLink
        bold
        text={texts.doNotSellMyInformation}
        testId={ids.dontSellMyInfo}
        onPress={openDoNotSellPage}
      />
      <ScrollView
        bounces={false}
        contentContainerStyle={[styles.notice, { paddingBottom: bottom + spacing.spaceFive }]}
      >
        <Typography.HintText style={styles.text}>{legalese}</Typography.HintText>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  notice: { padding: spacing.spaceFive },
  text: { color: colors.neutral.black700 },
});
