import { firstProducts } from '#/features/menu/hub/featuredProducts';
import { defaultCategoryConfig } from '#/foundation/products/menuCategories';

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
  if (length === undefined) return [...products];
  const featured = id === 'pizza' ? [] : featuredProducts;
  return [...featured, ...firstProducts(id, products, Math.max(0, length - featured.length))];
}
