import { useCheckBvGiftCardBalanceMutation, type GiftCardBalanceRequest, isSessionEnded } from 'client-core';
import { useEffect, useRef, useState } from 'react';
import type { GiftCardFormWarning } from '#/features/payments/gift-card-fields/GiftCardWarning';
import { appCopy } from '#/foundation/texts/copy';
import { triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
import { showToast } from '#/platform/toast';
import checkoutSelectors from '#/state/checkoutSelectors';
import { useAppSelector, useAppStore } from '#/state/storeHooks';
import { removeGiftCard, updateGiftCard } from '../checkoutStateSlice';
import { amountToCover } from './amountToCover';

const texts = appCopy.checkout.giftCardPayment;

/** Applies a gift card if its balance covers the order, and removes it when it no longer does. */
export function useGiftCardBalance() {
  const { dispatch, getState } = useAppStore();
  const [checkBalance, { isLoading }] = useCheckBvGiftCardBalanceMutation();
  const [giftCardFormWarning, setGiftCardFormWarning] = useState<GiftCardFormWarning | null>(null);
  const lastCheck = useRef<GiftCardBalanceRequest>(undefined);

  const warn = (title: string) => setGiftCardFormWarning({ title, body: texts.warningSubtext });

  const isOutgrown = useAppSelector((state) => {
    const balance = checkoutSelectors.giftCardBalanceSelector(state);
    return balance > 0 && balance < amountToCover(state);
  });
  if (isOutgrown && giftCardFormWarning?.title !== texts.innsufficientFundsWarning) {
    warn(texts.innsufficientFundsWarning);
  }
  useEffect(() => {
    if (isOutgrown) dispatch(removeGiftCard());
  }, [dispatch, isOutgrown]);

  return {
    giftCardFormWarning,
    setGiftCardFormWarning,
    checkBvGiftCardBalanceLoading: isLoading,

    checkBvGiftCardBalance: (card: GiftCardBalanceRequest) => {
      lastCheck.current = card;
      setGiftCardFormWarning(null);
      void triggerMutationWrapper(checkBalance(card), {
        onSuccess: ({ balance, lastFour }) => {
          // The customer may have chosen another payment method in the meantime.
          if (lastCheck.current !== card) return;
          if (balance === 0) return warn(texts.lowBalanceWarning);
          const amount = amountToCover(getState());
          if (balance < amount) return warn(texts.innsufficientFundsWarning);
          dispatch(updateGiftCard({ balance, cardNumber: card.number, lastFour, pin: card.pin }));
          toast('successToast', texts.successToast1, texts.successToast2);
        },
        onError: (error) => {
          if (lastCheck.current !== card || isSessionEnded(error)) return;
          toast('errorToast', texts.errorToast1, texts.errorToast2);
        },
      });
    },

    /** Removes the gift card, also while its balance is still being checked. */
    dropGiftCard: () => {
      lastCheck.current = undefined;
      dispatch(removeGiftCard());
    },
  };
}

const toast = (type: 'successToast' | 'errorToast', text1: string, text2: string) =>
  showToast({ type, text1, text2, props: { dismissable: true } });
