import {
  computeProductPrice,
  type DealProduct,
  isDip,
  ItemTypes,
  type MenuModifier,
  type MenuProduct,
  SizeKeys,
} from 'client-core';
import { PizzaRecipe } from './pizzaRecipe';

/** The price to show for a product with its chosen options, in cents. */
export function formatPriceForProduct(
  product: MenuProduct | DealProduct,
  selectedOptions: readonly MenuModifier[],
): number {
  if (isTavernDeal(product)) return (product.price ?? 0) + largeUpcharge(product);
  return priceOfOptions(product, selectedOptions) || product.price || 0;
}

/**
 * The total price of the chosen options, in cents. The size sets the prices of the other choices, except for dips, where
 * it includes them.
 */
export function priceOfOptions({ id }: Pick<MenuProduct, 'id'>, options: readonly MenuModifier[]): number {
  const hasSize = options.some(({ optionTypeCode = '' }) => SizeKeys.has(optionTypeCode));
  if (hasSize && !isDip(id)) return computeProductPrice(options);
  return options.reduce((sum, { price = 0 }) => sum + price, 0);
}

function isTavernDeal({ type, name }: MenuProduct) {
  return type === ItemTypes.DISCOUNT && name.toLowerCase().includes(PizzaRecipe.Tavern.toLowerCase());
}

/** What the deal charges extra for a large pizza that the customer puts together. */
function largeUpcharge({ upcharges }: MenuProduct) {
  return upcharges?.find(({ variantCode }) => /CYO.*SIZE060L/.test(variantCode))?.upcharge?.amount ?? 0;
}
