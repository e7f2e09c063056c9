/*
 * Arranges the menu hub from its configuration: the order of the categories, the featured products
 * of each and those of the whole hub. Products out of stock are never featured, and inOrderOf puts
 * the remaining ones in the configured order.
 */
import type { MenuCategory, MenuHub } from '../../model/menu';
import type { MenuHubConfig } from '../../store/menuHubConfig';
import { sortByDisplayOrder } from '../menuSorts';

type Products = MenuCategory['products'];

/** Sorts categories and picks featured products as configured. Categories that aren't configured come first. */
export function applyMenuHubConfig(categories: MenuCategory[], config: MenuHubConfig): MenuHub {
  const arranged = categories
    .map((category) => ({
      ...category,
      displayOrder: config.categorySortOrder.indexOf(category.id),
      featuredProducts: categoryFeaturedProducts(category, config),
    }))
    .sort(sortByDisplayOrder);
  return { categories: arranged, featuredProducts: menuHubFeaturedProducts(arranged, config) };
}

/** The configured products in their order, followed by others until the category's count is reached. */
export function categoryFeaturedProducts(
  category: MenuCategory,
  { featuredCategoryProducts, featuredProducts }: MenuHubConfig,
): Products {
  // A category without an entry gets a count of 0 and so an empty list.
  const { count, products: wanted } = featuredCategoryProducts[category.id] ?? { count: 0, products: [] };
  const inStock = category.products.filter(({ outOfStock }) => !outOfStock);
  const chosen = inOrderOf(
    wanted,
    inStock.filter(({ qoId }) => !featuredProducts.includes(qoId)),
  );
  // With a count of 3, wanted codes B and A, and A, B, C and D in stock, the result is B, A, C.
  // The count also cuts off surplus wanted products.
  return [...chosen, ...inStock.filter((product) => !chosen.includes(product))].slice(0, count);
}

export function menuHubFeaturedProducts(
  categories: MenuCategory[],
  { featuredProducts }: MenuHubConfig,
): Products {
  const inStock = categories.flatMap(({ products }) => products).filter(({ outOfStock }) => !outOfStock);
  return inOrderOf(featuredProducts, inStock);
}

function inOrderOf(codes: string[], products: Products): Products {
  // Codes without a matching product are dropped. The filter makes a new list, so sorting leaves
  // the caller's list alone.
  return products
    .filter(({ qoId }) => codes.includes(qoId))
    .sort((a, b) => codes.indexOf(a.qoId) - codes.indexOf(b.qoId));
}
