import { ItemTypes, type MenuModifier } from 'client-core';
import { useState } from 'react';
import { InterstitialWithOptions } from '#/features/product-options/InterstitialWithOptions';
import { pastaUpgrade } from '#/features/product-options/optionChoices';
import { PastaInterstitial } from '#/features/product-options/PastaInterstitial';
import { formatPriceForProduct } from '#/foundation/products/productPrice';
import { getSelectedOptionForCartItem } from './cartItemChoices';
import { defaultEditItem, useCartScreenController } from '../CartScreenProvider';

type Edition = typeof defaultEditItem & { selected: MenuModifier[]; quantity: number };

/** The popup for changing a line that has no builder. It starts with the line's current options. */
export function CartItemInterstitial() {
  const { editingCartItem, editingCartProduct, setEditCartItem, yourOrderActions } =
    useCartScreenController();
  const [edition, setEdition] = useState<Edition>({ ...defaultEditItem, selected: [], quantity: 1 });
  const line = editingCartProduct && editingCartItem;
  if (line !== edition.cartItem) {
    setEdition(
      line
        ? {
            cartItem: line,
            product: editingCartProduct,
            selected: getSelectedOptionForCartItem(line, editingCartProduct),
            quantity: line.quantity || 1,
          }
        : // The product stays in the popup while that slides away.
          { ...edition, cartItem: null },
    );
  }
  const change = (choice: Partial<Edition>) => setEdition((current) => ({ ...current, ...choice }));

  const { cartItem, product, selected, quantity } = edition;
  const { cartItemId = '', specialInstructions } = cartItem ?? {};
  const Popup = pastaUpgrade(product?.options ?? []) ? PastaInterstitial : InterstitialWithOptions;
  return (
    <Popup
      updateMode
      visible={line !== null && product?.type !== ItemTypes.DISCOUNT}
      close={() => setEditCartItem(defaultEditItem)}
      item={product ?? undefined}
      selected={selected}
      setSelected={(choices) => change({ selected: choices })}
      modifiers={product?.options ?? []}
      price={product ? formatPriceForProduct(product, selected) : 0}
      quantity={quantity}
      setQuantity={(count) => change({ quantity: count })}
      handleUpdateCart={({ item, ...chosen }) =>
        yourOrderActions.handleUpdateCart({ ...chosen, item: { ...item, specialInstructions }, cartItemId })
      }
      isLoading={yourOrderActions.isCartUpdateCallLoading}
    />
  );
}

export default CartItemInterstitial;
