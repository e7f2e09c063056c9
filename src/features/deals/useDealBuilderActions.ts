import {
  addDealToCart,
  type Cart,
  type DealBuilder,
  DealBuilderActions,
  type DealStepSelection,
} from 'client-core';
import { useAnalytics } from '#/analytics/useAnalytics';
import { tellOfWrite, type WriteCallbacks } from '#/features/builder-parts/tellOfWrite';
import { toastToCustomer } from '#/foundation/toastToCustomer';
import type { AppDispatch, RootState } from '#/state/rootState';
import { useCustomDispatch } from '#/state/storeHooks';
import { canAutoAddDealStep } from './canAutoAddDealStep';
import { updateDealInCart } from './updateDealInCart';

export type DealStepChoice = {
  /** The step's index in the deal. */
  step: number;
  /** Without a selection, the step stays unchanged. */
  selection?: DealStepSelection;
};

type AddCallbacks = WriteCallbacks<Cart> & { onMutate?: () => void };
type UpdateRequest = { cartItemId: string; onSuccess?: () => void; onError?: () => void };

/** The actions of the deal builder. Those that change the cart return whether it worked. */
export function useDealBuilderActions() {
  const dispatch = useCustomDispatch();
  const { logAddDealToCart } = useAnalytics();

  return {
    /**
     * Starts a deal and fills the steps that have no choices. `cartItemId` is the cart line being edited. The returned
     * promise can be ignored.
     */
    handleSetDeal: (deal: DealBuilder, onDone?: () => void, cartItemId?: string): Promise<void> => {
      dispatch(startDeal(deal, cartItemId));
      return Promise.resolve().then(onDone);
    },

    handleAddToDeal: ({ step, selection }: DealStepChoice): void => {
      if (selection) dispatch(DealBuilderActions.setDealStep({ step, selection }));
    },

    handleAddDealToCart: async (callbacks: AddCallbacks = {}): Promise<boolean> => {
      callbacks.onMutate?.();
      const tell = toastToCustomer();
      const action = await dispatch(addDealToCart());
      const cart = addDealToCart.fulfilled.match(action) ? action.payload.data : undefined;
      const line = cart?.items.at(-1);
      if (line) void logAddDealToCart(line);
      if (!cart) tell({ type: 'errorToast', text1: 'Deal not added to cart' });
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

const startDeal =
  (deal: DealBuilder, cartItemId?: string) => (dispatch: AppDispatch, getState: () => RootState) => {
    const { builder, cartItemId: formerLine } = getState().dealBuilder;
    // The choices of another deal don't fit this one's steps, and unsent edits of a cart line don't belong in a new deal.
    if (builder.id !== deal.id || (formerLine && formerLine !== cartItemId)) {
      dispatch(DealBuilderActions.clearBuilder());
    }
    dispatch(DealBuilderActions.setDeal(deal));
    deal.steps.forEach((dealStep, step) => {
      const selection = canAutoAddDealStep(dealStep) ? dealStep.recipes[0] : undefined;
      if (selection) dispatch(DealBuilderActions.setDealStep({ step, selection }));
    });
  };
