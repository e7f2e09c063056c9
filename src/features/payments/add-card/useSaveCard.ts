import { useNavigation } from '@react-navigation/native';
import { currentSession } from 'client-core';
import { type CCFormOfPayment, isPageLost, type PaymentSessionHandle } from 'payment-sdk';
import { useRef, useState } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { appCopy } from '#/foundation/texts/copy';
import { showToast } from '#/platform/toast';
import { setDeepLinkLoading } from '#/state/appStateSlice';
import { useCustomDispatch } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';
import { transformCardType } from '../creditCardNames';
import type { usePaymentSession } from '../usePaymentSession';
import { PaymentMethodType } from './korvuPayUtils';
import { type SavedToAccount, saveToAccount } from './saveToAccount';

const { successToast1, successToast2, errorToast1, errorToast2 } = appCopy.profile.addCard;

/** Saves the card from the card page to the customer's account. */
export function useSaveCard({ session, check, restart }: ReturnType<typeof usePaymentSession>) {
  const dispatch = useCustomDispatch();
  const addCardScreen = useNavigation().getParent();
  const [isPrimary, setIsPrimary] = useState(false);
  // Ignores further presses, because the overlay appears and the screen closes with a delay.
  const { run } = useOneAtATime();
  /** Once the card is captured, only `save` reports errors, and other errors of the session are ignored. */
  const isCaptured = useRef(false);

  const tellNotSaved = () => showToast({ type: 'errorToast', text1: errorToast1, text2: errorToast2 });

  const record = (error: unknown) =>
    recordAppError({ file: 'AddCardScreen', location: 'handleOnError', message: error });

  const handleOnError = (error: Error) => {
    record(error);
    // The form itself shows that it couldn't be loaded.
    if (session && !isCaptured.current && !isPageLost(error)) tellNotSaved();
  };

  const save = async (card: CCFormOfPayment, signIn: AbortSignal) => {
    if (!session) throw new Error('There is no payment session');
    isCaptured.current = true;
    const { created, find } = await saveToAccount(
      signIn,
      session,
      card.paymentMethod,
      PaymentMethodType.CREDIT_CARD,
      card,
    );
    if (isPrimary) await makePrimary(session, find).catch(record);
    // The customer may have signed out in the meantime.
    if (signIn.aborted) return;
    const { cardType, lastFour = '' } = created;
    const text2 = successToast2(transformCardType(cardType), lastFour);
    showToast({ type: 'successToast', text1: successToast1, text2 });
    // The customer may have gone back already. Switching to the other tab doesn't count.
    if (addCardScreen?.isFocused()) return addCardScreen.goBack();
    // If a link has opened another screen, the customer may still return to this one.
    isCaptured.current = false;
    restart();
  };

  const capture = async (signIn: AbortSignal) => {
    const card = await session?.triggerSaveActionAsync();
    if (card && !(card instanceof Error)) return save(card, signIn);
    recordAppError({ file: 'AddCardScreen', location: 'handleSubmit', message: 'Issue with Korvu Form' });
    // An error has already been shown.
    if (!card) tellNotSaved();
  };

  const submit = async (work: (signIn: AbortSignal) => Promise<void>) => {
    if (isCaptured.current) return;
    const signIn = currentSession();
    dispatch(setDeepLinkLoading(true));
    try {
      await work(signIn);
    } catch (error) {
      isCaptured.current = false;
      record(error);
      // The next customer doesn't need to know.
      if (signIn.aborted) return;
      tellNotSaved();
      check(error);
    } finally {
      dispatch(setDeepLinkLoading(false));
    }
  };

  return {
    isPrimary,
    togglePrimary: () => setIsPrimary(!isPrimary),
    handleOnError,
    handleSubmit: () => run(() => submit(capture)),
    /** Some pages have their own button and submit the card themselves. */
    handleOnSuccess: (card: CCFormOfPayment) => void run(() => submit((signIn) => save(card, signIn))),
  };
}

async function makePrimary(session: PaymentSessionHandle, find: SavedToAccount['find']): Promise<void> {
  const saved = await find();
  if (saved) await session.setDefaultSavedPaymentMethod?.(saved.paymentMethodId);
}
