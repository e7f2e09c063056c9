import type {
  ApplePayInput,
  CCFormOfPayment,
  GiftCardInput,
  PaymentSessionHandle,
  SavedPaymentInput,
  SavedPaymentMethod,
} from 'payment-sdk';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { appCopy } from '#/foundation/copy';
import { recordAppError, reportCaught } from '#/foundation/errorReporting';
import { showToast } from '#/platform/toast';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { korvuFormSharedProps } from '../korvuFormSharedProps';
import { usePaymentSession } from '../usePaymentSession';
import { useSavedPaymentsEnabled } from '../useSavedPaymentsEnabled';

/** A saved method that the checkout pays with, and what was typed into "Confirm CVV". */
export type SelectedSavedPayment = SavedPaymentMethod & { securityCode?: string };

export type KorvuCCFormHandle = {
  /** Submits the card page. Gives nothing when no card came of it; rejects when the page doesn't answer. */
  triggerSaveActionAsync: () => Promise<CCFormOfPayment | undefined>;
  /** These give the payment's token, or empty text while there is no payment session. */
  tokenizeApplePay: (payment: ApplePayInput) => string;
  tokenizeGiftCard: (card: GiftCardInput) => string;
  tokenizeSavedPayment: (payment: SavedPaymentInput) => string;
};

export type KorvuCCFormProps = {
  ref?: Ref<KorvuCCFormHandle>;
  /** The card captured in this checkout. */
  CCFormOfPayment: CCFormOfPayment | null;
  /** Null forgets the card, so that another can be typed. */
  setCCFormOfPayment: (card: CCFormOfPayment | null) => void;
  selectedSavedPayment: SelectedSavedPayment | null;
  setSelectedSavedPayment: (payment: SelectedSavedPayment | null) => void;
  isPlaceOrderLoading: boolean;
};

export function useCardForm({
  ref,
  setCCFormOfPayment,
  selectedSavedPayment,
  setSelectedSavedPayment,
  isPlaceOrderLoading,
}: KorvuCCFormProps) {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const isEnabled = useSavedPaymentsEnabled();
  const { round, session, progress, begin, makeReady, fail, restart } = usePaymentSession();
  const [isLoading, setIsLoading] = useState(true);
  const [methods, setMethods] = useState<SavedPaymentMethod[]>([]);
  const [isNewCard, setIsNewCard] = useState(false);
  const hasNewCard = useRef(false);
  const sharedProps = korvuFormSharedProps({ forceGuestForm: !isEnabled });

  const startAnew = () => {
    hasNewCard.current = false;
    setIsLoading(true);
    restart();
  };

  /** The session goes on without its page: a gift card or a wallet may still need it. */
  const endCapture = () => {
    hasNewCard.current = true;
    setSelectedSavedPayment(null);
    session?.closeForm();
  };

  /** A press after a session that failed to begin has the next one ready for the press that follows. */
  const sessionOfPress = (isWanted = session !== undefined): PaymentSessionHandle | undefined => {
    if (!isWanted && progress === 'failed') startAnew();
    return isWanted ? session : undefined;
  };

  useImperativeHandle(ref, () => ({
    triggerSaveActionAsync: async () => {
      const card = await sessionOfPress(progress === 'ready')?.triggerSaveActionAsync();
      if (!card || card instanceof Error) return undefined;
      endCapture();
      return card;
    },
    tokenizeApplePay: (payment) => sessionOfPress()?.tokenizeApplePay(payment) ?? '',
    tokenizeGiftCard: (card) => sessionOfPress()?.tokenizeGiftCard(card) ?? '',
    tokenizeSavedPayment: (payment) => sessionOfPress()?.tokenizeSavedPayment(payment) ?? '',
  }));

  const loadMethods = async () => {
    const wanted = { includePostalCode: true, includeExpirationDate: true };
    const saved = (await session?.getSavedPaymentMethods?.(wanted)) ?? [];
    setMethods(saved);
    setIsNewCard(saved.length === 0);
    // One that doesn't show could be charged unseen.
    if (isEnabled && saved[0] && !hasNewCard.current) setSelectedSavedPayment(saved[0]);
    setIsLoading(false);
  };

  // An order may have been refused because the session had run out, which only the service knows.
  const checkSession = useEffectEvent(() => {
    session?.updatePaymentSession?.({}).catch(() => undefined);
  });
  useEffect(() => (isPlaceOrderLoading ? checkSession : undefined), [isPlaceOrderLoading]);

  const handleError = (error: Error) => {
    // The page shows which of its fields need seeing to.
    if (error.message.includes('form is not in a valid state for submission')) return;
    if (error.name === 'PaymentSessionNotFoundError') startAnew();
    else fail();
    reportCaught(error);
    recordAppError({ file: 'KorvuCCForm', location: 'handleError', message: error.message });
    showToast({ type: 'error', text1: 'Error', text2: appCopy.cart.korvuFormError });
  };

  return {
    round,
    progress,
    isLoading: isLoading && progress !== 'failed',
    /** Those that show. */
    methods: isEnabled && !isLoading ? methods : [],
    isNewCard,
    pageType: sharedProps.pageType,
    viewOptions: {
      ...sharedProps,
      autoCloseForm: false,
      onInit: begin,
      onReady: () => {
        makeReady();
        if (isGuest) setIsLoading(false);
        else void loadMethods();
      },
      onSuccess: (card: CCFormOfPayment) => {
        endCapture();
        setCCFormOfPayment(card);
      },
      onError: handleError,
    },
    startAnew,
    changeCard: () => {
      if (isPlaceOrderLoading) return;
      setCCFormOfPayment(null);
      startAnew();
    },
    choose: (method: SavedPaymentMethod) => {
      if (isPlaceOrderLoading) return;
      setIsNewCard(false);
      setSelectedSavedPayment(method);
    },
    addNew: () => {
      if (isPlaceOrderLoading) return;
      setSelectedSavedPayment(null);
      setIsNewCard(true);
    },
    typeSecurityCode: (securityCode: string) => {
      if (selectedSavedPayment) setSelectedSavedPayment({ ...selectedSavedPayment, securityCode });
    },
  };
}
