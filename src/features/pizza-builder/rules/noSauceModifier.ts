import { ItemTypes, type MenuModifier } from 'client-core';

export const NO_SAUCE_ID = 'no-sauce';

/** The last entry of every list of sauces. */
export const noSauceModifier: MenuModifier = {
  id: NO_SAUCE_ID,
  name: 'No Sauce',
  outOfStock: false,
  displayOrder: 100_000,
  type: ItemTypes.MODIFIER,
  modifiers: [],
};
