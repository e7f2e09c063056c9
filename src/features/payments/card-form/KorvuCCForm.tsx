import { KorvuPaymentView } from 'payment-sdk';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { RadioButton } from '#/ui/RadioButton';
import { Typography } from '#/ui/Typography';
import { OpenAgain } from '../OpenAgain';
import { cardFormHeight } from './cardFormHeight';
import { SavedMethodRow } from './SavedMethodRow';
import { TempSavedPayment } from './TempSavedPayment';
import { type KorvuCCFormProps, useCardForm } from './useCardForm';

export type { CardFormWait, KorvuCCFormHandle, SelectedSavedPayment } from './useCardForm';

/**
 * The checkout's form for paying by card, with the customer's saved cards and the page for a new one. It is always
 * mounted, but hidden if cards aren't accepted, because gift cards and wallet payments use its payment session.
 */
export function KorvuCCForm(props: KorvuCCFormProps) {
  const { CCFormOfPayment: card, selectedSavedPayment } = props;
  const form = useCardForm(props);
  const { methods, isNewCard, pageType, progress } = form;
  const showsPage = !card && progress === 'ready' && isNewCard;
  const height = cardFormHeight({
    hasCard: Boolean(card),
    progress,
    pageType,
    methodCount: methods.length,
    isNewCard,
  });
  const animatedHeight = useAnimatedStyle(() => ({
    height: withTiming(height, { easing: Easing.ease }),
  }));

  return (
    <Animated.View testID={testIds.checkout.creditCard.addNewCCForm} style={[styles.form, animatedHeight]}>
      {card ? (
        <View style={styles.card}>
          <TempSavedPayment fop={card} resetForm={form.changeCard} />
        </View>
      ) : (
        <>
          {methods.map((method) => (
            <SavedMethodRow
              key={method.paymentMethodId}
              method={method}
              isSelected={method.paymentMethodId === selectedSavedPayment?.paymentMethodId}
              securityCode={selectedSavedPayment?.securityCode}
              onPress={() => form.choose(method)}
              onSecurityCode={form.typeSecurityCode}
            />
          ))}
          {methods.length > 0 && <NewCardRow isChosen={isNewCard} onPress={form.addNew} />}
          {progress === 'opening' && <CustomSpinner style={styles.spinner} />}
          {progress === 'failed' && <OpenAgain onPress={form.openAgain} />}
        </>
      )}
      <View aria-hidden={!showsPage} style={showsPage ? styles.page : styles.unseen}>
        <KorvuPaymentView key={form.round} {...form.viewOptions} webViewStyles={styles.page} />
      </View>
    </Animated.View>
  );
}

const { addNewCard, newCardInfo } = appCopy.checkout.creditCardPayment;

/** The row for a new card. It is below the saved methods and, once selected, above the card page. */
function NewCardRow({ isChosen, onPress }: { isChosen: boolean; onPress: () => void }) {
  if (isChosen) {
    return (
      <View style={styles.newCard}>
        <RadioButton checked />
        <Typography.LargeParagraphBold>{newCardInfo}</Typography.LargeParagraphBold>
      </View>
    );
  }
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.addNew}>
      <Typography.SmallParagraphBold style={styles.addNewText}>{addNewCard}</Typography.SmallParagraphBold>
    </Pressable>
  );
}

const corner = 6;

const styles = StyleSheet.create({
  form: { overflow: 'hidden' },
  card: { height: 70, paddingHorizontal: spacing.spaceFive, justifyContent: 'center' },
  spinner: { marginTop: spacing.spaceFour },
  addNew: { height: 60, alignItems: 'center', justifyContent: 'center' },
  addNewText: { color: colors.primary.red700 },
  newCard: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    marginTop: spacing.spaceFour,
    marginLeft: spacing.spaceFour,
  },
  page: { flex: 1, borderBottomLeftRadius: corner, borderBottomRightRadius: corner },
  unseen: { height: 0, overflow: 'hidden' },
});
