import type { MenuModifier, MenuProduct } from 'client-core';

/** Tells a size or flavour from a product. */
export const isModifier = (option: MenuModifier | MenuProduct): option is MenuModifier =>
  'optionTypeCode' in option && Boolean(option.optionTypeCode);
