import type { MenuModifier, MenuProduct } from 'client-core';
import { useEffect, useRef } from 'react';
import { useOneAtATime } from '#/state/useOneAtATime';
import type { OptionGroup } from './optionChoices';

type ChosenProduct = {
  /** The product, with the customer's choices as its `selectedOptions`. */
  item: MenuProduct;
  quantity: number;
  onSuccess: () => void;
  onError: () => void;
};

/** The props of popups whose choices are kept by the screen below. */
export type ProductPopupProps = {
  visible: boolean;
  close: () => void;
  /** Absent while it loads. */
  item?: MenuProduct;
  selected: MenuModifier[];
  setSelected: (selected: MenuModifier[]) => void;
  modifiers: OptionGroup[];
  /** The price of one, in cents. */
  price: number;
  quantity: number;
  setQuantity: (quantity: number) => void;
  /** Adds the product to the cart, or replaces a line with it. */
  handleUpdateCart: (chosen: ChosenProduct) => Promise<unknown>;
  isLoading: boolean;
  /** The popup changes a line of the cart. */
  updateMode?: boolean;
};

export type Submission = Pick<
  ProductPopupProps,
  'visible' | 'close' | 'item' | 'selected' | 'quantity' | 'setQuantity' | 'handleUpdateCart'
>;

/** Submits the choices once. An answer that arrives after the popup was closed doesn't close the next one. */
export function useSubmitProduct(popup: Submission): () => Promise<void> {
  const { visible, close, item, selected, quantity, setQuantity, handleUpdateCart } = popup;
  const visit = useRef(0);
  const { run } = useOneAtATime();
  useEffect(
    () => () => {
      visit.current += 1;
    },
    [visible],
  );

  const submit = async () => {
    if (!item) return;
    const sentIn = visit.current;
    const leave = () => {
      if (visit.current === sentIn) close();
    };
    await handleUpdateCart({
      item: { ...item, selectedOptions: selected },
      quantity,
      onSuccess: () => {
        leave();
        setQuantity(1);
      },
      onError: leave,
    });
  };

  return () => run(submit);
}
