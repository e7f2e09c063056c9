import type { RootState } from '#/state/rootState';
import { useAppSelector, useAppStore } from '#/state/storeHooks';

/**
 * Reads what a builder's screen shows. Once that has gone into the cart, or was given up, the store holds it no longer;
 * the screen goes on showing the last of it while it leaves.
 */
export function useShown<Value>(
  select: (state: RootState) => Value,
  isGone: (state: RootState) => boolean,
): Value {
  const { getState } = useAppStore();
  return useAppSelector(select, (before, now) => before === now || isGone(getState()));
}
