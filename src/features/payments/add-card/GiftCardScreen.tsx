import { KorvuPaymentView } from 'payment-sdk';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GiftCardFormInputRow } from '#/features/checkout/gift-card/GiftCardFormInputRow';
import { useGiftCardFields } from '#/features/checkout/gift-card/useGiftCardFields';
import { WarningText } from '#/features/checkout/gift-card/WarningText';
import { colors } from '#/foundation/colors';
import { appCopy } from '#/foundation/copy';
import { spacing } from '#/foundation/spacing';
import { showToast } from '#/platform/toast';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { SkeletonBars } from '#/ui/SkeletonBars';
import { SkeletonShapes } from '#/ui/SkeletonShapes';
import { ToastType } from '#/ui/ToastType';
import { korvuFormSharedProps } from '../korvuFormSharedProps';
import { OpenAgain } from '../OpenAgain';
import { usePaymentSession } from '../usePaymentSession';
import { ButtonContainer } from './ButtonContainer';
import { useSaveGiftCard } from './useSaveGiftCard';

/** Saves a gift card to the account. */
export function GiftCardScreen() {
  const { round, session, progress, begin, makeReady, fail, check, restart } = usePaymentSession();
  const { fields, submit } = useGiftCardFields(useSaveGiftCard(session, check));
  const { bottom } = useSafeAreaInsets();
  const isReady = progress === 'ready';

  return (
    <View style={styles.screen}>
      <View style={styles.unseen}>
        <KorvuPaymentView
          key={round}
          {...korvuFormSharedProps()}
          webViewStyles={styles.unseen}
          onInit={begin}
          onReady={makeReady}
          onError={(error) => {
            fail(error);
            showToast({ type: ToastType.errorToast, text1: error.message });
          }}
        />
      </View>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {progress === 'opening' && <FieldsSkeleton />}
        {progress === 'failed' && <OpenAgain onPress={restart} />}
        <View style={styles.form}>
          {isReady && <GiftCardFormInputRow {...fields} />}
          <WarningText>{appCopy.cart.giftCardMethod.warningText}</WarningText>
        </View>
      </ScrollView>
      <ButtonContainer bottomPadding={bottom + spacing.spaceFive}>
        <Button
          title={appCopy.profile.addGiftCard.buttonText}
          buttonType={ButtonType.Primary}
          disabled={!isReady}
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
