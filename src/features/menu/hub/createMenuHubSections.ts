import { nanoid } from '@reduxjs/toolkit';
import {
  createDealsWithQuickAddPayload,
  type DiningOccasion,
  type KorvuMenu,
  type MenuCategory,
  type MenuHub,
} from 'client-core';
import type {
  MenuHubFilterData,
  MenuHubProduct,
  MenuHubSection,
} from '#/features/product-cards/menuHubRecords';
import type { FilterListIdRecord } from '#/features/product-cards/newProductsAPI';
import { supportedCategories } from '#/foundation/products/menuCategories';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { buildYourWings, createMenuHubProduct, type QuickAddPayloads } from './createMenuHubProduct';
import { getCategoriesWithOnlyFeaturedProducts } from './featuredProducts';
import type { MenuState } from './menuStateSlice';

/** Turns a store's menu into the sections that the menu screen shows. */
export function formatMenuDataAndCreateMenuHubSections({
  menuJson,
  menuHub,
  newProducts = {},
  filterData,
  quickAddDealIds = {},
  isPreviewMode,
  occasion,
}: {
  /** The hub's menu document. Without it, no deal can be added with one tap. */
  menuJson?: KorvuMenu;
  menuHub: MenuHub;
  newProducts?: FilterListIdRecord;
  filterData?: MenuHubFilterData;
  quickAddDealIds?: FilterListIdRecord;
  isPreviewMode: boolean;
  occasion: DiningOccasion;
}): MenuState['menuHub'] {
  const menuHubSections = createMenuHubSections({
    categories: chooseCategories(menuHub.categories, filterData),
    newProducts,
    filterData,
    quickAddPayloadByProductId: createQuickAddPayloadByProductId({
      menuJson,
      quickAddDealIds,
      isPreviewMode,
      occasion,
    }),
  });
  return { menuHubSections };
}

export function createMenuHubSections({
  categories,
  newProducts,
  ...options
}: {
  categories: readonly MenuCategory[];
  newProducts: FilterListIdRecord;
  filterData?: MenuHubFilterData;
  quickAddPayloadByProductId?: QuickAddPayloads;
}): MenuHubSection[] {
  const { filterData, quickAddPayloadByProductId } = options;
  return getCategoriesWithOnlyFeaturedProducts({
    categories: categories.filter(({ id }) => id !== 'lineup'),
    filterData,
  }).flatMap(({ id, displayOrder, name, featuredProducts }) => {
    const products = featuredProducts.flatMap(
      (product) =>
        createMenuHubProduct({ product, categoryID: id, newProducts, quickAddPayloadByProductId }) ?? [],
    );
    const data = sectionRows(id, products);
    if (data.length === 0) return [];
    return {
      key: nanoid(),
      title: stringUtils.toTitleCase(name),
      category: { id, displayOrder, name },
      data,
      showSeeAll: !completeSections.has(id),
    };
  });
}

/** These sections already show their whole category. */
const completeSections = new Set(['drinks', 'wings']);

function sectionRows(categoryID: string, products: MenuHubProduct[]): MenuHubSection['data'] {
  if (categoryID === 'wings') return [buildYourWings];
  if (categoryID === 'pizza' || categoryID === 'drinks') return [{ products, parentCategoryID: categoryID }];
  return products;
}

function chooseCategories(categories: readonly MenuCategory[], filterData?: MenuHubFilterData) {
  if (!filterData) return categories.filter(({ id }) => supportedCategories.has(id));
  return categories.filter(({ id }) => id in filterData.menuSections);
}

function createQuickAddPayloadByProductId({
  menuJson,
  quickAddDealIds,
  isPreviewMode,
  occasion,
}: {
  menuJson?: KorvuMenu;
  quickAddDealIds: FilterListIdRecord;
  isPreviewMode: boolean;
  occasion: DiningOccasion;
}): QuickAddPayloads {
  // Skipped if possible, because creating the cart lines walks the whole menu.
  if (!menuJson || Object.keys(quickAddDealIds).length === 0) return new Map();
  const { categories, bundleChoices } = menuJson;
  return new Map(
    createDealsWithQuickAddPayload({
      menu: menuJson,
      categories,
      bundleChoices,
      isPreviewMode,
      occasion,
    }).flatMap(({ id, quickAddPayload }) =>
      quickAddPayload && quickAddDealIds[id] ? [[id, quickAddPayload]] : [],
    ),
  );
}
