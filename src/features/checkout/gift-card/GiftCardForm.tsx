import { StyleSheet, View } from 'react-native';
import { GiftCardFormInputRow } from '#/features/payments/gift-card-fields/GiftCardFormInputRow';
import {
  type GiftCardFormWarning,
  GiftCardWarning,
} from '#/features/payments/gift-card-fields/GiftCardWarning';
import { useGiftCardFields } from '#/features/payments/gift-card-fields/useGiftCardFields';
import { WarningText } from '#/features/payments/gift-card-fields/WarningText';
import { justNumbers } from '#/foundation/forms/cardNumbers';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { Typography } from '#/ui/Typography';
import type { AppliedGiftCard } from '../checkoutStateSlice';
import { GiftCardWithBalance } from './GiftCardWithBalance';

export type GiftCardFormProps = {
  checkBvGiftCardBalance: (card: { number: string; pin: string }) => void;
  checkBvGiftCardBalanceLoading: boolean;
  appliedGiftCard: AppliedGiftCard;
  giftCardFormWarning: GiftCardFormWarning | null;
  setGiftCardFormWarning: (warning: GiftCardFormWarning | null) => void;
};

/** The form for paying by gift card. Once a card is applied, it is shown instead of the fields. */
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
