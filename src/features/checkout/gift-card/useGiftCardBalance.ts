import { useCheckBvGiftCardBalanceMutation, type GiftCardBalanceRequest } from 'client-core';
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

/** Applies a gift card to the order once its balance is known to cover it, and takes it off when it no longer does. */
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
          // By now the customer may pay in another way.
          if (lastCheck.current !== card) return;
          if (balance === 0) return warn(texts.lowBalanceWarning);
          const amount = amountToCover(getState());
          if (balance < amount) return warn(texts.innsufficientFundsWarning);
          dispatch(updateGiftCard({ balance, cardNumber: card.number, lastFour, pin: card.pin }));
          toast('successToast', texts.successToast1, texts.successToast2);
        },
        onError: () => {
          if (lastCheck.current === card) toast('errorToast', texts.errorToast1, texts.errorToast2);
        },
      });
    },

    /** Frees the order of a gift card, also of one whose balance is still being asked for. */
    dropGiftCard: () => {
      lastCheck.current = undefined;
      dispatch(removeGiftCard());
    },
  };
}

const toast = (type: 'successToast' | 'errorToast', text1: string, text2: string) =>
  showToast({ type, text1, text2, props: { dismissable: true } });
