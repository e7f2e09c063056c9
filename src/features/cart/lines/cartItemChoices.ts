import { type CartItem, chosenOptions, type MenuModifier, type MenuProduct } from 'client-core';

/** The choices of a product that a line was made from. */
export const getSelectedOptionForCartItem = (line?: CartItem, product?: MenuProduct): MenuModifier[] =>
  line && product ? chosenOptions(line, product) : [];
