import { transformBvdCartToCart } from './bvdCart';
import { transformKorvuCartToCart } from './korvuCart';
import { fetchMenu } from '../menu/requests/menuRequests';
import type { Cart, KorvuCart, KorvuCartRecord } from '../model/cart';
import type { PromotionDefinition } from '../model/promotion';
import {
  coreState,
  type RequestApi,
  type RequestDescription,
  type RequestError,
  type RestBaseQuery,
} from '../network/requestTypes';
import { OrderActions } from '../store/orderSlice';

export type Send = (request: RequestDescription) => ReturnType<RestBaseQuery>;
type CartResult = { data: Cart } | { error: RequestError };

/**
 * Sends a request to the commerce platform, which answers every one with the whole cart, and reads that cart against the
 * menu of the order's store.
 */
export async function requestKorvuCart(
  request: RequestDescription,
  api: RequestApi,
  send: Send,
  definitionsFor: (
    cart: KorvuCartRecord,
  ) => PromotionDefinition[] | Promise<PromotionDefinition[]> = () => [],
): Promise<CartResult> {
  const { data, error } = await send({ ...request, isKorvu: true });
  if (error) return { error };
  // Answered from the cache once the menu has been loaded.
  const { data: menu } = await fetchMenu(api, coreState(api).order.store?.storeId ?? '');
  if (!menu) return { error: { message: 'Failed to fetch store menu' } };
  const reply = data as KorvuCart;
  return { data: transformKorvuCartToCart(reply, menu, await definitionsFor(reply.cart)) };
}

/** The same for the legacy ordering service, whose carts belong to a localized store. */
export async function requestBvdCart(
  request: RequestDescription,
  api: RequestApi,
  send: Send,
): Promise<CartResult> {
  const { data, error } = await send({ ...request, headers: localization(api) });
  return error ? { error } : { data: transformBvdCartToCart(data) };
}

export function localization(api: RequestApi): { Localization: string } {
  return { Localization: coreState(api).order.store?.token ?? '' };
}

export function cartPath(cartId: string | undefined): string {
  return `/carts/${encodeURIComponent(cartId ?? '')}`;
}

/** The completion of a request that yields the customer's cart. */
export async function keepCart(
  _argument: unknown,
  { dispatch, queryFulfilled }: { dispatch: RequestApi['dispatch']; queryFulfilled: Promise<{ data: Cart }> },
): Promise<void> {
  try {
    const { data } = await queryFulfilled;
    dispatch(OrderActions.setCart(data));
  } catch {
    // The caller gets the error, and the stored cart stays as it was.
  }
}
