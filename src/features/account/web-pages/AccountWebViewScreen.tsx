import { useRoute } from '@react-navigation/native';
import { KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import type { AccountWebViewParams } from '#/navigation/routeParameters';
import type { RouteOf } from '#/navigation/routes';
import { useGoBack } from '#/navigation/useGoBack';
import { useStatusBar } from '#/navigation/useStatusBar';
import { ListEmptyPizzaBox } from '#/ui/ListEmptyPizzaBox';
import { LoadingWebPage } from '#/ui/LoadingWebPage';
import { Typography } from '#/ui/Typography';

export function AccountWebViewScreen() {
  const { params } = useRoute<RouteOf<'AccountWebView'>>();
  return <AccountWebPage {...params} />;
}

/** A web page with a title and a back button. */
export function AccountWebPage({
  title = '',
  source,
  backButtonText = appCopy.profile.webViewCancelText,
}: Partial<AccountWebViewParams>) {
  useStatusBar({ mode: 'dark' });
  const { goBack } = useGoBack();

  return (
    <SafeAreaView style={styles.screen}>
      <View style={styles.header}>
        <Typography.HeaderFive style={styles.title}>{title}</Typography.HeaderFive>
        <Pressable
          onPress={goBack}
          accessibilityRole="button"
          hitSlop={spacing.spaceTwo}
          testID={testIds.webview.cancelButton}
        >
          <Typography.SmallParagraphBold style={styles.back}>{backButtonText}</Typography.SmallParagraphBold>
        </Pressable>
      </View>
      <KeyboardAvoidingView behavior="padding" style={styles.page}>
        {source ? (
          <LoadingWebPage source={source} />
        ) : (
          <ListEmptyPizzaBox message="There is no page to show" />
        )}
      </KeyboardAvoidingView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  header: {
    zIndex: 1,
    alignItems: 'center',
    paddingTop: 16,
    paddingHorizontal: spacing.spaceFive,
    backgroundColor: colors.neutralUtility.white,
    boxShadow: '0 8px 8px rgba(0, 0, 0, 0.08)',
  },
  title: {
    fontFamily: 'OpenSans-Regular',
    fontWeight: '600',
    letterSpacing: 1.12,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  page: { flex: 1 },
  back: { marginTop: 10, marginBottom: 12, textAlign: 'center', color: colors.primary.red700 },
});
