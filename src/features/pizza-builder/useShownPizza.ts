import { useStore } from 'react-redux';
import type { RootState } from '#/state/rootState';
import { useAppSelector } from '#/state/storeHooks';

/**
 * Reads the pizza that a screen shows. Once it has gone into the cart the store holds it no longer; the screen goes on
 * showing the last of it while it leaves.
 */
export function useShownPizza<Value>(select: (state: RootState) => Value): Value {
  const { getState } = useStore<RootState>();
  return useAppSelector(select, (before, now) => before === now || !getState().pizzaBuilder.builder.id);
}
