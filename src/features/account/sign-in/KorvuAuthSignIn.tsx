import { View } from 'react-native';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';

type KorvuAuthSignInProps = { onSignInPress: () => void; disabled: boolean };

export function KorvuAuthSignIn({ onSignInPress, disabled }: KorvuAuthSignInProps) {
  return (
    <View testID={testIds.signInScreen.korvuAuthVariant}>
      <Button
        title="Sign In"
        buttonType={ButtonType.Saucy}
        onDark
        onPress={onSignInPress}
        disabled={disabled}
        testID={testIds.signInScreen.signInButton}
        accessibilityLabel={labels.signInScreen.signInButton}
        accessibilityHint={hints.signInScreen.signInButton}
      />
    </View>
  );
}
