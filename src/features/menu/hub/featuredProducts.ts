import { type MenuCategory, wholeProducts } from 'client-core';
import type { MenuHubFilterData } from '#/features/product-cards/menuHubRecords';
import { defaultCategoryConfig } from '#/foundation/products/menuCategories';
import { appCopy } from '#/foundation/texts/copy';

/** How many products a category shows when its section doesn't say. */
const defaultLength = 4;

/** Selects the products that each category shows on the hub, and sorts the categories. */
export function getCategoriesWithOnlyFeaturedProducts({
  categories,
  filterData,
}: {
  categories: readonly MenuCategory[];
  filterData?: MenuHubFilterData;
}): MenuCategory[] {
  return categories
    .map((category) => {
      const listed = {
        ...category,
        products: wholeProducts(category.products.filter(({ hidden }) => !hidden)),
      };
      if (!filterData) return getDefaultProductsForCategory(listed);
      const section = filterData.menuSections[category.id];
      return getCustomProductsForCategory(
        { ...listed, displayOrder: section?.displayOrder ?? category.displayOrder },
        filterData.featuredIds[category.id],
        section?.length,
      );
    })
    .sort((a, b) => a.displayOrder - b.displayOrder);
}

/** Puts the products of `featuredIds` first. They are only sorted like `featuredIds` if they fill the whole section. */
export function getCustomProductsForCategory(
  category: MenuCategory,
  featuredIds: readonly string[] = [],
  length = defaultLength,
): MenuCategory {
  const { products } = category;
  const positions = new Map(featuredIds.map((id, position) => [id, position]));
  const position = ({ id }: { id: string }) => positions.get(id) ?? 0;
  const featured = products.filter(({ id }) => positions.has(id));
  const others = products.filter(({ id }) => !positions.has(id));

  const showsAll = length === 0 || length > products.length;
  const isFilled = !showsAll && featured.length >= length;
  const chosen = isFilled ? featured.sort((a, b) => position(a) - position(b)) : [...featured, ...others];
  return { ...category, featuredProducts: showsAll ? chosen : chosen.slice(0, length) };
}

export function getDefaultProductsForCategory(category: MenuCategory): MenuCategory {
  const { id, products } = category;
  return { ...category, featuredProducts: firstProducts(id, products, defaultCategoryConfig[id]) };
}

/** The first `length` products of a category, or all. For pizza, "Create Your Own" is added in front. */
export function firstProducts<Product extends { name: string }>(
  id: string,
  products: readonly Product[],
  length?: number,
): Product[] {
  const first = products.slice(0, length);
  const createYourOwn =
    id === 'pizza' ? products.find(({ name }) => name === appCopy.menu.pizza.createYourOwn) : undefined;
  return createYourOwn ? [createYourOwn, ...first] : first;
}
