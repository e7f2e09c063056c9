import { useEffect, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { deliveryAddressForm } from '#/foundation/forms/deliveryAddressForm';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { useGoBack } from '#/navigation/useGoBack';
import { useStatusBar } from '#/navigation/useStatusBar';
import { BackButton } from '#/ui/BackButton';
import { Typography } from '#/ui/Typography';
import { AddressField } from '../AddressField';
import { AddressSuggestions } from '../AddressSuggestions';
import { useAddressSearch } from '../useAddressSearch';

const ids = testIds.deliveryAddressFormModal;

/** Searches for another address for a customer who already has saved ones. */
export function AddDeliveryAddressScreen() {
  useStatusBar({ mode: 'dark' });
  const { goBack } = useGoBack();
  const field = useRef<TextInput>(null);
  const search = useAddressSearch({ minimumLength: 2, pause: 400 });
  useEffect(() => field.current?.focus(), []);

  return (
    <SafeAreaView edges={['right', 'top', 'left']} style={styles.screen}>
      <View style={styles.head}>
        <BackButton
          onPress={() => {
            search.changeText('');
            goBack();
          }}
          testID={ids.backButton}
          label={labels.deliveryAddressFormModal.backButton}
          hint={hints.deliveryAddressFormModal.backButton}
        />
        <Typography.HeaderOne accessibilityRole="header" testID={ids.title} style={styles.title}>
          {deliveryAddressForm.title.addDeliveryAddress}
        </Typography.HeaderOne>
        <AddressField ref={field} search={search} />
      </View>
      <AddressSuggestions search={search} keyboardRoom={0.4} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  head: { gap: spacing.spaceThree, padding: spacing.spaceFive, paddingBottom: spacing.spaceThree },
  // One line on most phones, and at the height that it has on the form that follows.
  title: { marginRight: -spacing.spaceFive, paddingTop: spacing.spaceThree },
});
