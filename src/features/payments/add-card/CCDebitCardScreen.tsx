import { KorvuPaymentView } from 'payment-sdk';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { useRetries } from '#/navigation/useRetries';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { CheckboxChecked, CheckboxUnchecked } from '#/ui/icons/controlGlyphs';
import { Typography } from '#/ui/Typography';
import { useKeyboard } from '#/ui/useKeyboard';
import { korvuFormSharedProps } from '../korvuFormSharedProps';
import { OpenAgain } from '../OpenAgain';
import { usePaymentSession } from '../usePaymentSession';
import { ButtonContainer } from './ButtonContainer';
import { CardPageSkeleton } from './CardPageSkeleton';
import { useSaveCard } from './useSaveCard';

const { makePrimary, save } = appCopy.profile.addCard;
const checkboxLabel = `${makePrimary}, button`;

/** The tab for saving a new credit or debit card to the account. */
export function CCDebitCardScreen() {
  const payment = usePaymentSession();
  const { round, progress, begin, makeReady, fail, restart, retry } = payment;
  const { isPrimary, togglePrimary, handleOnError, handleOnSuccess, handleSubmit } = useSaveCard(payment);
  const { bottom } = useSafeAreaInsets();
  // The keyboard covers the last fields of the card page, which are then scrolled into sight.
  const { keyboardHeight } = useKeyboard();
  const isReady = progress === 'ready';
  useRetries(!isReady, retry);

  return (
    <View style={styles.screen}>
      <ScrollView
        contentContainerStyle={{ paddingBottom: spacing.spaceTwelve + keyboardHeight }}
        keyboardShouldPersistTaps="handled"
      >
        {progress === 'opening' && <CardPageSkeleton />}
        {progress === 'failed' && <OpenAgain onPress={restart} />}
        <View style={isReady ? styles.page : styles.unseen}>
          <KorvuPaymentView
            key={round}
            {...korvuFormSharedProps()}
            pageType="USER_SAVE_NEW_CARD"
            autoCloseForm={false}
            webViewStyles={styles.webPage}
            onInit={begin}
            onReady={makeReady}
            onSuccess={handleOnSuccess}
            onError={(error) => {
              fail(error);
              handleOnError(error);
            }}
          />
        </View>
        {isReady && (
          <View style={styles.primary}>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={checkboxLabel}
              accessibilityHint={checkboxLabel}
              onPress={togglePrimary}
              hitSlop={spacing.spaceTwo}
            >
              {isPrimary ? <CheckboxChecked /> : <CheckboxUnchecked />}
            </Pressable>
            <Typography.SmallParagraph>{makePrimary}</Typography.SmallParagraph>
          </View>
        )}
      </ScrollView>
      <ButtonContainer bottomPadding={bottom + spacing.spaceFive}>
        <Button
          title={save}
          buttonType={ButtonType.Primary}
          disabled={!isReady}
          onPress={() => void handleSubmit()}
        />
      </ButtonContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  page: { height: 352 },
  unseen: { height: 0, overflow: 'hidden' },
  webPage: { flex: 1, borderBottomLeftRadius: 6, borderBottomRightRadius: 6 },
  primary: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    marginHorizontal: spacing.spaceFive,
  },
});
