import { KorvuPaymentView } from 'payment-sdk';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { colors } from '#/foundation/colors';
import { appCopy } from '#/foundation/copy';
import { spacing } from '#/foundation/spacing';
import { testIds } from '#/foundation/testIds';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { RadioButton } from '#/ui/RadioButton';
import { Typography } from '#/ui/Typography';
import { OpenAgain } from '../OpenAgain';
import { cardFormHeight } from './cardFormHeight';
import { SavedMethodRow } from './SavedMethodRow';
import { TempSavedPayment } from './TempSavedPayment';
import { type KorvuCCFormProps, useCardForm } from './useCardForm';

export type { KorvuCCFormHandle, KorvuCCFormProps, SelectedSavedPayment } from './useCardForm';

const { addNewCard, newCardInfo } = appCopy.checkout.creditCardPayment;

/**
 * Paying by card at checkout: the customer's saved cards, and the page for a new one. Gift cards and wallet payments
 * need its payment session too, so it stays mounted, out of sight, where cards aren't offered.
 */
export function KorvuCCForm(props: KorvuCCFormProps) {
  const { CCFormOfPayment: card, selectedSavedPayment } = props;
  const form = useCardForm(props);
  const { methods, isNewCard, pageType, progress } = form;
  const height = cardFormHeight({
    hasCard: Boolean(card?.lastFour),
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
      {card && (
        <View style={styles.card}>
          <TempSavedPayment fop={card} resetForm={form.changeCard} />
        </View>
      )}
      {!card && form.isLoading && <CustomSpinner style={styles.spinner} />}
      {!card && progress === 'failed' && <OpenAgain onPress={form.startAnew} />}
      {!card &&
        methods.map((method) => {
          const isSelected = method.paymentMethodId === selectedSavedPayment?.paymentMethodId;
          return (
            <SavedMethodRow
              key={method.paymentMethodId}
              method={method}
              isSelected={isSelected}
              securityCode={selectedSavedPayment?.securityCode}
              onPress={() => form.choose(method)}
              onSecurityCode={form.typeSecurityCode}
            />
          );
        })}
      {!card && methods.length > 0 && !isNewCard && (
        <Pressable accessibilityRole="button" onPress={form.addNew} style={styles.addNew}>
          <Typography.SmallParagraphBold style={styles.addNewText}>
            {addNewCard}
          </Typography.SmallParagraphBold>
        </Pressable>
      )}
      {!card && methods.length > 0 && isNewCard && (
        <View style={styles.newCard}>
          <RadioButton checked />
          <Typography.LargeParagraphBold>{newCardInfo}</Typography.LargeParagraphBold>
        </View>
      )}
      <View style={card || progress !== 'ready' ? styles.unseen : styles.page}>
        <KorvuPaymentView key={form.round} {...form.viewOptions} webViewStyles={styles.page} />
      </View>
    </Animated.View>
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
