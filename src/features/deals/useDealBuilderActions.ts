import {
  addDealToCart,
  type Cart,
  type DealBuilder,
  DealBuilderActions,
  type DealStepSelection,
} from 'client-core';
import { useAnalytics } from '#/analytics/useAnalytics';
import { canAutoAddDealStep } from '#/features/builder-parts/canAutoAddDealStep';
import { updateLine } from '#/features/builder-parts/updateLine';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { appCopy } from '#/foundation/texts/copy';
import { type MutationCallbacks, triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
import { showToast } from '#/platform/toast';
import type { AppDispatch, RootState } from '#/state/rootState';
import { useCustomDispatch } from '#/state/storeHooks';

export type DealStepChoice = {
  /** The step's place in the deal. */
  step: number;
  /** None leaves the step as it is. */
  selection?: DealStepSelection;
};

type UpdateRequest = { cartItemId: string; onSuccess?: () => void; onError?: () => void };

/** Builds a deal, and puts it into the cart. */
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

    handleAddDealToCart: (callbacks: MutationCallbacks<Cart> = {}): Promise<void> => {
      callbacks.onMutate?.();
      return triggerMutationWrapper(dispatch(addDealToCart()), {
        onSuccess: ({ data: cart }) => {
          const line = cart.items.at(-1);
          if (line) void logAddDealToCart(line);
          callbacks.onSuccess?.(cart);
        },
        onError: (error) => {
          showToast({ type: 'errorToast', text1: 'Deal not added to cart' });
          callbacks.onError?.(error);
        },
        onSettled: callbacks.onSettled,
      });
    },

    handleUpdateDeal: async ({ cartItemId, onSuccess, onError }: UpdateRequest): Promise<void> => {
      const { action, isDone } = await dispatch(updateLine('deal', cartItemId));
      if (isDone) return onSuccess?.();
      showToast({ type: 'errorToast', text1: appCopy.dealBuilder.updateDealError });
      recordAppError({
        file: 'useDealBuilderActions',
        location: 'handleUpdateDeal',
        message: action.payload,
      });
      onError?.();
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
