/*
 * Converts deals, discounts and homepage upsells into deal products. All of them pass through
 * `transformGqlDealItem`, which marks them as bundles without steps and sorts them by display
 * order.
 */
import type { DealsData, GqlItem, GqlReply, UpsellData } from './schema';
import type { DealProduct } from '../../model/deal';
import { Categories } from '../../model/domainEnums';
import type { MenuCategory } from '../../model/menu';
import { sortByDisplayOrder, sortByOutOfStock } from '../menuSorts';
import { transformGqlItem } from './transformProducts';

/** Builds the deals category from master discounts and discounts. */
export function transformMenuDeals({ store }: DealsData): MenuCategory {
  const deals = transformGqlDealItem(store.menu.deals ?? []);
  const discounts = transformGqlDealItem(store.menu.discounts ?? []);
  // The joined list needs a sort of its own, since each half was sorted separately. Stock is
  // sorted last so that it outweighs display order.
  return {
    displayOrder: 0,
    featuredProducts: [],
    id: Categories.DEALS,
    name: 'Deals',
    products: sortByOutOfStock([...deals, ...discounts].sort(sortByDisplayOrder)),
  };
}

/**
 * The empty `internalName` stands before the spread and gives way to the item's own, while the
 * fields after the spread override it.
 */
export function transformGqlDealItem(items: GqlItem[]): DealProduct[] {
  return items
    .map((item) => ({
      internalName: '',
      ...transformGqlItem(item),
      isBundle: true,
      isPromotion: false,
      steps: [],
    }))
    .sort(sortByDisplayOrder);
}

export function transformUpsell({ data }: GqlReply<UpsellData>): DealProduct[] {
  return transformGqlDealItem(data.Homepage.upsells.page.map(({ item }) => item));
}
