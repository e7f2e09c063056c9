import { useHandleProduct } from '#/features/product-options/useHandleProduct';
import { createNutritionCopyForProduct } from '#/foundation/products/nutritionText';
import { useOneAtATime } from '#/state/useOneAtATime';
import { isPickerVariant } from './chooseCardVariant';
import type { MenuCardProps } from './MenuCard';
import type { CardProduct } from './menuCardRecords';
import { idsInProduct } from './newProductsAPI';
import { useCardPictures } from './useCardPictures';
import { useGetNewProduct } from './useGetNewProduct';

type CardInputs = Pick<MenuCardProps, 'product' | 'variant' | 'onPress' | 'override'>;

/** The content and actions of a product card. */
export function useMenuCard({ product, variant, onPress, override }: CardInputs) {
  const { price, selected, quantity, setQuantity, handleAddItemToCart } = useHandleProduct(product);
  const { isRunning: isAdding, run } = useOneAtATime();
  const isNew = useGetNewProduct(idsInProduct(product));

  const shown: CardProduct = {
    id: product.id,
    name: product.name,
    description: product.description,
    outOfStock: product.outOfStock,
    price,
    nutritionCopy: createNutritionCopyForProduct(product),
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
      if (isPickerVariant(variant)) void run(() => handleAddItemToCart({ item: product, quantity }));
      else onPress?.(product, quantity, selected);
    },
    isAdding,
  };
}
