import { atRest } from './builderCases';
import type { BuilderApi, CartResult } from './builderThunk';
import type { BvdBuilderLine } from '../model/bvdCart';
import type { Cart, CartItem } from '../model/cart';
import type { BuilderItem, CartLineUpdate } from '../ordering/cart/cartLines';
import { orderApiCart } from '../ordering/cart/orderApiCart';

/* How the builders' lines get into the cart. */

type CreatedLine = { cartItemId: string; quantity: number };

/** Adds a line of `quantity`, and finds it in the new cart: other additions may have gone before it. */
export async function addBuilderLine(
  { dispatch, getState }: BuilderApi,
  item: BuilderItem,
  quantity: number,
): Promise<{ cart: Cart; line: CreatedLine }> {
  const before = getState().order.cart?.items ?? [];
  const { addBuilderItemToCart } = orderApiCart.endpoints;
  const cart = await dispatch(addBuilderItemToCart.initiate(item, { track: false })).unwrap();
  const known = new Set(before.map(({ cartItemId }) => cartItemId));
  const created = cart.items.findLast(({ cartItemId }) => !known.has(cartItemId));
  return {
    cart,
    line: created ? { cartItemId: created.cartItemId, quantity } : computeBuilderQuantity(before, cart.items),
  };
}

/** Finds the line into which the service merged a new one that equals it: the last whose quantity changed. */
export function computeBuilderQuantity(before: CartItem[] = [], after: CartItem[] = []): CreatedLine {
  const quantities = new Map(before.map(({ cartItemId, quantity = 1 }) => [cartItemId, quantity]));
  const changed = after.findLast(({ cartItemId, quantity = 1 }) => quantities.get(cartItemId) !== quantity);
  return { cartItemId: changed?.cartItemId ?? '', quantity: changed?.quantity ?? 1 };
}

export async function updateBuilderLine(
  { dispatch }: BuilderApi,
  update: CartLineUpdate,
): Promise<CartResult> {
  const { updateCartItem } = orderApiCart.endpoints;
  return dispatch(updateCartItem.initiate(update, { track: false }));
}

/** What the legacy service asks for a line. */
export async function priceBuilderLine(
  { dispatch, getState }: BuilderApi,
  line: BvdBuilderLine,
): Promise<number> {
  const { priceCart } = orderApiCart.endpoints;
  const request = { cartId: getState().order.cartId ?? '', items: [line] };
  const { data, error } = await dispatch(priceCart.initiate(request, { track: false }));
  if (data) return data.price;
  const reason = typeof error === 'object' && 'data' in error ? error.data : error;
  throw new Error((typeof reason === 'string' ? reason : reason.message) ?? 'The line has no price.');
}

/** A builder's state as it is kept for editing its line. */
export function settled<State extends { isCartLoading: boolean; isPriceLoading: boolean }>(
  state: State,
): State {
  return { ...state, ...atRest, isPriceLoading: false };
}
