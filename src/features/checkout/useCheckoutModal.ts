import { useStoreInfoQuery } from 'client-core';
import type { CCFormOfPayment } from 'payment-sdk';
import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useBrevaroApplePay } from 'wallet-pay-bridge';
import { useAnalytics } from '#/analytics/useAnalytics';
import { useDecisionWithVersion } from '#/analytics/useDecisionWithVersion';
import type {
  CardFormWait,
  KorvuCCFormHandle,
  SelectedSavedPayment,
} from '#/features/payments/card-form/KorvuCCForm';
import { osType } from '#/foundation/osType';
import { PaymentMethods } from '#/foundation/paymentMethods';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { appCopy } from '#/foundation/texts/copy';
import { isTippedByHand } from '#/foundation/texts/generateTipCopy';
import { useQueryRetries } from '#/navigation/useRetries';
import { useDecision } from '#/platform/experiments';
import { buildKeys } from '#/platform/settings';
import appStateSelectors from '#/state/appStateSelectors';
import checkoutSelectors from '#/state/checkoutSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector, useAppStore } from '#/state/storeHooks';
import { type CheckoutFormRegistration, registerForm, type RegisteredForms } from './checkoutForms';
import { useContactDetails } from './contact/useContactDetails';
import { useGiftCardBalance } from './gift-card/useGiftCardBalance';
import { waitsForCardForm } from './payment/formsOfPayment';
import { useAllowedPaymentMethods } from './payment/useAllowedPaymentMethods';
import { placeOrder } from './placement/placeOrder';
import { shownOrder } from './placement/shownOrder';
import { useTipByHand } from './tip/useTipByHand';

/** The state and actions of the checkout. */
export function useCheckoutModal() {
  const { dispatch, getState } = useAppStore();
  const analytics = useAnalytics();
  const isCarryout = useAppSelector(appStateSelectors.isCarryoutSelector);
  const storeId = useAppSelector(orderSelectors.storeIdSelector) ?? '';
  const isScheduled = useAppSelector((state) => Boolean(orderSelectors.scheduleAheadSelector(state)));
  const appliedGiftCard = useAppSelector(checkoutSelectors.giftCardSelector);
  const isPlaceOrderLoading = useAppSelector(checkoutSelectors.isPlacingOrderSelector);
  const cartInstructions = useAppSelector(orderSelectors.cartDeliveryInstructionsSelector);

  const [{ enabled: offersSms }] = useDecision(featureFlags.hideSmsToggle);
  const [{ enabled: hidesCurbside }] = useDecision(featureFlags.hideCurbsideFeature);
  const [{ enabled: tipsFutureOrders }] = useDecisionWithVersion(
    featureFlags.showOnlineTippingForFutureOrders,
  );

  const [selectedPaymentMethod, setSelectedPaymentMethod] = useState<PaymentMethods>(
    PaymentMethods.CreditDebit,
  );
  const [selectedSavedPayment, setSelectedSavedPayment] = useState<SelectedSavedPayment | null>(null);
  const [cardOfPayment, setCCFormOfPayment] = useState<CCFormOfPayment | null>(null);
  const [cardFormWait, setCardFormWait] = useState<CardFormWait>('session');
  const [typedInstructions, setDeliveryInstructions] = useState<string>();
  const [isContactlessChecked, setIsContactlessChecked] = useState(false);
  const [isSmsChecked, setIsSmsChecked] = useState(offersSms);
  const [promoEmailOptin, setPromoEmailOptin] = useState(true);
  const [cashlessOptionsNotice, setCashlessOptionsNotice] = useState('');

  const storeInfoQuery = useStoreInfoQuery(storeId, { refetchOnMountOrArgChange: 60 });
  useQueryRetries(storeInfoQuery);
  const storeInfo = storeInfoQuery.data;
  const { applePayEnabled, confirmPayment, initiatePayment } = useBrevaroApplePay({
    merchantIdentifier: buildKeys.APPLE_PAY_MERCHANT_ID,
  });
  const contact = useContactDetails(setPromoEmailOptin);
  const giftCard = useGiftCardBalance();
  const allowedPaymentMethods = useAllowedPaymentMethods({
    applePayEnabled,
    isContactlessChecked,
    paymentTypes: storeInfo?.paymentTypes,
  });

  const forms = useRef<RegisteredForms>(new Map());
  const scrollViewRef = useRef<ScrollView>(null);
  const korvuFormRef = useRef<KorvuCCFormHandle>(null);
  const paymentMethodY = useRef(0);
  const seenOrder = useRef(shownOrder(getState()));

  const tipsByHand = isTippedByHand(selectedPaymentMethod) || (isScheduled && !tipsFutureOrders);
  const isUpdateTipLoading = useTipByHand(tipsByHand);
  const sms = isSmsChecked && !isCarryout;
  const deliveryInstructions = typedInstructions ?? cartInstructions;

  return {
    allowedPaymentMethods,
    appliedGiftCard,
    cartItems: useAppSelector(orderSelectors.cartItemsSelector),
    cartSubtotal: useAppSelector(orderSelectors.cartSubtotalSelector),
    cashlessOptionsNotice,
    CCFormOfPayment: cardOfPayment,
    setCCFormOfPayment,
    checkBvGiftCardBalance: giftCard.checkBvGiftCardBalance,
    checkBvGiftCardBalanceLoading: giftCard.checkBvGiftCardBalanceLoading,
    contact,
    curbsideDisabled: storeInfo?.metadata?.noCurbside === true || hidesCurbside,
    deliveryInstructions,
    setDeliveryInstructions,
    dropGiftCard: giftCard.dropGiftCard,
    giftCardFormWarning: giftCard.giftCardFormWarning,
    setGiftCardFormWarning: giftCard.setGiftCardFormWarning,
    isCarryout,
    isContactlessChecked,
    /** Something that "Place Order" needs is still loading. */
    isGettingReady:
      contact.isLoading ||
      (storeInfoQuery.isFetching && !storeInfo) ||
      waitsForCardForm(selectedPaymentMethod, cardOfPayment, cardFormWait),
    setCardFormWait,
    isPlaceOrderLoading,
    isSmsChecked: sms,
    setIsSmsChecked,
    isUpdateTipLoading,
    promoEmailOptin,
    setPromoEmailOptin,
    scheduleAheadMsg: useAppSelector(orderSelectors.scheduleAheadMsgSelector),
    scrollViewRef,
    selectedPaymentMethod,
    selectedSavedPayment,
    setSelectedSavedPayment,
    shouldShowEtiquite: tipsByHand,
    showApplePayCheckoutButton: osType.isIos() && selectedPaymentMethod === PaymentMethods.ApplePay,
    storeInfoQuery,
    tipPercentValues: storeInfo?.metadata?.tipPercentValues ?? null,
    korvuFormRef,

    handleFormForCheckout: (registration: CheckoutFormRegistration) =>
      registerForm(forms.current, registration),

    /** Stores the vertical position of the payment methods. */
    setPaymentMethodY: (y: number) => {
      paymentMethodY.current = y;
    },

    setIsContactlessChecked: (isChecked: boolean) => {
      setIsContactlessChecked(isChecked);
      if (isChecked && !isCarryout) setCashlessOptionsNotice(appCopy.checkout.noCashOptionDelivery);
    },

    handleOnPaymentMethodPress: (method: PaymentMethods) => {
      if (isPlaceOrderLoading) return;
      if (method !== PaymentMethods.GiftCard) giftCard.dropGiftCard();
      korvuFormRef.current?.makeSession();
      setSelectedPaymentMethod(method);
    },

    handleCheckoutButton: () =>
      void dispatch(
        placeOrder({
          forms: forms.current,
          payment: {
            selectedPaymentMethod,
            selectedSavedPayment,
            CCFormOfPayment: cardOfPayment,
            setCCFormOfPayment,
            appliedGiftCard,
            cardForm: korvuFormRef.current,
            initiatePayment,
          },
          isPaymentMethodOffered: allowedPaymentMethods[selectedPaymentMethod],
          hasGiftCardWarning: giftCard.giftCardFormWarning !== null,
          tipsByHand,
          showPaymentMethods: () =>
            scrollViewRef.current?.scrollTo({ y: paymentMethodY.current, animated: true }),
          showOrder: () => scrollViewRef.current?.scrollTo({ y: 0, animated: true }),
          seenOrder,
          deliveryInstructions,
          isContactlessChecked,
          isSmsChecked: sms,
          promoEmailOptin,
          analytics,
          confirmPayment,
        }),
      ),
  };
}
