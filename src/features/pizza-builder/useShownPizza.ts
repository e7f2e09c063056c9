import { useShown } from '#/features/builder-parts/useShown';
import type { RootState } from '#/state/rootState';

/** Reads the pizza that a screen shows. */
export const useShownPizza = <Value>(select: (state: RootState) => Value): Value =>
  useShown(select, isPizzaGone);

const isPizzaGone = ({ pizzaBuilder }: RootState) => !pizzaBuilder.builder.id;
