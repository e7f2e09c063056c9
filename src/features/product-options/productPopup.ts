import type { MenuModifier, MenuProduct } from 'client-core';
import { useEffect, useRef } from 'react';
import { useOneAtATime } from '#/state/useOneAtATime';
import type { OptionGroup } from './optionChoices';

type ChosenProduct = {
  /** Its `selectedOptions` are what the customer chose. */
  item: MenuProduct;
  quantity: number;
  onSuccess: () => void;
  onError: () => void;
};

/** Of the popups that a screen shows over itself. The screen holds what is chosen. */
export type ProductPopupProps = {
  visible: boolean;
  close: () => void;
  /** Absent while it loads. */
  item?: MenuProduct;
  selected: MenuModifier[];
  setSelected: (selected: MenuModifier[]) => void;
  modifiers: OptionGroup[];
  /** Of one, in cents. */
  price: number;
  quantity: number;
  setQuantity: (quantity: number) => void;
  /** Adds the product to the cart, or puts it in the place of a line. */
  handleUpdateCart: (chosen: ChosenProduct) => Promise<unknown>;
  isLoading: boolean;
  /** A line of the cart is being changed. */
  updateMode?: boolean;
};

export type Submission = Pick<
  ProductPopupProps,
  'visible' | 'close' | 'item' | 'selected' | 'quantity' | 'setQuantity' | 'handleUpdateCart'
>;

/** Sends what was chosen, once. An answer that comes after the customer has left the popup leaves the next one open. */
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
