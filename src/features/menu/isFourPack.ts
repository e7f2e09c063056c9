import type { MenuProduct } from 'client-core';

/** The menu contains packs of drinks that can't be ordered on their own. */
export const isFourPack = ({ options }: MenuProduct) =>
  options.some(({ modifiers }) => modifiers.some(({ name }) => name.toLowerCase() === '4 pack'));
