import { updateLine } from '#/features/builder-parts/updateLine';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { appCopy } from '#/foundation/texts/copy';
import { toastToCustomer } from '#/foundation/toastToCustomer';
import type { AppDispatch } from '#/state/rootState';

/**
 * Replaces a cart line with the deal in the builder. Returns whether the cart accepted it; if not, the customer is
 * told.
 */
export const updateDealInCart =
  (cartItemId: string, refusal: string = appCopy.dealBuilder.updateDealError) =>
  async (dispatch: AppDispatch): Promise<boolean> => {
    const tell = toastToCustomer();
    const { action, isDone } = await dispatch(updateLine('deal', cartItemId));
    if (isDone) return true;
    tell({ type: 'errorToast', text1: refusal });
    recordAppError({
      file: 'useDealBuilderActions',
      location: 'handleUpdateDeal',
      message: action.payload,
    });
    return false;
  };
