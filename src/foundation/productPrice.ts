import { type DealProduct, ItemTypes, type MenuModifier, type MenuProduct } from 'client-core';
import { PizzaRecipe } from './pizzaRecipe';

/** The price to show for a product with its chosen options, in cents. */
export function formatPriceForProduct(
  product: MenuProduct | DealProduct,
  selectedOptions: readonly MenuModifier[],
): number {
  if (isTavernDeal(product)) return (product.price ?? 0) + largeUpcharge(product);
  const optionsPrice = selectedOptions.reduce((sum, { price }) => sum + (price ?? 0), 0);
  return optionsPrice || product.price || 0;
}

function isTavernDeal({ type, name }: MenuProduct) {
  return type === ItemTypes.DISCOUNT && name.toLowerCase().includes(PizzaRecipe.Tavern.toLowerCase());
}

/** What the deal adds for a large pizza of the customer's own making. */
function largeUpcharge({ upcharges }: MenuProduct) {
  return upcharges?.find(({ variantCode }) => /CYO.*SIZE060L/.test(variantCode))?.upcharge?.amount ?? 0;
}
