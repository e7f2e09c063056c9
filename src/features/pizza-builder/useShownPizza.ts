import { useShown } from '#/features/builder-parts/useShown';
import type { RootState } from '#/state/rootState';

/** Reads the pizza being built, see `useShown`. */
export const useShownPizza = <Value>(select: (state: RootState) => Value): Value =>
  useShown(select, isPizzaGone);

const isPizzaGone = ({ pizzaBuilder }: RootState) => !pizzaBuilder.builder.id;
