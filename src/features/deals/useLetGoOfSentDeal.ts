import { DealBuilderActions } from 'client-core';
import { useScreenExit } from '#/navigation/useScreenExit';
import { useAppStore } from '#/state/storeHooks';

/**
 * Whoever leaves while their deal is on its way into the cart starts anew when they open it again: the builder would be
 * emptied under their hands once the deal is in.
 */
export function useLetGoOfSentDeal(): void {
  const { dispatch, getState } = useAppStore();
  useScreenExit({
    onExit: () => {
      if (getState().dealBuilder.isCartLoading) dispatch(DealBuilderActions.clearBuilder());
    },
  });
}
