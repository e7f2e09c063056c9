import { createSelector } from '@reduxjs/toolkit';
import { type MenuModifier, PizzaBuilderActions, pricePizza } from 'client-core';
import { sortByOOSAndDisplayOrder } from '#/foundation/products/productUtils';
import type { OosWarnings } from '#/navigation/routeParameters';
import type { AppDispatch, RootState } from '#/state/rootState';

/* What of the pizza under construction is sold out, and what that leaves the customer to choose. */

const isInStock = ({ outOfStock }: MenuModifier) => !outOfStock;

/** The sizes that can be had: sizes of the older menu name no crusts. */
export const isSizeInStock = (size: MenuModifier) =>
  isInStock(size) && (size.modifiers === undefined || size.modifiers.some(isInStock));

export const isSoldOutSelector = ({ pizzaBuilder }: RootState): boolean =>
  pizzaBuilder.builder.id !== '' && !pizzaBuilder.sizesAndCrusts.some(isSizeInStock);

/** The sauce that belongs on the pizza, when it is sold out. */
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

/** What has to be chosen before the pizza can go into the cart, since the menu's own choice is sold out. */
export const oosWarningsSelector = createSelector(
  [({ pizzaBuilder }: RootState) => pizzaBuilder, missingSauceSelector],
  ({ builder, selectedCrust, selectedSauce, selectedSize }, missingSauce): OosWarnings => {
    if (!builder.id) return noWarnings;
    const crust = selectedSize?.modifiers?.find(({ id }) => id === selectedCrust?.id);
    return {
      ...noWarnings,
      sizes: !selectedSize || !isSizeInStock(selectedSize),
      // The crusts show once there is a size.
      crusts: Boolean(selectedSize?.modifiers) && !(crust && isInStock(crust)),
      sauces: Boolean(missingSauce) && !(selectedSauce && isInStock(selectedSauce)),
    };
  },
  { memoizeOptions: { resultEqualityCheck: haveSameFlags } },
);

function haveSameFlags(a: OosWarnings, b: OosWarnings): boolean {
  return a.sizes === b.sizes && a.crusts === b.crusts && a.sauces === b.sauces;
}

/** Takes the first size and crust that can be had where the menu's own are sold out. */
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
