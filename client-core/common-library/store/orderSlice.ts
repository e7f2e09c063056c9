import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { DealBuilderState, PizzaBuilderState, WingBuilderState } from '../model/builderState';
import type { Cart } from '../model/cart';
import type { PromotionDefinition } from '../model/promotion';
import type { Store } from '../model/store';

export type OrderState = {
  /** The restaurant that the customer orders from. */
  store?: Store;
  cart?: Cart;
  cartId?: string;
  /** The last order placed. */
  orderId?: string;
  /** Definitions of the promotions that the cart's warnings name. */
  promotionDefinitions?: PromotionDefinition[];
  /** The builder states from which cart lines were made, by `cartItemId`, so that a line can be edited. */
  pizzaHistory: Record<string, PizzaBuilderState>;
  wingHistory: Record<string, WingBuilderState>;
  dealHistory: Record<string, DealBuilderState>;
};

type HistoryEntry<State> = { cartItemId: string; state: State };

const noHistory = { pizzaHistory: {}, wingHistory: {}, dealHistory: {} };
const initialState: OrderState = noHistory;

/* Records are always replaced as a whole. Menus and builder states are large, and drafts of them would be slow. */
export const orderSlice = createSlice({
  name: 'order',
  initialState,
  reducers: {
    setStore: (state, { payload }: PayloadAction<Store>) => ({ ...state, store: payload }),
    setCart: (state, { payload }: PayloadAction<Cart>) => ({
      ...state,
      // Builder states contain the menu and prices of the store where they were made.
      ...(state.cart && state.cart.storeNumber !== payload.storeNumber && noHistory),
      cart: payload,
    }),
    setCartId: (state, { payload }: PayloadAction<string>) => ({ ...state, cartId: payload }),
    clearCart: ({ cart: _cart, cartId: _cartId, ...rest }) => rest,
    setOrderId: (state, { payload }: PayloadAction<string>) => ({ ...state, orderId: payload }),
    setPromotions: (state, { payload }: PayloadAction<PromotionDefinition[]>) => ({
      ...state,
      promotionDefinitions: payload,
    }),
    setPizzaHistory: (state, { payload }: PayloadAction<HistoryEntry<PizzaBuilderState>>) => ({
      ...state,
      pizzaHistory: { ...state.pizzaHistory, [payload.cartItemId]: payload.state },
    }),
    setWingHistory: (state, { payload }: PayloadAction<HistoryEntry<WingBuilderState>>) => ({
      ...state,
      wingHistory: { ...state.wingHistory, [payload.cartItemId]: payload.state },
    }),
    setDealHistory: (state, { payload }: PayloadAction<HistoryEntry<DealBuilderState>>) => ({
      ...state,
      dealHistory: { ...state.dealHistory, [payload.cartItemId]: payload.state },
    }),
    removePizzaFromPizzaHistory: (state, { payload }: PayloadAction<string>) => ({
      ...state,
      pizzaHistory: without(state.pizzaHistory, payload),
    }),
    removeWingFromWingHistory: (state, { payload }: PayloadAction<string>) => ({
      ...state,
      wingHistory: without(state.wingHistory, payload),
    }),
    removeDealFromDealHistory: (state, { payload }: PayloadAction<string>) => ({
      ...state,
      dealHistory: without(state.dealHistory, payload),
    }),
  },
});

export const { actions: OrderActions, reducer: OrderReducer } = orderSlice;

function without<State>(history: Record<string, State>, cartItemId: string): Record<string, State> {
  if (!(cartItemId in history)) return history;
  const { [cartItemId]: _removed, ...rest } = history;
  return rest;
}
