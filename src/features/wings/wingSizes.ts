import { ItemTypes, type MenuModifier, type MenuProduct, OptionKeys, type WingBuilder } from 'client-core';

const sizeCodes: readonly string[] = [OptionKeys.wingSize, OptionKeys.appetizerSize];

/** The available sizes of the wings. */
export const sizesOf = (wings: MenuProduct | null) =>
  wings?.options.find(({ id, optionTypeCode }) => sizeCodes.includes(optionTypeCode ?? id))?.modifiers ?? [];

/** A size also counts as sold out if all its flavors are, although the menu doesn't mark it. */
export const isSizeInStock = ({ outOfStock, modifiers = [] }: MenuModifier) =>
  !outOfStock && (modifiers.length === 0 || modifiers.some(isInStock));

export const isInStock = ({ outOfStock }: { outOfStock?: boolean }) => !outOfStock;

/** Sets a default size and sauce that are in stock for all wings. */
export const transformWingsBuilderSliceToUpdateDefaultSelections = (builder: WingBuilder): WingBuilder => ({
  ...builder,
  wings: builder.wings.map(startInStock),
});

function startInStock(wings: MenuProduct): MenuProduct {
  const sizes = sizesOf(wings);
  if (wings.outOfStock || sizes.length === 0) return wings;
  const inStock = sizes.filter(isSizeInStock);
  const usual = wings.selectedOptions.find(({ type }) => type === ItemTypes.SIZE);
  const size = inStock.find(({ id }) => id === usual?.id) ?? inStock[0];
  if (!size) return { ...wings, outOfStock: true, selectedOptions: [] };
  const sauce = size.modifiers?.find(isInStock);
  return { ...wings, selectedOptions: sauce ? [size, { ...sauce, selected: true }] : [size] };
}

/** "8 Piece" becomes "8". */
export const removeTextOutsideOfNumberFromWingSizeName = (name?: string | null): string =>
  /^\s*(\d+)/.exec(name ?? '')?.[1] ?? '';
