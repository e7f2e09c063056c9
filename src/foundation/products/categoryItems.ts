import { defaultCategoryConfig } from './menuCategories';
import { appCopy } from '../texts/copy';

/** The products that a section of the menu hub shows: featured ones first, pizza led by the one to create. */
export function getItemsForCategory<Product extends { name: string }>({
  featuredProducts,
  products,
  id,
}: {
  featuredProducts: readonly Product[];
  products: readonly Product[];
  id: string;
}): Product[] {
  const length = defaultCategoryConfig[id];
  if (id === 'pizza') {
    const createYourOwn = products
      .filter(({ name }) => name === appCopy.menu.pizza.createYourOwn)
      .slice(0, 1);
    return [...createYourOwn, ...products.slice(0, length)];
  }
  if (length === undefined) return [...products];
  return [...featuredProducts, ...products.slice(0, Math.max(0, length - featuredProducts.length))];
}
