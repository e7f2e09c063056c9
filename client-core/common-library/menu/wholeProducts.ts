import type { MenuModifier, MenuProduct } from '../model/menu';

/**
 * Lists each product once, at its first position in the category, with as many choices as possible. A category can name
 * a whole product and also some of its variants, each of which adds another copy of the product.
 */
export function wholeProducts<Product extends MenuProduct>(products: readonly Product[]): Product[] {
  const found = new Map<string, Product>();
  for (const product of products) {
    // The flavors of one dip share its id.
    const key = JSON.stringify([product.id, product.name]);
    const former = found.get(key);
    if (!former || choicesIn(product.options) > choicesIn(former.options)) found.set(key, product);
  }
  return [...found.values()];
}

const choicesIn = (groups: readonly Pick<MenuModifier, 'modifiers'>[]): number =>
  groups.reduce((count, { modifiers = [] }) => count + modifiers.length + choicesIn(modifiers), 0);
