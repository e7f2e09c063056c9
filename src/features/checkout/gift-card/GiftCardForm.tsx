import { StyleSheet, View } from 'react-native';
import { justNumbers } from '#/foundation/cardNumbers';
import { appCopy } from '#/foundation/copy';
import { spacing } from '#/foundation/spacing';
import { testIds } from '#/foundation/testIds';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { Typography } from '#/ui/Typography';
import type { AppliedGiftCard } from '../checkoutStateSlice';
import { GiftCardFormInputRow } from './GiftCardFormInputRow';
import { type GiftCardFormWarning, GiftCardWarning } from './GiftCardWarning';
import { GiftCardWithBalance } from './GiftCardWithBalance';
import { useGiftCardFields } from './useGiftCardFields';
import { WarningText } from './WarningText';

export type GiftCardFormProps = {
  checkBvGiftCardBalance: (card: { number: string; pin: string }) => void;
  checkBvGiftCardBalanceLoading: boolean;
  appliedGiftCard: AppliedGiftCard;
  giftCardFormWarning: GiftCardFormWarning | null;
  setGiftCardFormWarning: (warning: GiftCardFormWarning | null) => void;
};

/** Takes a gift card whose balance covers the order, and shows it once it is applied. */
export function GiftCardForm({ appliedGiftCard, ...form }: GiftCardFormProps) {
  const { giftCardFormWarning } = form;
  const isApplied = Boolean(appliedGiftCard.lastFour) && appliedGiftCard.balance > 0;
  return (
    <View style={styles.form}>
      {giftCardFormWarning && <GiftCardWarning {...giftCardFormWarning} />}
      {isApplied ? <GiftCardWithBalance appliedGiftCard={appliedGiftCard} /> : <CardFields {...form} />}
    </View>
  );
}

const { formTitle, applyBtn, warningText } = appCopy.cart.giftCardMethod;

function CardFields({
  checkBvGiftCardBalance,
  checkBvGiftCardBalanceLoading,
  ...warning
}: Omit<GiftCardFormProps, 'appliedGiftCard'>) {
  const { fields, submit } = useGiftCardFields(({ cardNumber, pin }) =>
    checkBvGiftCardBalance({ number: justNumbers(cardNumber), pin }),
  );
  return (
    <>
      <Typography.LargeParagraphSemiBold style={styles.title}>{formTitle}</Typography.LargeParagraphSemiBold>
      <GiftCardFormInputRow {...fields} {...warning} />
      <Button
        title={applyBtn}
        buttonType={ButtonType.Primary}
        smallHeight
        loading={checkBvGiftCardBalanceLoading}
        onPress={submit}
        containerStyle={styles.apply}
        testID={testIds.checkout.giftCard.applyButton}
      />
      <WarningText>{warningText}</WarningText>
    </>
  );
}

const styles = StyleSheet.create({
  form: { padding: spacing.spaceFive },
  title: { marginBottom: spacing.spaceFour },
  apply: { width: 200, alignSelf: 'center', marginTop: spacing.spaceFive },
});
