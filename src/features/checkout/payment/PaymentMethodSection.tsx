import type { Store } from 'client-core';
import type { CCFormOfPayment } from 'payment-sdk';
import type { ReactNode, Ref } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useDecisionWithVersion } from '#/analytics/useDecisionWithVersion';
import {
  type CardFormWait,
  KorvuCCForm,
  type KorvuCCFormHandle,
  type SelectedSavedPayment,
} from '#/features/payments/card-form/KorvuCCForm';
import { OpenAgain } from '#/features/payments/OpenAgain';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { osType } from '#/foundation/osType';
import { PaymentMethods } from '#/foundation/paymentMethods';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { getOptimizelyInstance } from '#/foundation/settings/getOptimizelyInstance';
import { appCopy } from '#/foundation/texts/copy';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { Typography } from '#/ui/Typography';
import { PaymentMethod } from './PaymentMethod';
import type { AllowedPaymentMethods } from './useAllowedPaymentMethods';
import { GiftCardForm, type GiftCardFormProps } from '../gift-card/GiftCardForm';

type PaymentMethodSectionProps = GiftCardFormProps & {
  allowedPaymentMethods: AllowedPaymentMethods;
  /** The request for the store's accepted payment types. */
  storeInfoQuery: { data?: Store; isFetching: boolean; refetch: () => unknown };
  selectedPaymentMethod: PaymentMethods;
  onPaymentMethodSelect: (method: PaymentMethods) => void;
  cashlessOptionsNotice: string;
  isCarryout: boolean;
  paymentRef: Ref<KorvuCCFormHandle>;
  CCFormOfPayment: CCFormOfPayment | null;
  setCCFormOfPayment: (card: CCFormOfPayment | null) => void;
  selectedSavedPayment: SelectedSavedPayment | null;
  setSelectedSavedPayment: (payment: SelectedSavedPayment | null) => void;
  isPlaceOrderLoading: boolean;
  setCardFormWait: (wait: CardFormWait) => void;
  onLayout: (event: LayoutChangeEvent) => void;
};

/** The payment methods that the store accepts for this order. */
export function PaymentMethodSection({
  allowedPaymentMethods: allowed,
  storeInfoQuery,
  selectedPaymentMethod,
  onPaymentMethodSelect,
  cashlessOptionsNotice,
  isCarryout,
  paymentRef,
  CCFormOfPayment,
  setCCFormOfPayment,
  selectedSavedPayment,
  setSelectedSavedPayment,
  isPlaceOrderLoading,
  setCardFormWait,
  onLayout,
  ...giftCardForm
}: PaymentMethodSectionProps) {
  const [{ enabled: warnsOfGiftCards }] = useDecisionWithVersion(featureFlags.giftCardWarning);
  // Until the store's record has loaded, it is unknown what it doesn't accept.
  const isKnown = storeInfoQuery.data !== undefined;
  const { ApplePay, Cash, CreditDebit, GiftCard, PayInStore } = PaymentMethods;
  const hasWallet = osType.isIos() && getOptimizelyInstance.isFeatureEnabled(featureFlags.applePay);
  const offered = { ...allowed, [ApplePay]: allowed[ApplePay] && hasWallet };
  const forms: Record<PaymentMethods, ReactNode> = {
    [CreditDebit]: (
      <KorvuCCForm
        ref={paymentRef}
        CCFormOfPayment={CCFormOfPayment}
        setCCFormOfPayment={setCCFormOfPayment}
        selectedSavedPayment={selectedSavedPayment}
        setSelectedSavedPayment={setSelectedSavedPayment}
        isPlaceOrderLoading={isPlaceOrderLoading}
        onWait={setCardFormWait}
      />
    ),
    [ApplePay]: null,
    [GiftCard]: <GiftCardForm {...giftCardForm} />,
    [PayInStore]: null,
    [Cash]: null,
  };
  return (
    <View onLayout={onLayout} style={styles.section}>
      <Typography.HeaderTwo accessibilityRole="header">
        {appCopy.cart.paymentMethodsSectionTitle}
      </Typography.HeaderTwo>
      {!isKnown && <StoreInfoState {...storeInfoQuery} />}
      {Object.values(PaymentMethods)
        // Gift cards and the wallet pay through the card form's session, even where cards aren't accepted.
        .filter((method) => offered[method] || method === CreditDebit)
        .map((method) => (
          <View key={method} style={!offered[method] && styles.unseen}>
            <PaymentMethod
              title={method}
              isSelected={method === selectedPaymentMethod}
              onPress={onPaymentMethodSelect}
            >
              {forms[method]}
            </PaymentMethod>
          </View>
        ))}
      {isKnown && !allowed[Cash] && !allowed[PayInStore] && (
        <Typography.HintText>{cashlessOptionsNotice}</Typography.HintText>
      )}
      {isKnown && warnsOfGiftCards && !allowed[GiftCard] && <GiftCardNotice isCarryout={isCarryout} />}
    </View>
  );
}

function StoreInfoState({ isFetching, refetch }: PaymentMethodSectionProps['storeInfoQuery']) {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  return (
    <View style={isGuest ? styles.guestRoom : styles.memberRoom}>
      {isFetching ? (
        <CustomSpinner color={colors.primary.red700} />
      ) : (
        <OpenAgain text="The ways to pay could not be loaded." onPress={() => void refetch()} />
      )}
    </View>
  );
}

function GiftCardNotice({ isCarryout }: { isCarryout: boolean }) {
  const { title, carryout, delivery } = appCopy.cart.giftCardWarning;
  return (
    <View>
      <Typography.SmallParagraphSemiBold style={styles.notice}>{title}</Typography.SmallParagraphSemiBold>
      <Typography.HintText style={styles.notice}>{isCarryout ? carryout : delivery}</Typography.HintText>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { rowGap: spacing.spaceThree },
  unseen: { display: 'none' },
  // The room of the usual ways to pay: the tips below must not move away under a finger. Members see their saved cards
  // instead of the card page.
  guestRoom: { height: 551 },
  memberRoom: { height: 453 },
  notice: { color: colors.neutral.black700 },
});
