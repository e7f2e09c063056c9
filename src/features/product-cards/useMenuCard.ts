import type { MenuProduct } from 'client-core';
import { useHandleProduct } from '#/features/product-options/useHandleProduct';
import { convertNutritionToString, flattenNutrition } from '#/foundation/products/nutritionText';
import { isPickerVariant } from './chooseCardVariant';
import type { MenuCardProps } from './MenuCard';
import type { CardProduct } from './menuCardRecords';
import { useCardPictures } from './useCardPictures';
import { useGetNewProduct } from './useGetNewProduct';

type CardInputs = Pick<MenuCardProps, 'product' | 'variant' | 'onPress' | 'override'>;

/** What a card shows of a product, and what a press on it does. */
export function useMenuCard({ product, variant, onPress, override }: CardInputs) {
  const { price, selected, quantity, setQuantity, handleAddItemToCart, isAddToCartLoading } =
    useHandleProduct(product);
  const isNew = useGetNewProduct(idsOf(product));

  const shown: CardProduct = {
    id: product.id,
    name: product.name,
    description: product.description,
    outOfStock: product.outOfStock,
    price,
    nutritionCopy: nutritionLines(product),
    shouldShowNewBadge: isNew,
  };

  return {
    ...useCardPictures(product, variant, override?.imageURL),
    product: shown,
    quantity,
    handleIncrement: () => setQuantity(Math.min(quantity + 1, 25)),
    handleDecrement: () => setQuantity(Math.max(quantity - 1, 1)),
    handlePress: () => {
      if (product.outOfStock) return;
      if (isPickerVariant(variant)) void handleAddItemToCart({ item: product, quantity });
      else onPress?.(product, quantity, selected);
    },
    isAddToCartLoading,
  };
}

const idsOf = ({ id, options }: MenuProduct) => [
  id,
  ...options.flatMap(({ modifiers }) => modifiers.map((modifier) => modifier.id)),
];

/** One empty line where nothing is known, which keeps the cards of a list alike. */
function nutritionLines({ selectedOptions }: MenuProduct): string[] {
  const nutrition = selectedOptions?.[0]?.nutrition;
  return nutrition ? flattenNutrition(nutrition).map(convertNutritionToString) : [''];
}
