import { useNavigation } from '@react-navigation/native';
import type { PaymentSessionHandle } from 'payment-sdk';
import { useRef, useState } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { appCopy } from '#/foundation/texts/copy';
import { useGoBack } from '#/navigation/useGoBack';
import { showToast } from '#/platform/toast';
import { setDeepLinkLoading } from '#/state/appStateSlice';
import { useCustomDispatch } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';
import { ToastType } from '#/ui/ToastType';
import { transformCardType } from '../creditCardNames';
import { type CreatedPaymentMethod, PaymentMethodType } from './korvuPayUtils';
import { findSaved, saveToAccount } from './saveToAccount';

const { successToast1, successToast2, errorToast1, errorToast2 } = appCopy.profile.addCard;

/** Saves the card of the card page to the customer's account. */
export function useSaveCard(session: PaymentSessionHandle | undefined, checkSession: () => void) {
  const dispatch = useCustomDispatch();
  const navigation = useNavigation();
  const { goBack } = useGoBack();
  const [isPrimary, setIsPrimary] = useState(false);
  // The overlay comes a moment after the press, and the screen goes a moment after the answer.
  const { run } = useOneAtATime();
  const isSaved = useRef(false);

  const handleOnError = (error: unknown) => {
    recordAppError({ file: 'AddCardScreen', location: 'handleOnError', message: error });
    // What fails from then on, such as making the card the primary one, doesn't undo it.
    if (isSaved.current) return;
    showToast({ type: ToastType.errorToast, text1: errorToast1, text2: errorToast2 });
  };

  const save = async () => {
    const card = await session?.triggerSaveActionAsync();
    if (!session || !card || card instanceof Error) {
      recordAppError({ file: 'AddCardScreen', location: 'handleSubmit', message: 'Issue with Korvu Form' });
      return;
    }
    const created = await saveToAccount(session, card.paymentMethod, PaymentMethodType.CREDIT_CARD, card);
    isSaved.current = true;
    if (isPrimary) await makePrimary(session, created).catch(handleOnError);
    const { cardType, lastFour = '' } = created;
    const text2 = successToast2(transformCardType(cardType), lastFour);
    showToast({ type: ToastType.successToast, text1: successToast1, text2 });
    // The phone's own back button may have been faster.
    if (navigation.isFocused()) goBack();
  };

  const handleSubmit = async () => {
    if (isSaved.current) return;
    dispatch(setDeepLinkLoading(true));
    try {
      await save();
    } catch (error) {
      handleOnError(error);
      checkSession();
    } finally {
      dispatch(setDeepLinkLoading(false));
    }
  };

  return {
    isPrimary,
    togglePrimary: () => setIsPrimary(!isPrimary),
    handleOnError,
    handleSubmit: () => run(handleSubmit),
  };
}

async function makePrimary(session: PaymentSessionHandle, card: CreatedPaymentMethod): Promise<void> {
  const saved = await findSaved(session, card);
  if (saved) await session.setDefaultSavedPaymentMethod?.(saved.paymentMethodId);
}
