import type { UnknownAction } from '@reduxjs/toolkit';
import { atRest } from './builderCases';
import { createdLine } from './builderLine';
import type { CoreState } from './coreState';
import { createBuilderThunk, type BuilderApi, type CartAnswer } from './createBuilderThunk';
import type { Cart } from '../model/cart';
import type { BuilderItem, CartLineUpdate } from '../ordering/cart/cartLines';
import { cartTurns } from '../ordering/cart/cartTurns';
import { orderApiCart } from '../ordering/cart/orderApiCart';

/** Turns what a builder made into requests for one of the back ends. */
export type LineWriter<State, Added> = {
  add: (state: State) => BuilderItem;
  /** The result of the thunk that adds the line. */
  added: (cart: Cart, api: BuilderApi) => Added | Promise<Added>;
  update: (cartItemId: string, state: State) => CartLineUpdate;
  /** Cents. */
  price: (state: State, api: BuilderApi) => number | Promise<number>;
};

type Builder<State, Line, Added> = {
  types: Record<'add' | 'edit' | 'update' | 'price', string>;
  /** The item being built, for an existing cart line or for a new one. */
  built: (core: CoreState, cartItemId?: string) => State;
  /** Reopens a line in the state in which it was built. If that is lost, restores it from the cart and the menu. */
  edit: (line: Line, api: BuilderApi) => Promise<State>;
  /** Remembers how a line was built. */
  keep: (entry: { cartItemId: string; state: State }) => UnknownAction;
  platform: LineWriter<State, Added>;
  legacy: LineWriter<State, Added>;
};

type BuilderState = { isCartLoading: boolean; isPriceLoading: boolean; quantity: number };

/** The thunks with which a builder adds its line to the cart, reopens it, updates it and gets its price. */
export function builderThunks<State extends BuilderState, Line, Added>({
  types,
  built,
  edit,
  keep,
  platform,
  legacy,
}: Builder<State, Line, Added>) {
  const writer = ({ getState }: BuilderApi) => (getState().coreConfig.isKorvuEcomm ? platform : legacy);

  return {
    add: createBuilderThunk<Added>(types.add, async (_argument, api) => {
      const { add, added } = writer(api);
      const state = built(api.getState());
      const before = api.getState().order.cart?.items;
      const { addBuilderItemToCart } = orderApiCart.endpoints;
      const cart = await api.dispatch(addBuilderItemToCart.initiate(add(state), { track: false })).unwrap();
      const { cartItemId, quantity } = createdLine(linesBefore() ?? before, cart.items, state.quantity);
      api.dispatch(keep({ cartItemId, state: { ...settled(state), quantity } }));
      return added(cart, api);
    }),

    edit: createBuilderThunk<State, Line>(types.edit, edit),

    /** A refused update is also fulfilled, with the error in its payload. */
    update: createBuilderThunk<CartAnswer, string>(types.update, async (cartItemId, api) => {
      const state = settled(built(api.getState(), cartItemId));
      const { updateCartItem } = orderApiCart.endpoints;
      const update = updateCartItem.initiate(writer(api).update(cartItemId, state), { track: false });
      const result = await api.dispatch(update);
      api.dispatch(keep({ cartItemId, state }));
      return result;
    }),

    price: createBuilderThunk<number>(
      types.price,
      async (_argument, api) => writer(api).price(built(api.getState()), api),
      { isBrief: true },
    ),
  };
}

/** Other additions may have finished since this one was requested. */
const linesBefore = () =>
  cartTurns().before?.lineItems?.map(({ lineItemId, quantity }) => ({ cartItemId: lineItemId, quantity }));

/** A builder's state as it is kept for editing its line. */
function settled<State extends BuilderState>(state: State): State {
  return { ...state, ...atRest, isPriceLoading: false };
}
