import { transformKorvuCartToCart } from './korvuCart';
import { fetchMenu } from '../../menu/requests/menuRequests';
import type { Cart, KorvuCart, KorvuCartRecord } from '../../model/cart';
import type { PromotionDefinition } from '../../model/promotion';
import { coreState, type RequestApi, type RequestError } from '../../network/requestTypes';
import { soundRecord } from '../../network/soundReply';

export type CartResult = { data: Cart } | { error: RequestError };

/** Finds the promotion definitions to include in the app's cart. */
export type DefinitionsFor = (
  cart: KorvuCartRecord,
) => PromotionDefinition[] | Promise<PromotionDefinition[]>;

/**
 * The cart in a reply of the commerce platform, if there is one: the sign-in page of a public Wi-Fi also has status
 * 200. A cart with an unreadable line is rejected, or the customer would order something else.
 */
export function cartInReply(reply: unknown): KorvuCartRecord | undefined {
  const { cart } = (reply ?? {}) as Partial<KorvuCart>;
  return cart && soundRecord(cart, 'cart');
}

export const noCartInReply = { message: 'The reply holds no cart.' };

/** Reads a cart of the commerce platform against the menu of the store that it names. */
export async function readAgainstMenu(
  cart: KorvuCartRecord,
  api: RequestApi,
  definitionsFor: DefinitionsFor = () => [],
): Promise<CartResult> {
  // Answered from the cache once the menu has been loaded.
  const { data: menu } = await fetchMenu(api, cart.storeNumber);
  if (!menu) return { error: { message: 'Failed to fetch store menu' } };
  return { data: transformKorvuCartToCart({ cart }, menu, await definitionsFor(cart)) };
}

export function localization(api: Pick<RequestApi, 'getState'>): { Localization: string } {
  return { Localization: coreState(api).order.store?.token ?? '' };
}
