/*
 * Wraps the store's pizza actions in functions that screens can call. Choices are dispatched and
 * then followed by a request for the price, while toppings are first checked against two limits.
 * Cart writes are awaited and turned into a boolean, with toasts for the customer along the way.
 * Setting, clearing and loading a pizza are passed straight to the store, so whoever calls those
 * has to ask for a price if one is needed.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import {
  addPizzaToCart,
  type CartItem,
  editPizza,
  type MenuModifier,
  type MenuRule,
  mostToppings,
  type PizzaBuilder,
  PizzaBuilderActions,
  type PizzaBuilderState,
  pricePizza,
} from 'client-core';
import { shownWithPrice } from '#/features/builder-parts/shownWithPrice';
import { tellOfWrite, type WriteCallbacks } from '#/features/builder-parts/tellOfWrite';
import { type LineUpdate, updateLine } from '#/features/builder-parts/updateLine';
import { updateDealInCart } from '#/features/deals/updateDealInCart';
import { tactile } from '#/foundation/tactile';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { toastToCustomer } from '#/foundation/toastToCustomer';
import { showToast } from '#/platform/toast';
import type { AppDispatch, RootState } from '#/state/rootState';
import { useAppStore } from '#/state/storeHooks';
import { findCrustForNewSize } from './rules/pizzaCrusts';
import { getRealNumberOfToppings } from './rules/toppingLimit';
import { showGlutenFreeWarningAlert } from './showGlutenFreeWarningAlert';

type Choice = MenuModifier | null;

type AddAction = ReturnType<typeof addPizzaToCart.fulfilled>;
type PizzaUpdate = WriteCallbacks<LineUpdate['action']> & { cartItemId?: string };
type DealUpdate = { cartItemId?: string; onSettled?: () => void };

/**
 * The actions of the pizza builder. Each choice updates the price. Those that change the cart return whether it worked.
 */
export function usePizzaBuilderActions() {
  // The store itself is used instead of a selector, so a component with these actions doesn't
  // render again when the state changes.
  const { dispatch, getState } = useAppStore();
  return actionsOn(dispatch, getState);
}

/** Reads the state when an action is called, so that changes elsewhere don't cause renders. */
function actionsOn(dispatch: AppDispatch, getState: () => RootState) {
  // The choice has to reach the store before pricePizza is dispatched. The price isn't awaited, so
  // callers continue at once.
  const choose = (action: UnknownAction) => {
    dispatch(shownWithPrice(action));
    void dispatch(pricePizza());
  };

  const setCrust = (crust: Choice) => {
    const kind = stringUtils.formatToOnlyLowerCaseAlphabeticChars(crust?.name ?? '');
    // The warning doesn't hold the choice back: the crust is set right away, and confirming does
    // nothing more. The kind also decides which page the alert links to.
    if (kind === 'glutenfree' || kind === 'caulicrust') showGlutenFreeWarningAlert(() => {}, kind);
    choose(PizzaBuilderActions.setCrust(crust));
  };
  const removeTopping = (topping: MenuModifier) => choose(PizzaBuilderActions.removeTopping(topping));

  return {
    setPizza: (pizza: { pizzaBuilder: PizzaBuilder; includeRules?: MenuRule[] }) =>
      void dispatch(PizzaBuilderActions.setPizza(pizza)),

    /** Keeps the crust if the new size has it. */
    setSize: (size: MenuModifier) => {
      // These are read before the new size is dispatched, so the search for a matching crust
      // starts from the old selection.
      const { selectedCrust, sizesAndCrusts } = getState().pizzaBuilder;
      // Without a crust, only the size is set and no price is requested.
      if (!selectedCrust) return void dispatch(PizzaBuilderActions.setSize(size));
      // No price is requested for the size alone. setCrust does that once both are set, and it
      // also repeats the gluten warning if it applies to the crust found.
      dispatch(shownWithPrice(PizzaBuilderActions.setSize(size)));
      setCrust(findCrustForNewSize(size, selectedCrust, sizesAndCrusts));
    },
    setCrust,
    setCheese: (cheese: Choice) => choose(PizzaBuilderActions.setCheese(cheese)),
    setSauce: (sauce: Choice) => choose(PizzaBuilderActions.setSauce(sauce)),
    addTopping: (topping: MenuModifier) => {
      const { pizzaBuilder } = getState();
      const limit = passedLimit(pizzaBuilder, topping);
      // A refused topping dispatches nothing, so the selection and the price stay as they are.
      if (limit) refuseTopping(pizzaBuilder, limit);
      else choose(PizzaBuilderActions.addTopping(topping));
    },
    removeTopping,
    // Each topping is removed and priced on its own, so three toppings request three prices.
    removeOOSToppings: (toppings: MenuModifier[]) => toppings.forEach(removeTopping),
    increment: () => choose(PizzaBuilderActions.incrementQuantity()),
    decrement: () => choose(PizzaBuilderActions.decrementQuantity()),

    clearPizzaBuilder: () => void dispatch(PizzaBuilderActions.clearBuilder()),
    editPizzaBuilder: (line: CartItem) => dispatch(editPizza(line)),
    editDealPizzaBuilder: (pizza: { cartItemId?: string; state: PizzaBuilderState }) =>
      void dispatch(PizzaBuilderActions.editDealPizza(pizza)),

    addPizzaToCartFunction: async (callbacks: WriteCallbacks<AddAction> = {}): Promise<boolean> => {
      // Created before the wait, so that it belongs to the moment the write starts and not to the
      // moment the answer arrives. The same goes for updatePizza.
      const tell = toastToCustomer();
      const action = await dispatch(addPizzaToCart());
      const isDone = addPizzaToCart.fulfilled.match(action);
      // Only a failure is reported here. A caller that wants to announce success does so through
      // its callbacks.
      if (!isDone) tell({ type: 'errorToast', text1: 'Pizza not added to cart' });
      return tellOfWrite(callbacks, isDone ? action : undefined);
    },

    updatePizza: async ({ cartItemId = '', ...callbacks }: PizzaUpdate = {}): Promise<boolean> => {
      const tell = toastToCustomer();
      const { action, isDone } = await dispatch(updateLine('pizza', cartItemId));
      tell(
        isDone
          ? { type: 'successToast', text1: 'Pizza Successfully Updated' }
          : { type: 'errorToast', text1: 'Pizza not updated' },
      );
      return tellOfWrite(callbacks, isDone ? action : undefined);
    },

    /** `onSettled` is only called on success. */
    updateDeal: async ({ cartItemId, onSettled }: DealUpdate): Promise<boolean> => {
      // Without an id nothing is sent, and the result is false as for a failed update.
      if (!cartItemId || !(await dispatch(updateDealInCart(cartItemId, 'Deal not updated')))) return false;
      onSettled?.();
      return true;
    },
  };
}

/** The limit that another topping would exceed, if any. */
function passedLimit(
  { maxToppingsAllowed, selectedToppings }: PizzaBuilderState,
  topping: MenuModifier,
): number | undefined {
  // With a limit of 5 and four toppings, one of them extra, the count is already 4 + 1 = 5. A new
  // topping makes it 6, so 5 is returned. Making a regular topping extra also adds one. A limit of
  // 0 or none skips this check.
  if (maxToppingsAllowed && getRealNumberOfToppings(selectedToppings, topping) > maxToppingsAllowed) {
    return maxToppingsAllowed;
  }
  const isChange = selectedToppings.some(({ id }) => id === topping.id);
  // This limit counts entries, so an extra topping counts once here. Changing a topping that is
  // already selected adds no entry and is let through.
  return !isChange && selectedToppings.length >= mostToppings ? mostToppings : undefined;
}

/**
 * The limit in the text is the one that was passed, which is either the builder's own or
 * `mostToppings`.
 */
function refuseTopping({ selectedSize }: PizzaBuilderState, limit: number) {
  tactile.impact.light();
  showToast({
    type: 'infoTriangleToast',
    text1: 'Topping Overload!',
    text2: selectedSize?.name.includes('Personal')
      ? `A Tablora pizza bakes best with at most ${limit} ingredients`
      : `For an evenly cooked pizza, our chef allows up to ${limit} ingredients`,
  });
}
