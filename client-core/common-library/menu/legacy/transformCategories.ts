import type { GqlCategory } from './schema';
import { inOrder, type CategoryData } from '../requests/categoryData';

/** The cards of the categories that have something to sell. */
export function transformCategories(categories: GqlCategory[]): CategoryData[] {
  return inOrder(
    categories
      .filter(({ products }) => products?.some(({ item }) => item?.exists))
      .map(({ products: _products, ...category }) => category),
  );
}
