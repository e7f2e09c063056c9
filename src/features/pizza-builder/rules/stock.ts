import { createSelector } from '@reduxjs/toolkit';
import { type MenuModifier, PizzaBuilderActions, pricePizza } from 'client-core';
import { sortByOOSAndDisplayOrder } from '#/foundation/products/productUtils';
import type { OosWarnings } from '#/navigation/routeParameters';
import type { AppDispatch, RootState } from '#/state/rootState';

/* Which parts of the pizza being built are sold out, and what the customer has to choose instead. */

const isInStock = ({ outOfStock }: MenuModifier) => !outOfStock;

/** Whether a size is available with at least one crust. Sizes of the older menu don't list crusts. */
export const isSizeInStock = (size: MenuModifier) =>
  isInStock(size) && (size.modifiers === undefined || size.modifiers.some(isInStock));

export const isSoldOutSelector = ({ pizzaBuilder }: RootState): boolean =>
  pizzaBuilder.builder.id !== '' && !pizzaBuilder.sizesAndCrusts.some(isSizeInStock);

/** The default sauce, if it is sold out. */
export const missingSauceSelector = createSelector(
  [({ pizzaBuilder }: RootState) => pizzaBuilder.builder.sauces],
  (sauces) =>
    sauces
      .flatMap(({ modifiers = [] }) => modifiers)
      .find(({ outOfStock, selected }) => outOfStock && selected),
);

const noWarnings: OosWarnings = {
  cheeses: false,
  crusts: false,
  flavors: false,
  meats: false,
  other: false,
  sauces: false,
  sizes: false,
  veggies: false,
};

/** Marks the sections in which the customer has to choose something because the default is sold out. */
export const oosWarningsSelector = createSelector(
  [({ pizzaBuilder }: RootState) => pizzaBuilder, missingSauceSelector],
  ({ builder, selectedCrust, selectedSauce, selectedSize }, missingSauce): OosWarnings => {
    if (!builder.id) return noWarnings;
    const crust = selectedSize?.modifiers?.find(({ id }) => id === selectedCrust?.id);
    return {
      ...noWarnings,
      sizes: !selectedSize || !isSizeInStock(selectedSize),
      // There are no crusts until a size is chosen.
      crusts: Boolean(selectedSize?.modifiers) && !(crust && isInStock(crust)),
      sauces: Boolean(missingSauce) && !(selectedSauce && isInStock(selectedSauce)),
    };
  },
  { memoizeOptions: { resultEqualityCheck: haveSameFlags } },
);

function haveSameFlags(a: OosWarnings, b: OosWarnings): boolean {
  return a.sizes === b.sizes && a.crusts === b.crusts && a.sauces === b.sauces;
}

/** Selects the first available size and crust if the defaults are sold out. */
export const chooseWhatIsInStock = () => (dispatch: AppDispatch, getState: () => RootState) => {
  const { selectedCrust, selectedSize, sizesAndCrusts } = getState().pizzaBuilder;
  if (selectedCrust) return;
  const size = [selectedSize, ...sizesAndCrusts].find((candidate) => candidate && isSizeInStock(candidate));
  const [crust] = sortByOOSAndDisplayOrder(size?.modifiers ?? []);
  if (!size || !crust) return;
  dispatch(PizzaBuilderActions.setSize(size));
  dispatch(PizzaBuilderActions.setCrust(crust));
  void dispatch(pricePizza());
};
