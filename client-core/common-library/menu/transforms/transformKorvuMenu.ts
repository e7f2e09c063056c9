/*
 * Turns the raw menu into the categories that the client lists. The deals are built first, because
 * both the deals category and any other category that names a bundle take them from the same list.
 * Then the categories are made empty and sorted, and the function from `categoryFiller` pushes the
 * products into each one in the order of its items. An item whose bundle, product or variant can't
 * be found or isn't offered adds nothing, so a category can end up empty but is still returned.
 */
import { CategoryMap } from '../../model/codeMaps';
import type { DealProduct } from '../../model/deal';
import { Categories } from '../../model/domainEnums';
import type { KorvuCategory, KorvuMenu, KorvuProduct, KorvuVariant } from '../../model/korvuMenu';
import type { MenuCategory, MenuHub, MenuProduct } from '../../model/menu';
import type { PromotionDefinitionFilter } from '../../model/promotion';
import { bundlesInOrder } from '../bundlesInOrder';
import { filterDealZestorsVariants, removeBundleOnlyVariants } from '../menuFilters';
import { byCode, variantHolders } from '../menuIndex';
import { menuOffer } from '../menuOffer';
import { sortByDisplayOrder } from '../menuSorts';
import { isDip } from '../productTyping';
import { transformByType } from './transformByType';
import { transformDipToMultipleProducts } from './transformDipToMultipleProducts';
import { transformKorvuBundleToDealProduct } from './transformKorvuBundleToDealProduct';
import { isBundleAvailableForTimeAndOccasion } from '../rules/bundleAvailability';
import {
  includeBundleForPromotionDefinition,
  includeProductForPromotionDefinition,
} from '../rules/promotionRules';
import { offeredVariants } from '../rules/variantSurvey';

/** The menu as customers see it now for an occasion, with the deals first. */
export function transformKorvuMenu(
  menu: KorvuMenu,
  occasion: string,
  removeBundleVariants = true,
  isPreviewMode = false,
  promotionDefinition?: PromotionDefinitionFilter,
): MenuHub {
  const deals = dealsOfMenu(menu, occasion, promotionDefinition);
  const addItems = categoryFiller(menu, deals, { removeBundleVariants, isPreviewMode, promotionDefinition });

  // If two categories share an id, both get the items of the later one.
  const itemsById = new Map(menu.categories.map((category) => [categoryId(category), category.items]));
  // The filter compares the code, not the id. Another category whose id maps to 'deals', such as
  // 'Promo', therefore stays.
  const categories = transformKorvuCategories(
    menu.categories.filter(({ categoryCode }) => categoryCode !== Categories.DEALS),
  );
  // Fills `category.products` in place. The items are looked up by id because sorting has changed
  // the order.
  for (const category of categories) addItems(category, itemsById.get(category.id) ?? []);

  return { categories: [dealsCategory(deals), ...categories], featuredProducts: [] };
}

export function transformKorvuCategories(categories: KorvuCategory[]): MenuCategory[] {
  // `map` makes a new array, so sorting leaves the menu's own list alone. A category without an
  // index gets the largest safe integer and goes last, while an index of 0 is kept. An empty
  // display name falls back to the name.
  return categories
    .map((category) => ({
      id: categoryId(category),
      name: category.displayName || category.name,
      displayOrder: category.index ?? Number.MAX_SAFE_INTEGER,
      products: [],
      featuredProducts: [],
      metafields: category.metafields,
      privateMetafields: category.privateMetafields,
    }))
    .sort(sortByDisplayOrder);
}

/**
 * Hidden deals stay in `products` and are only passed over for the featured ones: if the first of
 * four deals is hidden, the second and third are featured. The caller puts this category first; it
 * isn't sorted with the others.
 */
export function dealsCategory(products: DealProduct[]): MenuCategory {
  return {
    id: Categories.DEALS,
    name: 'Deals',
    displayOrder: 0,
    products,
    featuredProducts: products.filter(({ hidden }) => !hidden).slice(0, 2),
    metafields: [],
    privateMetafields: [],
  };
}

/**
 * A code without an entry in the map is its own id. Several codes can share an id: 'Individual
 * Eats' and 'Party of One' both become 'partyofone'.
 */
const categoryId = ({ categoryCode }: KorvuCategory): string => CategoryMap[categoryCode] ?? categoryCode;

function dealsOfMenu(
  menu: KorvuMenu,
  occasion: string,
  promotionDefinition: PromotionDefinitionFilter | undefined,
): DealProduct[] {
  // Taken once, so that all bundles are judged at the same moment.
  const now = new Date();
  return bundlesInOrder(menu)
    .filter(
      (bundle) =>
        (!promotionDefinition ||
          includeBundleForPromotionDefinition(bundle.bundleCode, promotionDefinition)) &&
        isBundleAvailableForTimeAndOccasion(bundle, now, occasion),
    )
    .map((bundle) => transformKorvuBundleToDealProduct(bundle, menu.bundleChoices, menu));
}

type FillOptions = {
  removeBundleVariants: boolean;
  isPreviewMode: boolean;
  promotionDefinition?: PromotionDefinitionFilter;
};

/**
 * Builds the lookups once and returns a function that fills one category at a time with them.
 */
function categoryFiller(
  menu: KorvuMenu,
  deals: DealProduct[],
  { removeBundleVariants, isPreviewMode, promotionDefinition }: FillOptions,
): (category: MenuCategory, items: KorvuCategory['items']) => void {
  const { products, modifiers, optionGroups, slotGroups } = menuOffer(menu, isPreviewMode);
  // Only sorts out whole products. Which of their variants the promotion covers is checked in
  // `transform`.
  const offered = promotionDefinition
    ? products.filter(({ productCode }) =>
        includeProductForPromotionDefinition(productCode, promotionDefinition),
      )
    : products;
  const productsByCode = byCode(offered, ({ productCode }) => productCode);
  // Holds only deals that passed the filters, so an item naming any other bundle finds nothing and
  // is skipped.
  const dealsByCode = byCode(deals, ({ id }) => id);

  // The result depends on the category, so the same product can have different variants in the
  // lineup and elsewhere.
  const variantsFor = (product: KorvuProduct, categoryId: string): KorvuVariant[] =>
    filterDealZestorsVariants(
      removeBundleVariants ? removeBundleOnlyVariants(product.variants) : product.variants,
      categoryId === Categories.LINEUP,
    );

  // Returns a list of one product, or an empty one if no variant is left to offer, so that callers
  // can spread it without a check.
  const transform = (product: KorvuProduct, variants: KorvuVariant[]): MenuProduct[] => {
    const narrowed = { ...product, variants };
    if (offeredVariants(narrowed, removeBundleVariants, promotionDefinition).length === 0) return [];
    const made = transformByType(
      narrowed,
      optionGroups,
      slotGroups,
      removeBundleVariants,
      undefined,
      promotionDefinition,
    );
    // The freeze is shallow: fields of the product can't be reassigned, but the objects inside it
    // can still change.
    return [Object.freeze(made)];
  };

  return (category, items) => {
    const listedVariants = new Set<string>();
    // Needs its own pass before the main loop. The copy made for the first named variant must
    // already include those named later in the category.
    for (const { bundleCode, productCode, variantCode } of items) {
      if (!bundleCode && !productCode && variantCode) listedVariants.add(variantCode);
    }
    for (const { bundleCode, productCode, variantCode } of items) {
      // An item counts by the first code it has: bundle, then product, then variant. The pass
      // above uses the same precedence.
      if (bundleCode) {
        const deal = dealsByCode.get(bundleCode);
        if (deal) category.products.push(deal);
      } else if (productCode) {
        const product = productsByCode.get(productCode);
        if (!product) continue;
        // A dip is split before its variants are chosen, since each flavor is a product with
        // variants of its own.
        const parts = isDip(productCode) ? transformDipToMultipleProducts(product, modifiers) : [product];
        for (const part of parts) category.products.push(...transform(part, variantsFor(part, category.id)));
      } else if (variantCode) {
        // If several products hold the variant, the first one is used.
        const product = variantHolders(offered).get(variantCode)?.[0].product;
        if (!product) continue;
        const variants = variantsFor(product, category.id).filter((variant) =>
          listedVariants.has(variant.variantCode),
        );
        category.products.push(...transform(product, variants));
      }
    }
  };
}
