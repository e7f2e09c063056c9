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

/** Saves the card of the card page to the customer's account. */
export function useSaveCard({ session, check, restart }: ReturnType<typeof usePaymentSession>) {
  const dispatch = useCustomDispatch();
  const addCardScreen = useNavigation().getParent();
  const [isPrimary, setIsPrimary] = useState(false);
  // The overlay comes a moment after the press, and the screen goes a moment after the answer.
  const { run } = useOneAtATime();
  /** From then on `save` alone tells what becomes of the card, not what else fails in the session. */
  const isCaptured = useRef(false);

  const tellNotSaved = () => showToast({ type: 'errorToast', text1: errorToast1, text2: errorToast2 });

  const record = (error: unknown) =>
    recordAppError({ file: 'AddCardScreen', location: 'handleOnError', message: error });

  const handleOnError = (error: Error) => {
    record(error);
    // A page that has gone shows so itself.
    if (!isCaptured.current && !isPageLost(error)) tellNotSaved();
  };

  const save = async (card: CCFormOfPayment) => {
    if (!session) throw new Error('There is no payment session');
    isCaptured.current = true;
    const signIn = currentSession();
    const { created, find } = await saveToAccount(
      session,
      card.paymentMethod,
      PaymentMethodType.CREDIT_CARD,
      card,
    );
    if (isPrimary) await makePrimary(session, find).catch(record);
    // Another customer may hold the phone by now.
    if (signIn.aborted) return;
    const { cardType, lastFour = '' } = created;
    const text2 = successToast2(transformCardType(cardType), lastFour);
    showToast({ type: 'successToast', text1: successToast1, text2 });
    // The phone's own back button may have been faster. The other tab is no reason to stay.
    if (addCardScreen?.isFocused()) return addCardScreen.goBack();
    // A link has opened another screen above this one, to which the customer may return.
    isCaptured.current = false;
    restart();
  };

  const capture = async () => {
    const card = await session?.triggerSaveActionAsync();
    if (card && !(card instanceof Error)) return save(card);
    recordAppError({ file: 'AddCardScreen', location: 'handleSubmit', message: 'Issue with Korvu Form' });
    // An error has been told of already.
    if (!card) tellNotSaved();
  };

  const submit = async (work: () => Promise<void>) => {
    if (isCaptured.current) return;
    dispatch(setDeepLinkLoading(true));
    try {
      await work();
    } catch (error) {
      isCaptured.current = false;
      record(error);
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
    /** Some pages have a button of their own, and give the card by themselves. */
    handleOnSuccess: (card: CCFormOfPayment) => void run(() => submit(() => save(card))),
  };
}

async function makePrimary(session: PaymentSessionHandle, find: SavedToAccount['find']): Promise<void> {
  const saved = await find();
  if (saved) await session.setDefaultSavedPaymentMethod?.(saved.paymentMethodId);
}
