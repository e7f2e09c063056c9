import {
  type ApplePayInput,
  type CCFormOfPayment,
  formNotValid,
  type GiftCardInput,
  isCardLost,
  isFormNotValid,
  isPageLost,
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
import { useAppState } from '#/state/useAppState';
import { korvuFormSharedProps } from '../korvuFormSharedProps';
import { type SessionProgress, usePaymentSession } from '../usePaymentSession';
import { useSavedPaymentsEnabled } from '../useSavedPaymentsEnabled';

/** A saved method that the checkout pays with, and what was typed into "Confirm CVV". */
export type SelectedSavedPayment = SavedPaymentMethod & { securityCode?: string };

export type KorvuCCFormHandle = {
  /** Opens a payment session in place of one that couldn't begin. */
  makeSession: () => void;
  /**
   * Submits the card page. Gives nothing when no card came of it; rejects when the page isn't filled in or doesn't answer.
   */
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
  onWait: (wait: CardFormWait) => void;
};

/** What a payment still has to wait for. Gift cards and the wallet need the session alone. */
export type CardFormWait = 'session' | 'form' | null;

/** In place of a method's id. */
const newCard = 'new card';

export function useCardForm({
  ref,
  CCFormOfPayment: typedCard,
  setCCFormOfPayment,
  selectedSavedPayment,
  setSelectedSavedPayment,
  isPlaceOrderLoading,
  onWait,
}: KorvuCCFormProps) {
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const isEnabledNow = useSavedPaymentsEnabled();
  /** As it was when the card page could first be filled in: a later answer would take away what is being typed. */
  const [wasEnabled, setWasEnabled] = useState<boolean>();
  const isEnabled = wasEnabled ?? isEnabledNow;
  const { round, session, progress, begin, makeReady, fail, restart } = usePaymentSession();
  /** Each session asks anew. */
  const [listedRound, setListedRound] = useState(-1);
  const isListed = listedRound === round;
  const [saved, setSaved] = useState<SavedPaymentMethod[]>([]);
  /** What the customer chose, by id. Outlasts the session in which it was chosen. */
  const [choice, setChoice] = useState<string>();
  /** Those that show. */
  const methods = isEnabled ? saved : [];
  const isNewCard = methods.length === 0 || choice === newCard;
  const isChecking = useRef(false);
  const sharedProps = korvuFormSharedProps({ forceGuestForm: !isEnabled });

  const makeSession = () => {
    if (!session && progress === 'failed') restart();
  };
  /** A press that finds no session has the next one ready for the press that follows. */
  const sessionForPress = (): PaymentSessionHandle | undefined => {
    makeSession();
    return session;
  };

  useImperativeHandle(ref, () => ({
    makeSession,
    triggerSaveActionAsync: async () => {
      if (progress === 'failed') restart();
      if (progress !== 'ready') return undefined;
      try {
        const card = await session?.triggerSaveActionAsync();
        // The second processor's page gives nothing until the customer has gone through with it.
        if (!card || isFormNotValid(card)) throw formNotValid();
        if (card instanceof Error) return undefined;
        // The session goes on without its page: a gift card or a wallet may still need it.
        session?.closeForm();
        return card;
      } catch (error) {
        fail(error);
        throw error;
      }
    },
    tokenizeApplePay: (payment) => sessionForPress()?.tokenizeApplePay(payment) ?? '',
    tokenizeGiftCard: (card) => sessionForPress()?.tokenizeGiftCard(card) ?? '',
    tokenizeSavedPayment: (payment) => sessionForPress()?.tokenizeSavedPayment(payment) ?? '',
  }));

  // The list needs the session alone, not the card page that loads in it.
  const listMethods = async ({ getSavedPaymentMethods }: PaymentSessionHandle) => {
    const wanted = { includePostalCode: true, includeExpirationDate: true };
    const list = isGuest ? [] : await getSavedPaymentMethods?.(wanted);
    // If a later session can't tell, the first list still holds.
    if (list) setSaved(list);
    setListedRound((before) => Math.max(before, round));
  };

  // As things stand when the list is there: the customer may have chosen while it was on its way.
  const selectListed = useEffectEvent(() => {
    const isShown = methods.some(
      ({ paymentMethodId }) => paymentMethodId === selectedSavedPayment?.paymentMethodId,
    );
    if (isShown || typedCard || choice === newCard) return;
    setSelectedSavedPayment(
      methods.find(({ paymentMethodId }) => paymentMethodId === choice) ?? methods[0] ?? null,
    );
  });
  // Before the list is drawn: the chosen method's security code moves the ones below.
  useLayoutEffect(() => {
    // A method that doesn't show must not be charged.
    if (isListed) selectListed();
  }, [isEnabled, isListed, saved]);

  // An order may have been refused because the session had run out, or it has done so while the customer was elsewhere:
  // only the service knows.
  const checkSession = useEffectEvent(async () => {
    isChecking.current = true;
    await session?.updatePaymentSession?.({}).catch(() => undefined);
    isChecking.current = false;
  });
  const { appState } = useAppState();
  const isAtForm = appState === 'active' && !isPlaceOrderLoading;
  useEffect(() => (isAtForm ? undefined : () => void checkSession()), [isAtForm]);

  const handleError = (error: Error) => {
    if (isFormNotValid(error)) return;
    if (isChecking.current && !isSessionGone(error) && !isPageLost(error)) return;
    fail(error);
    if (isSessionGone(error)) return;
    reportCaught(error);
    recordAppError({ file: 'KorvuCCForm', location: 'handleError', message: error.message });
    // Nothing is wrong with a card that has been taken, nor before there is an order to pay; the form shows what didn't load.
    const concernsCard = isCardLost(error) || (isPlaceOrderLoading && !isPageLost(error));
    if (typedCard || !concernsCard) return;
    showToast({
      type: 'errorToast',
      text1: 'Error',
      text2: appCopy.cart.korvuFormError,
      props: { dismissable: true },
    });
  };

  /** Of what the form shows: a saved card needs no page. */
  const formProgress = (): SessionProgress => {
    if (!session) return progress;
    if (isEnabled && !isListed && methods.length === 0) return 'opening';
    return isNewCard ? progress : 'ready';
  };
  const shownProgress = formProgress();

  const wait = !session && progress === 'opening' ? 'session' : shownProgress === 'opening' ? 'form' : null;
  const tellOfWait = useEffectEvent(onWait);
  useEffect(() => tellOfWait(wait), [wait]);

  return {
    round,
    progress: shownProgress,
    methods,
    isNewCard,
    pageType: sharedProps.pageType,
    viewOptions: {
      ...sharedProps,
      autoCloseForm: false,
      onInit: (handle: PaymentSessionHandle) => {
        begin(handle);
        void listMethods(handle);
        if (typedCard) handle.closeForm();
      },
      onReady: () => {
        makeReady();
        setWasEnabled(isEnabled);
      },
      // The page has taken the card by itself, and ended the session with it.
      onSuccess: (card: CCFormOfPayment) => {
        // Whoever has chosen a saved card since pays with that one.
        if (!selectedSavedPayment) setCCFormOfPayment(card);
        restart();
      },
      onError: handleError,
    },
    openAgain: restart,
    changeCard: () => {
      if (isPlaceOrderLoading) return;
      setCCFormOfPayment(null);
      setChoice(undefined);
      // At once: a choice that came with the next session's list would move the rows under a finger.
      setSelectedSavedPayment(methods[0] ?? null);
      restart();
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
