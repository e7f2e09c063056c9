import {
  addDealToCart,
  type Cart,
  type DealBuilder,
  DealBuilderActions,
  type DealStepSelection,
} from 'client-core';
import { useAnalytics } from '#/analytics/useAnalytics';
import { tellOfWrite, type WriteCallbacks } from '#/features/builder-parts/tellOfWrite';
import { showToast } from '#/platform/toast';
import type { AppDispatch, RootState } from '#/state/rootState';
import { useCustomDispatch } from '#/state/storeHooks';
import { canAutoAddDealStep } from './canAutoAddDealStep';
import { updateDealInCart } from './updateDealInCart';

export type DealStepChoice = {
  /** The step's place in the deal. */
  step: number;
  /** None leaves the step as it is. */
  selection?: DealStepSelection;
};

type AddCallbacks = WriteCallbacks<Cart> & { onMutate?: () => void };
type UpdateRequest = { cartItemId: string; onSuccess?: () => void; onError?: () => void };

/** Builds a deal, and puts it into the cart. What writes to the cart gives whether that has taken it. */
export function useDealBuilderActions() {
  const dispatch = useCustomDispatch();
  const { logAddDealToCart } = useAnalytics();

  return {
    /** Starts a deal and fills the steps that leave nothing to choose. Nobody has to wait for it. */
    handleSetDeal: (deal: DealBuilder, onDone?: () => void): Promise<void> => {
      dispatch(startDeal(deal));
      return Promise.resolve().then(onDone);
    },

    handleAddToDeal: ({ step, selection }: DealStepChoice): void => {
      if (selection) dispatch(DealBuilderActions.setDealStep({ step, selection }));
    },

    handleAddDealToCart: async (callbacks: AddCallbacks = {}): Promise<boolean> => {
      callbacks.onMutate?.();
      const action = await dispatch(addDealToCart());
      const cart = addDealToCart.fulfilled.match(action) ? action.payload.data : undefined;
      const line = cart?.items.at(-1);
      if (line) void logAddDealToCart(line);
      if (!cart) showToast({ type: 'errorToast', text1: 'Deal not added to cart' });
      return tellOfWrite(callbacks, cart);
    },

    handleUpdateDeal: async ({ cartItemId, onSuccess, onError }: UpdateRequest): Promise<boolean> => {
      const isDone = await dispatch(updateDealInCart(cartItemId));
      if (isDone) onSuccess?.();
      else onError?.();
      return isDone;
    },

    handleClearDealBuilder: (): void => {
      dispatch(DealBuilderActions.clearBuilder());
    },
  };
}

const startDeal = (deal: DealBuilder) => (dispatch: AppDispatch, getState: () => RootState) => {
  // The choices made for another deal don't fit this one's steps.
  if (getState().dealBuilder.builder.id !== deal.id) dispatch(DealBuilderActions.clearBuilder());
  dispatch(DealBuilderActions.setDeal(deal));
  deal.steps.forEach((dealStep, step) => {
    const selection = canAutoAddDealStep(dealStep) ? dealStep.recipes[0] : undefined;
    if (selection) dispatch(DealBuilderActions.setDealStep({ step, selection }));
  });
};
