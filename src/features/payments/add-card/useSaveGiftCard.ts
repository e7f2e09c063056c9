import { useNavigation } from '@react-navigation/native';
import { currentSession } from 'client-core';
import type { PaymentSessionHandle } from 'payment-sdk';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { openScreen } from '#/navigation/navigationRef';
import { showToast } from '#/platform/toast';
import { setDeepLinkLoading } from '#/state/appStateSlice';
import { useCustomDispatch } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';
import { PaymentMethodType } from './korvuPayUtils';
import { saveToAccount } from './saveToAccount';
import type { GiftCardFields } from '../gift-card-fields/giftCardSchema';

/** Saves a gift card to the customer's account and returns to the list of methods. */
export function useSaveGiftCard(session: PaymentSessionHandle | undefined, check: (error: unknown) => void) {
  const dispatch = useCustomDispatch();
  const addCardScreen = useNavigation().getParent();
  const { isRunning, run } = useOneAtATime();

  const save = async ({ cardNumber, pin }: GiftCardFields, signIn: AbortSignal) => {
    if (!session) throw new Error(invalid);
    const tender = session.tokenizeGiftCard({ cardNumber, securityCode: pin });
    const marks = { lastFour: cardNumber.slice(-4) };
    await saveToAccount(signIn, session, tender, PaymentMethodType.GIFT_CARD, marks);
    // The customer may have signed out in the meantime.
    if (signIn.aborted) return;
    showToast({ type: 'successToast', text1: appCopy.profile.addCard.successToast1 });
    // The customer may have gone back already. Switching to the other tab doesn't count.
    if (addCardScreen?.isFocused()) openScreen(Navigators.AccountNavigator, ScreenNames.SavedPaymentMethods);
  };

  const submit = async (card: GiftCardFields) => {
    const signIn = currentSession();
    dispatch(setDeepLinkLoading(true));
    try {
      await save(card, signIn);
    } catch (error) {
      recordAppError({ file: 'GiftCardScreen', location: 'onSubmit', message: error });
      // The next customer doesn't need to know.
      if (signIn.aborted) return;
      showToast({ type: 'errorToast', text1: invalid });
      check(error);
    } finally {
      dispatch(setDeepLinkLoading(false));
    }
  };

  return {
    handleSubmit: (card: GiftCardFields): Promise<void> => run(() => submit(card)),
    handleOnError: (error: Error) => {
      // While a card is being saved, `submit` reports the errors.
      if (!isRunning) showToast({ type: 'errorToast', text1: error.message });
    },
  };
}

const invalid = 'Invalid gift card';
