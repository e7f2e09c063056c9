import type { MenuModifier, PizzaBuilder } from 'client-core';
import type { PizzaDefaults } from '#/navigation/routeParameters';

type Row = { dealId: string; stepId: string; overrides: PizzaDefaults };

const medium = { sizeId: 'CLSS001P|SIZE050M' };

/** Deal steps with a different default size or crust than the menu's. */
const dealDefaults: Row[] = [
  { dealId: 'MEALS01UT', stepId: '344', overrides: medium },
  { dealId: 'MEALS01UT', stepId: '346', overrides: medium },
];

/** Returns the pizza with the defaults of its deal step. */
export function useDealDefaultOverride(
  pizza: PizzaBuilder | undefined,
  dealId: string | undefined,
  stepId: string | undefined,
): PizzaBuilder | undefined {
  const row = dealDefaults.find((entry) => entry.dealId === dealId && entry.stepId === stepId);
  return pizza && row ? withDefaults(pizza, row.overrides) : pizza;
}

export function withDefaults(pizza: PizzaBuilder, { sizeId, crustId }: PizzaDefaults): PizzaBuilder {
  const withCrust = (size: MenuModifier) => ({
    ...size,
    modifiers: size.modifiers && selectOnly(size.modifiers, crustId),
  });
  return { ...pizza, sizesAndCrusts: selectOnly(pizza.sizesAndCrusts, sizeId).map(withCrust) };
}

/** Keeps the menu's selection if the wanted choice isn't available. */
function selectOnly(choices: MenuModifier[], wantedId: string | undefined): MenuModifier[] {
  if (!choices.some(({ id }) => id === wantedId)) return choices;
  return choices.map((choice) => ({ ...choice, selected: choice.id === wantedId }));
}
