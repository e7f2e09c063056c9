import { useShown } from '#/features/builder-parts/useShown';
import type { RootState } from '#/state/rootState';

/** Reads the wings being built, see `useShown`. */
export const useShownWings = <Value>(select: (state: RootState) => Value): Value =>
  useShown(select, areWingsGone);

export const areWingsGone = ({ wingBuilder }: RootState) => wingBuilder.builder.wings.length === 0;
