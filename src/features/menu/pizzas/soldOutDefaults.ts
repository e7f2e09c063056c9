import type { MenuProduct } from 'client-core';
import type { OutOfStockDefaults } from '#/features/product-cards/menuHubRecords';

/** The sold-out defaults of a recipe, among those that every pizza must have. */
export function soldOutDefaults({
  selectedOptions,
}: Pick<MenuProduct, 'selectedOptions'>): OutOfStockDefaults {
  const isSoldOut = (kind: string) =>
    selectedOptions.some(({ subtype, outOfStock }) => subtype === kind && outOfStock);
  return {
    ...(isSoldOut('crusts') && { crusts: true }),
    ...(isSoldOut('sizes') && { sizes: true }),
    ...(isSoldOut('sauces') && { sauces: true }),
  };
}
