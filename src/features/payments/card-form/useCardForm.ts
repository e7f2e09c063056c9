import {
  type ApplePayInput,
  type CCFormOfPayment,
  type GiftCardInput,
  isFormNotValid,
  isSessionGone,
  type PaymentSessionHandle,
  type SavedPaymentInput,
  type SavedPaymentMethod,
} from 'payment-sdk';
import {
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { recordAppError, reportCaught } from '#/foundation/reporting/errorReporting';
import { appCopy } from '#/foundation/texts/copy';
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

/** In place of a method's id. */
const newCard = 'new card';

export function useCardForm({
  ref,
  CCFormOfPayment: typedCard,
  setCCFormOfPayment,
  selectedSavedPayment,
  setSelectedSavedPayment,
  isPlaceOrderLoading,
}: KorvuCCFormProps) {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const isEnabled = useSavedPaymentsEnabled();
  const { round, session, progress, begin, makeReady, fail, restart } = usePaymentSession();
  const [isListed, setIsListed] = useState(false);
  const [saved, setSaved] = useState<SavedPaymentMethod[]>([]);
  /** What the customer chose, by id. Outlasts the session in which it was chosen. */
  const [choice, setChoice] = useState<string>();
  const isChecking = useRef(false);
  const sharedProps = korvuFormSharedProps({ forceGuestForm: !isEnabled });

  const startAnew = () => {
    // Until the list is there again, nobody sees which one would be charged.
    setSelectedSavedPayment(null);
    setSaved([]);
    setIsListed(false);
    restart();
  };

  /** A press that finds no session has the next one ready for the press that follows. */
  const sessionForPress = (): PaymentSessionHandle | undefined => {
    if (!session && progress === 'failed') startAnew();
    return session;
  };

  /** The session goes on without its page: a gift card or a wallet may still need it. */
  const endCapture = () => {
    setSelectedSavedPayment(null);
    session?.closeForm();
  };

  useImperativeHandle(ref, () => ({
    triggerSaveActionAsync: async () => {
      if (progress === 'failed') startAnew();
      const card = progress === 'ready' ? await session?.triggerSaveActionAsync() : undefined;
      if (!card || card instanceof Error) return undefined;
      endCapture();
      return card;
    },
    tokenizeApplePay: (payment) => sessionForPress()?.tokenizeApplePay(payment) ?? '',
    tokenizeGiftCard: (card) => sessionForPress()?.tokenizeGiftCard(card) ?? '',
    tokenizeSavedPayment: (payment) => sessionForPress()?.tokenizeSavedPayment(payment) ?? '',
  }));

  const listMethods = async () => {
    const wanted = { includePostalCode: true, includeExpirationDate: true };
    const methods = isGuest ? [] : await session?.getSavedPaymentMethods?.(wanted);
    // A page that opened anew asks again; if that fails, the first list still holds.
    if (methods) setSaved(methods);
    setIsListed(true);
  };

  // As things stand when the list is there: the customer may have chosen while it was on its way.
  const selectListed = useEffectEvent(() => {
    const isShown = saved.some(
      ({ paymentMethodId }) => paymentMethodId === selectedSavedPayment?.paymentMethodId,
    );
    if (isShown || typedCard || choice === newCard) return;
    setSelectedSavedPayment(
      saved.find(({ paymentMethodId }) => paymentMethodId === choice) ?? saved[0] ?? null,
    );
  });
  // Before the list is drawn: the chosen method's security code moves the ones below.
  useLayoutEffect(() => {
    // A method that doesn't show must not be charged.
    if (isEnabled && isListed) selectListed();
  }, [isEnabled, isListed, saved]);

  // An order may have been refused because the session had run out, which only the service knows.
  const checkSession = useEffectEvent(async () => {
    isChecking.current = true;
    await session?.updatePaymentSession?.({}).catch(() => undefined);
    isChecking.current = false;
  });
  useEffect(() => (isPlaceOrderLoading ? () => void checkSession() : undefined), [isPlaceOrderLoading]);

  const handleError = (error: Error) => {
    if (isFormNotValid(error)) return;
    if (isSessionGone(error)) return startAnew();
    if (isChecking.current) return;
    fail(error);
    reportCaught(error);
    recordAppError({ file: 'KorvuCCForm', location: 'handleError', message: error.message });
    showToast({
      type: 'errorToast',
      text1: 'Error',
      text2: appCopy.cart.korvuFormError,
      props: { dismissable: true },
    });
  };

  const methods = isEnabled && isListed ? saved : [];
  return {
    round,
    progress: progress === 'ready' && !isListed ? 'opening' : progress,
    /** Those that show. */
    methods,
    isNewCard: methods.length === 0 || choice === newCard,
    pageType: sharedProps.pageType,
    viewOptions: {
      ...sharedProps,
      autoCloseForm: false,
      onInit: begin,
      onReady: () => {
        makeReady();
        void listMethods();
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
      setChoice(undefined);
      startAnew();
    },
    choose: (method: SavedPaymentMethod) => {
      if (isPlaceOrderLoading) return;
      setChoice(method.paymentMethodId);
      setSelectedSavedPayment(method);
    },
    addNew: () => {
      if (isPlaceOrderLoading) return;
      setChoice(newCard);
      setSelectedSavedPayment(null);
    },
    typeSecurityCode: (securityCode: string) => {
      if (selectedSavedPayment) setSelectedSavedPayment({ ...selectedSavedPayment, securityCode });
    },
  } as const;
}
