import type { CartItem, MenuModifier, MenuProduct, PizzaBuilderState, Store } from 'client-core';
import { stringUtils } from '../texts/stringUtils';

/** How analytics events describe a product, an option, a cart line or a pizza being built. */
export type AnalyticsItem = {
  item_id: string;
  item_name: string;
  item_category: string;
  /** Dollars. */
  price: number;
  quantity: number;
};

/** An item with its place in a list. */
export type AnalyticsListItem = {
  item_id: string;
  item_name: string;
  currency: 'USD';
  index: string;
  item_category: string;
  item_list_id: string;
  item_list_name: string;
  /** Cents. */
  price: number;
  quantity: number;
};

type Item = { id: string; name?: string; type?: string; price?: number; quantity?: number };

/** Makes the records that analytics events carry. */
export const analyticsUtils = {
  transformProductToFirebaseAnalyticsItem: (product: MenuProduct) => analyticsItem(product),
  transformModifierToFirebaseAnalyticsItem: (modifier: MenuModifier) => analyticsItem(modifier),
  transformCartItemToFirebaseAnalyticsItem: (cartItem: CartItem) => analyticsItem(cartItem),
  transformPartialProductToFirebaseAnalyticsItem: (product: Item) => analyticsItem(product),
  transformProductsToFirebaseAnalyticsItem: (products: MenuProduct[]) => products.map(analyticsItem),
  transformModifiersToFirebaseAnalyticsItem: (modifiers: MenuModifier[]) => modifiers.map(analyticsItem),
  transformPizzaBuilderToFirebaseAnalyticsItem,
  transformCartItemToAnalyticsItem,
  transformProductToAnalyticsItem,
  getDealDescription,
  transformSelectStoreParams,
};

function analyticsItem({
  id,
  name = 'unknown',
  type = 'unknown',
  price = 0,
  quantity = 1,
}: Item): AnalyticsItem {
  return {
    item_id: id,
    item_name: name,
    item_category: type,
    price: stringUtils.divideBy100(price),
    quantity,
  };
}

function transformPizzaBuilderToFirebaseAnalyticsItem({
  builder,
  price,
  quantity,
}: Pick<PizzaBuilderState, 'builder' | 'price' | 'quantity'>): AnalyticsItem {
  return analyticsItem({ id: builder.id, name: builder.name, type: 'Pizza', price, quantity });
}

function transformCartItemToAnalyticsItem(
  cartItem: CartItem,
  index?: number,
  category: string = cartItem.type,
): AnalyticsListItem {
  return listItem(cartItem, 'cart', category, index, cartItem.quantity);
}

function transformProductToAnalyticsItem(
  product: MenuProduct,
  index?: number,
  category: string = product.type ?? 'unknown',
  listId = 'menu',
): AnalyticsListItem {
  return listItem(product, listId, category, index);
}

function listItem(
  { id, name, price = 0 }: CartItem | MenuProduct,
  listId: string,
  category: string,
  index = 0,
  quantity = 1,
): AnalyticsListItem {
  return {
    item_id: id,
    item_name: name,
    currency: 'USD',
    index: String(index),
    item_category: category,
    item_list_id: listId,
    item_list_name: `${listId} > ${category}`,
    price,
    quantity,
  };
}

function getDealDescription(dealName?: string, dealId?: string): string | undefined {
  return dealName && dealId ? `${dealName} (${dealId})` : undefined;
}

function transformSelectStoreParams({ storeId, city, state, metadata }: Store) {
  return {
    location_id: storeId,
    store_city: city,
    store_pos_type: metadata?.posType,
    store_state: state,
  };
}
