import type { RootState } from '#/state/rootState';
import { useAppSelector, useAppStore } from '#/state/storeHooks';

/**
 * Like `useAppSelector`, but keeps the last value once the builder has been cleared, because its screen is still
 * visible while it closes.
 */
export function useShown<Value>(
  select: (state: RootState) => Value,
  isGone: (state: RootState) => boolean,
): Value {
  const { getState } = useAppStore();
  return useAppSelector(select, (before, now) => before === now || isGone(getState()));
}
