import { useStore } from 'react-redux';
import type { RootState } from '#/state/rootState';
import { useAppSelector } from '#/state/storeHooks';

/**
 * Reads the wings that the screen shows. Once they have gone into the cart the store holds them no longer; the screen goes
 * on showing the last of them while it leaves.
 */
export function useShownWings<Value>(select: (state: RootState) => Value, isGone = areWingsGone): Value {
  const { getState } = useStore<RootState>();
  return useAppSelector(select, (before, now) => before === now || isGone(getState()));
}

const areWingsGone = ({ wingBuilder }: RootState) => wingBuilder.builder.wings.length === 0;
