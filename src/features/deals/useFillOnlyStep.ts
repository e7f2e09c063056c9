import type { DealStepSelection } from 'client-core';
import { useOneAtATime } from '#/state/useOneAtATime';
import { useDealBuilderActions } from './useDealBuilderActions';

type OnlyStep = {
  selection: DealStepSelection;
  /** The cart line of the deal that is being changed. */
  cartItemId?: string;
};

/** Fills the only step of a deal, and adds the deal to the cart or updates its line. */
export function useFillOnlyStep() {
  const { handleAddToDeal, handleAddDealToCart, handleUpdateDeal } = useDealBuilderActions();
  const { isRunning: isSending, run } = useOneAtATime();

  return {
    isSending,
    /** Returns whether the cart accepted the deal. */
    fillOnlyStep: ({ selection, cartItemId }: OnlyStep): Promise<boolean | undefined> =>
      run(async () => {
        handleAddToDeal({ step: 0, selection });
        return cartItemId ? handleUpdateDeal({ cartItemId }) : handleAddDealToCart();
      }),
  };
}
