import type { MenuProduct } from 'client-core';

/** Packs of drinks stand on the menu but are not sold by themselves. */
export const isFourPack = ({ options }: MenuProduct) =>
  options.some(({ modifiers }) => modifiers.some(({ name }) => name.toLowerCase() === '4 pack'));
