import type { GqlCategoryProduct, GqlItem, MenuHubData } from './schema';
import type { MenuCategory, MenuProduct } from '../../model/menu';
import { removeNulls } from '../../network/removeNulls';
import { sortByDisplayOrder, sortByOutOfStock } from '../menuSorts';
import { parseGqlId } from '../parseGqlId';

/** The categories of a hub or of its nutrition. Undefined if the reply has none. */
export function transformMenuCategories(data: MenuHubData | null | undefined): MenuCategory[] | undefined {
  return data?.menu?.categories?.map((category) => ({
    displayOrder: category.displayOrder ?? 0,
    featuredProducts: [],
    id: parseGqlId(category.id),
    name: category.name ?? '',
    products: transformProducts(category.products ?? []).sort(sortByDisplayOrder),
  }));
}

export function transformProducts(entries: GqlCategoryProduct[]): MenuProduct[] {
  const products = entries.flatMap(({ displayOrder, qoId, item }) =>
    item?.exists ? { ...transformGqlItem(item), displayOrder: displayOrder ?? 0, qoId: qoId ?? '' } : [],
  );
  return sortByOutOfStock(products);
}

/** Turns an item into a menu product. Its choices become options, and null fields are left out. */
export function transformGqlItem(item: GqlItem): MenuProduct {
  const { modifiers, ...fields } = removeNulls(item);
  return {
    displayOrder: 0,
    qoId: parseGqlId(item.id),
    ...fields,
    options: modifiers ?? [],
    selectedOptions: [],
  } as MenuProduct;
}
