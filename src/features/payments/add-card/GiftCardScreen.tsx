import { isPageLost, KorvuPaymentView } from 'payment-sdk';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { useRetries } from '#/navigation/useRetries';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { SkeletonBars } from '#/ui/skeletons/SkeletonBars';
import { SkeletonShapes } from '#/ui/skeletons/SkeletonShapes';
import { GiftCardFormInputRow } from '../gift-card-fields/GiftCardFormInputRow';
import { useGiftCardFields } from '../gift-card-fields/useGiftCardFields';
import { WarningText } from '../gift-card-fields/WarningText';
import { korvuFormSharedProps } from '../korvuFormSharedProps';
import { OpenAgain } from '../OpenAgain';
import { usePaymentSession } from '../usePaymentSession';
import { ButtonContainer } from './ButtonContainer';
import { useSaveGiftCard } from './useSaveGiftCard';

/** The tab for saving a gift card to the account. */
export function GiftCardScreen() {
  const { round, session, progress, begin, fail, check, restart, retry } = usePaymentSession();
  useRetries(!session, retry);
  const { handleSubmit, handleOnError } = useSaveGiftCard(session, check);
  const { fields, submit } = useGiftCardFields(handleSubmit);
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={styles.screen}>
      <View style={styles.unseen}>
        <KorvuPaymentView
          key={round}
          {...korvuFormSharedProps()}
          webViewStyles={styles.unseen}
          onInit={begin}
          onError={(error) => {
            // The card page is hidden here, and a gift card only needs the payment session.
            if (isPageLost(error)) return;
            fail(error);
            // The form itself shows that it couldn't be loaded.
            if (session) handleOnError(error);
          }}
        />
      </View>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {!session && progress === 'opening' && <FieldsSkeleton />}
        {progress === 'failed' && <OpenAgain onPress={restart} />}
        <View style={styles.form}>
          {session && <GiftCardFormInputRow {...fields} />}
          <WarningText>{appCopy.cart.giftCardMethod.warningText}</WarningText>
        </View>
      </ScrollView>
      <ButtonContainer bottomPadding={bottom + spacing.spaceFive}>
        <Button
          title={appCopy.profile.addGiftCard.buttonText}
          buttonType={ButtonType.Primary}
          disabled={!session}
          onPress={submit}
        />
      </ButtonContainer>
    </View>
  );
}

function FieldsSkeleton() {
  const { width } = useWindowDimensions();
  return (
    <SkeletonShapes height={50} style={styles.skeleton}>
      <SkeletonBars
        bars={[
          [24, 0, width * 0.5, 64],
          [width * 0.6, 0, width * 0.3, 64],
        ]}
      />
    </SkeletonShapes>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  unseen: { height: 0, overflow: 'hidden' },
  content: { paddingTop: spacing.spaceFour, paddingBottom: spacing.spaceTwelve },
  skeleton: { marginTop: spacing.spaceFour, marginBottom: spacing.spaceFive },
  form: { paddingHorizontal: spacing.spaceFive },
});
