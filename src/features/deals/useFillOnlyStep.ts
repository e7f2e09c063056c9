import type { DealStepSelection } from 'client-core';
import { useRef, useState } from 'react';
import { useDealBuilderActions } from './useDealBuilderActions';

type OnlyStep = {
  selection: DealStepSelection;
  /** The line of the deal that is being changed. */
  cartItemId?: string;
  onSuccess?: () => void;
};

/** Fills the only step of a deal, and puts the deal into the cart or in the place of its line. One press, one write. */
export function useFillOnlyStep() {
  const { handleAddToDeal, handleAddDealToCart, handleUpdateDeal } = useDealBuilderActions();
  const [isSending, setIsSending] = useState(false);
  const isUnderWay = useRef(false);

  return {
    isSending,
    fillOnlyStep: async ({ selection, cartItemId, onSuccess }: OnlyStep): Promise<void> => {
      if (isUnderWay.current) return;
      isUnderWay.current = true;
      setIsSending(true);
      handleAddToDeal({ step: 0, selection });
      if (cartItemId) await handleUpdateDeal({ cartItemId, onSuccess });
      else await handleAddDealToCart({ onSuccess });
      isUnderWay.current = false;
      setIsSending(false);
    },
  };
}
