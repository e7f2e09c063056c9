/*
 * Compares a crust with the store's list of crusts for the selected size, and reads it through a
 * selector so that components follow changes.
 */
import type { MenuModifier } from 'client-core';
import type { RootState } from '#/state/rootState';
import { useAppSelector } from '#/state/storeHooks';
import pizzaBuilderSelectors from './pizzaBuilderSelectors';

/** Whether the crust is available in the chosen size. */
export function useIsCrustAvailableForSize(crust: MenuModifier | null | undefined): boolean {
  return useAppSelector((state) => isCrustAvailable(state, crust));
}

export default useIsCrustAvailableForSize;

function isCrustAvailable(state: RootState, crust: MenuModifier | null | undefined): boolean {
  if (!crust) return false;
  const crusts = pizzaBuilderSelectors.selectedSizeModifiersSelector(state);
  // Without a list there is nothing to compare with, so even a sold-out crust counts as available.
  if (!crusts) return true;
  return !crust.outOfStock && crusts.some(({ id, outOfStock }) => id === crust.id && !outOfStock);
}
