/*
 * Splits a category's products into dips and wings by their qoId, giving each copy an empty
 * selection so that the category's own products stay unchanged.
 */
import type { WingBuilder } from '../../model/builderState';
import type { MenuCategory } from '../../model/menu';
import { sortByOutOfStock } from '../menuSorts';

/** Separates wings from dips, whose codes contain one of the markers. */
export function transformWingBuilder(
  { products }: Pick<MenuCategory, 'products'>,
  dipMarkers: string[] = ['A^O^XS', 'A^O^XD', 'AD^O^XD'],
): WingBuilder {
  // The marker may stand anywhere in the code, and case matters. With an empty list of markers,
  // everything counts as wings.
  const isDip = ({ qoId }: { qoId: string }) => dipMarkers.some((marker) => qoId.includes(marker));
  const untouched = products.map((product) => ({ ...product, selectedOptions: [] }));
  return {
    dips: sortByOutOfStock(untouched.filter(isDip)),
    wings: sortByOutOfStock(untouched.filter((product) => !isDip(product))),
  };
}
