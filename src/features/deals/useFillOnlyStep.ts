import type { DealStepSelection } from 'client-core';
import { useOneAtATime } from '#/state/useOneAtATime';
import { useDealBuilderActions } from './useDealBuilderActions';

type OnlyStep = {
  selection: DealStepSelection;
  /** The line of the deal that is being changed. */
  cartItemId?: string;
};

/** Fills the only step of a deal, and puts the deal into the cart or in the place of its line. */
export function useFillOnlyStep() {
  const { handleAddToDeal, handleAddDealToCart, handleUpdateDeal } = useDealBuilderActions();
  const { isRunning: isSending, run } = useOneAtATime();

  return {
    isSending,
    /** Gives whether the cart has taken the deal. */
    fillOnlyStep: ({ selection, cartItemId }: OnlyStep): Promise<boolean | undefined> =>
      run(async () => {
        handleAddToDeal({ step: 0, selection });
        return cartItemId ? handleUpdateDeal({ cartItemId }) : handleAddDealToCart();
      }),
  };
}
