import { type CartItem, chosenOptions, type MenuModifier, type MenuProduct } from 'client-core';

/** The options of a product that a line has. */
export const getSelectedOptionForCartItem = (line?: CartItem, product?: MenuProduct): MenuModifier[] =>
  line && product ? chosenOptions(line, product) : [];
