import type { CartDeliveryAddress, ConfiguredBundle, KorvuCart } from 'client-core';
import type { Road } from './openApp';
import { openAtStore, type StoreRoadOptions } from './openAtStore';
import { callServices, changeCart, tollanPizza } from '../stand-in/callServices';

type Product = { productCode: string; variantCode: string };
type CartOptions = StoreRoadOptions & {
  products?: Product[];
  deals?: ConfiguredBundle[];
  /**
   * Makes the order a delivery. The app still shows carryout until the choice of a store has been opened and closed.
   */
  deliveryAddress?: CartDeliveryAddress;
  /** Schedules the order. */
  requestedTime?: string;
};

/** Opens the app at a store, fills the cart and opens it. */
export async function openCart({
  products = [tollanPizza],
  deals = [],
  deliveryAddress,
  requestedTime,
  ...options
}: CartOptions = {}) {
  const road = await openAtStore(options);
  const { page } = road;
  await page.getByTestId('MenuCategoryList').waitFor();
  const { call, cart } = await cartAtService(road);
  if (deliveryAddress || requestedTime) {
    const storeNumber = options.storeId ?? '311016';
    const occasion = deliveryAddress ? 'DELIVERY' : 'CARRYOUT';
    await changeCart(call, 'POST', '', { storeNumber, occasion, deliveryAddress, requestedTime });
  }
  if (products.length + deals.length > 0) {
    await changeCart(call, 'POST', '/items', {
      products: products.map((configuredProduct) => ({ configuredProduct, quantity: 1 })),
      bundles: deals.map((configuredBundle) => ({ configuredBundle, quantity: 1 })),
    });
  }
  await page.getByTestId('CartButton').tap();
  await page.getByTestId('cartWrapperScrollView').waitFor();
  return { ...road, call, cart };
}

/** Sends requests to the services as the current customer. */
export async function cartAtService({ page, services }: Pick<Road, 'page' | 'services'>) {
  const session = await page.evaluate(() => localStorage.getItem('secure:session'));
  const call = callServices(services, JSON.parse(session ?? '').authToken);
  return {
    call,
    /** The service's cart. */
    cart: async () => ((await call('GET', '/ordering-gateway/carts')).body as KorvuCart).cart,
  };
}
