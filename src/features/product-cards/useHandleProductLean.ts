import { useState } from 'react';
import { useAddItemToCart } from '#/features/builder-parts/useAddItemToCart';

/** How many of a product go into the cart, and the way there. */
export function useHandleProductLean() {
  const [quantity, setQuantity] = useState(1);
  const { handleAddItemToCart, cartLoading } = useAddItemToCart();
  return {
    quantity,
    setQuantity,
    handleIncrement: () => setQuantity((current) => Math.min(current + 1, 25)),
    handleDecrement: () => setQuantity((current) => Math.max(current - 1, 1)),
    handleAddItemToCart,
    isAddToCartLoading: cartLoading,
  };
}
