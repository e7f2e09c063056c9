import type { MenuModifier } from 'client-core';
import { sortByOOSAndDisplayOrder } from '#/foundation/products/productUtils';

type Sizes = MenuModifier[] | null | undefined;

/** The size's crusts, followed by those that only exist for a large pizza. */
export function getCrustsForSize(sizes: Sizes, size: MenuModifier | null | undefined): MenuModifier[] | null {
  const crusts = size?.modifiers;
  const large = sizes?.find(({ name }) => name.toLowerCase() === 'large')?.modifiers;
  const reference = large ?? sizes?.[0]?.modifiers;
  if (!crusts || !reference) return null;
  const names = new Set(crusts.map(({ name }) => name));
  return [
    ...sortByOOSAndDisplayOrder(crusts),
    ...sortByOOSAndDisplayOrder(reference.filter(({ name }) => !names.has(name))),
  ];
}

/** The chosen crust if the new size has it in stock, otherwise the first one in stock. */
export function findCrustForNewSize(
  size: Pick<MenuModifier, 'modifiers'> | null | undefined,
  crust: Pick<MenuModifier, 'name'> | null | undefined,
  sizes: Sizes,
): MenuModifier | null {
  if (!crust || !sizes) return null;
  const inStock = (size?.modifiers ?? []).filter(({ outOfStock }) => !outOfStock);
  return inStock.find(({ name }) => name === crust.name) ?? inStock[0] ?? null;
}
