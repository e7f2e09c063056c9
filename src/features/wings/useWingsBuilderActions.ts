/*
 * Turns what the customer does in the wings builder into store actions and cart requests. Choices
 * go through `choose`, which changes the builder and then asks for a new price. Adding and
 * updating read the builder's state from the store, show a toast on failure and resolve to whether
 * the cart took the wings. The helpers at the end work out which further changes a new size or
 * style brings with it.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import {
  addWingsToCart,
  type CartItem,
  editWings,
  type MenuModifier,
  type MenuProduct,
  priceWings,
  type SelectedDip,
  type WingBuilder,
  WingBuilderActions,
  type WingBuilderState,
} from 'client-core';
import { useAnalytics } from '#/analytics/useAnalytics';
import { shownWithPrice } from '#/features/builder-parts/shownWithPrice';
import { tellOfWrite, type WriteCallbacks } from '#/features/builder-parts/tellOfWrite';
import { updateLine } from '#/features/builder-parts/updateLine';
import { toastToCustomer } from '#/foundation/toastToCustomer';
import { useAppStore } from '#/state/storeHooks';
import { isInStock } from './wingSizes';

type Dip = MenuProduct | MenuModifier;
type Callbacks = WriteCallbacks<unknown>;

const { addDip, removeDip, incrementDipQuantity, decrementDipQuantity } = WingBuilderActions;

/**
 * The actions of the wings builder. Each choice updates the price. Those that change the cart return whether it worked.
 */
export function useWingsBuilderActions() {
  const { dispatch, getState } = useAppStore();
  const { logAddWingsToCart } = useAnalytics();

  // Dispatches the changes in order and asks for a price once, after the last one, so that the
  // price is for the finished combination and not for a step on the way.
  const choose = (...actions: UnknownAction[]) => {
    for (const action of actions) dispatch(shownWithPrice(action));
    void dispatch(priceWings());
  };

  return {
    // The arguments are evaluated before anything is dispatched, so the leftover dips are worked
    // out from the state before the style changes.
    handleSetWings: (wings: MenuProduct) =>
      choose(WingBuilderActions.setWings(wings), ...dipsLeftBehind(wings, getState().wingBuilder)),
    handleSetSize: (size: MenuModifier) => choose(...sizeWithSauce(size, getState().wingBuilder)),
    handleSetSauce: (sauce: MenuModifier) => choose(WingBuilderActions.setSauce(sauce)),
    handleAddDip: (dip: Dip) => choose(addDip(dip)),
    handleRemoveDip: (dip: Dip) => choose(removeDip(dip)),
    handleIncrementDipQuantity: (dip: SelectedDip) => choose(incrementDipQuantity(dip)),
    handleDecrementDipQuantity: (dip: SelectedDip) => choose(decrementDipQuantity(dip)),

    /** Starts with the first wings in stock. */
    handleSetWingBuilder: (wingBuilder: WingBuilder) =>
      choose(
        WingBuilderActions.setWingBuilder({ wingBuilder, itemId: wingBuilder.wings.find(isInStock)?.id }),
      ),
    handleEditWings: async (line: CartItem) => {
      // Awaited, so that the price is requested for the edited line and not for what the builder
      // held before.
      const edited = await dispatch(editWings(line));
      // A line's price includes its dips, which the builder adds separately.
      void dispatch(priceWings());
      return edited;
    },
    handleEditDealWingsBuilder: (edit: { cartItemId?: string; state: WingBuilderState }) =>
      dispatch(WingBuilderActions.editDealWings(edit)),
    handleClearWingsBuilder: () => dispatch(WingBuilderActions.clearBuilder()),
    // The quantity actions bypass `choose`, so they don't request a price.
    handleIncrementQuantity: () => dispatch(WingBuilderActions.incrementQuantity()),
    handleDecrementQuantity: () => dispatch(WingBuilderActions.decrementQuantity()),

    handleAddWingsToCart: async (callbacks: Callbacks = {}): Promise<boolean> => {
      // Read first, because adding the wings clears the builder.
      const wings = getState().wingBuilder;
      const tell = toastToCustomer();
      const action = await dispatch(addWingsToCart());
      const isDone = addWingsToCart.fulfilled.match(action);
      if (isDone) void logAddWingsToCart(undefined, undefined, wings);
      else tell({ type: 'errorToast', text1: 'Wings not added to cart' });
      return tellOfWrite(callbacks, isDone ? action : undefined);
    },

    handleUpdateWingsInCart: async (cartItemId: string, callbacks: Callbacks = {}): Promise<boolean> => {
      const tell = toastToCustomer();
      const { action, isDone } = await dispatch(updateLine('wings', cartItemId));
      if (!isDone) tell({ type: 'errorToast', text1: 'Wings not updated' });
      return tellOfWrite(callbacks, isDone ? action : undefined);
    },
  };
}

/** Keeps the sauce if the new size has it in stock. */
function sizeWithSauce(size: MenuModifier, { selectedSauce }: WingBuilderState): UnknownAction[] {
  // Suppose a size has sauces A, B and C, with A out of stock. If C is selected, only the size is
  // set; if A is selected, B is set as well, being the first in stock. A size with no sauce in
  // stock leaves the selection alone.
  const inStock = size.modifiers?.filter(isInStock) ?? [];
  const [first] = inStock;
  const isKept = !first || inStock.some(({ id }) => id === selectedSauce?.id);
  const { setSize, setSauce } = WingBuilderActions;
  return isKept ? [setSize(size)] : [setSize(size), setSauce(first)];
}

/** Removes dips that came with the previous wings but not with the new ones. */
function dipsLeftBehind(wings: MenuProduct, { selectedDips }: WingBuilderState): UnknownAction[] {
  // Dips with `options` are products of their own and stay with any style. The others stay only if
  // an option of the new wings lists their id: with ranch and honey selected and only honey
  // offered, the result is one action that removes ranch.
  const offered = new Set(wings.options.flatMap(({ modifiers }) => modifiers.map(({ id }) => id)));
  return selectedDips
    .filter((dip) => !('options' in dip) && !offered.has(dip.id))
    .map((dip) => removeDip(dip));
}
