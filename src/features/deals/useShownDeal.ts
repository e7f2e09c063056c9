import { useShown } from '#/features/builder-parts/useShown';
import type { RootState } from '#/state/rootState';

/** Reads the deal being built, see `useShown`. */
export const useShownDeal = <Value>(select: (state: RootState) => Value): Value =>
  useShown(select, isDealGone);

export const isDealGone = ({ dealBuilder }: RootState) => !dealBuilder.builder.id;
