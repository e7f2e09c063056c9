import { transformKorvuCartToCart } from './korvuCart';
import { fetchMenu } from '../../menu/requests/menuApiContentGatewayHub';
import type { Cart, KorvuCart, KorvuCartRecord } from '../../model/cart';
import type { KorvuMenu } from '../../model/korvuMenu';
import type { PromotionDefinition } from '../../model/promotion';
import { inTime } from '../../network/inTime';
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
  const { data: menu } = await menuFor(cart, api);
  if (!menu) return { error: { message: 'Failed to fetch store menu' } };
  return { data: transformKorvuCartToCart({ cart }, menu, await definitionsFor(cart)) };
}

/**
 * Takes the menu from the cache once it has been loaded. An empty cart needs nothing of it, but waits a little, because
 * a store whose menu fails can't be opened.
 */
function menuFor({ storeNumber, lineItems }: KorvuCartRecord, api: RequestApi) {
  const menu = fetchMenu(api, storeNumber);
  return lineItems?.length ? menu : inTime(menu, 3000).catch(() => ({ data: noMenu }));
}

const noMenu: KorvuMenu = {
  bundleChoices: [],
  bundles: [],
  categories: [],
  modifiers: [],
  optionTypes: [],
  optionValues: [],
  products: [],
  slots: [],
};

export function localization(api: Pick<RequestApi, 'getState'>): { Localization: string } {
  return { Localization: coreState(api).order.store?.token ?? '' };
}
