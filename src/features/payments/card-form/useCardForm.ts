import {
  type ApplePayInput,
  type CCFormOfPayment,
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
import { wait } from '#/foundation/wait';
import { useRetries } from '#/navigation/useRetries';
import { showToast } from '#/platform/toast';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { useAppState } from '#/state/useAppState';
import { korvuFormSharedProps } from '../korvuFormSharedProps';
import { type SessionProgress, usePaymentSession } from '../usePaymentSession';
import { useSavedPaymentsEnabled } from '../useSavedPaymentsEnabled';

/** The saved method to pay with, and the code entered in "Confirm CVV". */
export type SelectedSavedPayment = SavedPaymentMethod & { securityCode?: string };

export type KorvuCCFormHandle = {
  /** Starts a new payment session if the first one failed to start. */
  makeSession: () => void;
  /**
   * Submits the card page. Rejects if the page doesn't reply, and returns nothing if the card couldn't be captured for
   * another reason.
   */
  triggerSaveActionAsync: () => Promise<CCFormOfPayment | undefined>;
  /** These return the payment's token, or empty text without a payment session. */
  tokenizeApplePay: (payment: ApplePayInput) => string;
  tokenizeGiftCard: (card: GiftCardInput) => string;
  tokenizeSavedPayment: (payment: SavedPaymentInput) => string;
};

export type KorvuCCFormProps = {
  ref?: Ref<KorvuCCFormHandle>;
  /** The card captured in this checkout. */
  CCFormOfPayment: CCFormOfPayment | null;
  /** Null removes the card, so that the customer can enter another one. */
  setCCFormOfPayment: (card: CCFormOfPayment | null) => void;
  selectedSavedPayment: SelectedSavedPayment | null;
  setSelectedSavedPayment: (payment: SelectedSavedPayment | null) => void;
  isPlaceOrderLoading: boolean;
  onWait: (wait: CardFormWait) => void;
};

/** What is still loading. Gift cards and wallet payments only need the session. */
export type CardFormWait = 'session' | 'form' | null;

/** Milliseconds between two tries to load the saved methods, and after which the customer can only type a card. */
const pauseBetweenListings = 2_000;
const longestListing = 6_000;

/** Stands for a new card where a saved method has its id. */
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
  /** Fixed once the card page is ready, because a later change would reload the page while the customer is typing. */
  const [wasEnabled, setWasEnabled] = useState<boolean>();
  const isEnabled = wasEnabled ?? isEnabledNow;
  const { round, session, progress, begin, makeReady, fail, restart, retry } = usePaymentSession();
  /** The session whose list of saved methods has arrived. */
  const [listedRound, setListedRound] = useState(-1);
  const isListed = listedRound === round;
  const [saved, setSaved] = useState<SavedPaymentMethod[]>([]);
  /** The id of the method that the customer chose. Kept when a new session starts. */
  const [choice, setChoice] = useState<string>();
  /** The methods that are shown. */
  const methods = isEnabled ? saved : [];
  const isNewCard = methods.length === 0 || choice === newCard;
  /** The session whose expiry is being checked. Other errors of that check don't concern the customer. */
  const checked = useRef<PaymentSessionHandle>(undefined);
  const sharedProps = korvuFormSharedProps({ forceGuestForm: !isEnabled });

  const makeSession = () => {
    if (!session && progress === 'failed') restart();
  };
  /** Without a session, the press fails, but starts a new session for the next press. */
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
        if (!card || card instanceof Error) return undefined;
        // Closes only the page. A gift card or the wallet may still need the session.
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

  // The list only needs the session, so it doesn't wait for the card page.
  const listMethods = async ({ getSavedPaymentMethods }: PaymentSessionHandle) => {
    const wanted = { includePostalCode: true, includeExpirationDate: true };
    const deadline = Date.now() + longestListing;
    let list = isGuest ? [] : await getSavedPaymentMethods?.(wanted);
    while (!list && Date.now() < deadline) {
      await wait(pauseBetweenListings);
      list = await getSavedPaymentMethods?.(wanted);
    }
    // If a later session fails to load the list, the earlier list is kept.
    if (list) setSaved(list);
    setListedRound((before) => Math.max(before, round));
  };

  // The customer may have chosen a card while the list was loading.
  const selectListed = useEffectEvent(() => {
    const isShown = methods.some(
      ({ paymentMethodId }) => paymentMethodId === selectedSavedPayment?.paymentMethodId,
    );
    if (isShown || typedCard || choice === newCard) return;
    setSelectedSavedPayment(
      methods.find(({ paymentMethodId }) => paymentMethodId === choice) ?? methods[0] ?? null,
    );
  });
  // Runs before the list is drawn, because the selected method's code field moves the rows below it.
  useLayoutEffect(() => {
    // This also removes a selected method that is no longer shown, which must not be charged.
    if (isListed) selectListed();
  }, [isEnabled, isListed, saved]);

  // The session may have expired, which would explain a refused order, or may have happened while the app was in the
  // background. Only the service knows.
  const checkSession = useEffectEvent(async () => {
    checked.current = session;
    await session?.updatePaymentSession?.({}).catch(() => undefined);
    if (checked.current === session) checked.current = undefined;
  });
  const { appState } = useAppState();
  const isAtForm = appState === 'active' && !isPlaceOrderLoading;
  useEffect(() => (isAtForm ? undefined : () => void checkSession()), [isAtForm]);

  const handleError = (error: Error) => {
    if (isFormNotValid(error)) return;
    const isOfCheck = session !== undefined && checked.current === session;
    if (isOfCheck && !isSessionGone(error) && !isPageLost(error)) return;
    fail(error);
    if (isSessionGone(error)) return;
    reportCaught(error);
    recordAppError({ file: 'KorvuCCForm', location: 'handleError', message: error.message });
    // Only errors that concern the customer's card are shown as a message. The form itself shows what failed to load.
    const concernsCard = isCardLost(error) || (isPlaceOrderLoading && !isPageLost(error));
    if (typedCard || !concernsCard) return;
    showToast({
      type: 'errorToast',
      text1: 'Error',
      text2: appCopy.cart.korvuFormError,
      props: { dismissable: true },
    });
  };

  /** The progress of what the form shows. A saved card needs no card page. */
  const formProgress = (): SessionProgress => {
    if (!isNewCard) return 'ready';
    return session && isEnabled && !isListed && methods.length === 0 ? 'opening' : progress;
  };
  const shownProgress = formProgress();
  useRetries(!session || shownProgress !== 'ready', retry);

  const missing =
    !session && progress === 'opening' ? 'session' : shownProgress === 'opening' ? 'form' : null;
  const tellOfWait = useEffectEvent(onWait);
  useEffect(() => tellOfWait(missing), [missing]);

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
      // The page submitted the card itself, which also ended the session.
      onSuccess: (card: CCFormOfPayment) => {
        // If the customer has selected a saved card since, that one pays.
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
      // Selects a card now. If it waited for the new session's list, the rows would move while the customer taps them.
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
