import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import type { RouteOf } from '#/navigation/routes';
import { useGoBack } from '#/navigation/useGoBack';
import { LoadingWebPage } from '#/ui/LoadingWebPage';
import { korvuAuthConfig } from '../session/korvuAuthConfig';

/** The identity service's page for changing the password, which reports when it is done. */
export function ChangePasswordModal() {
  const { goBack } = useGoBack();
  const { params } = useRoute<RouteOf<'ChangePassword'>>();

  const handleMessage = (text: string) => {
    if (text === 'goBack') goBack();
  };

  return (
    <View style={styles.screen}>
      <LoadingWebPage
        source={passwordPage(params?.prefillEmail)}
        onMessage={handleMessage}
        testID="ResetPasswordWebview"
      />
    </View>
  );
}

function passwordPage(email?: string): string {
  const { issuer, clientId } = korvuAuthConfig;
  const page = `${issuer}/v1/idp/forgot_password?client_id=${encodeURIComponent(clientId)}&is_resetting=true`;
  return email ? `${page}&prefill_email=${encodeURIComponent(email.toLowerCase())}` : page;
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.neutralUtility.white } });
