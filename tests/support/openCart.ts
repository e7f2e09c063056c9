import type { CartDeliveryAddress, ConfiguredBundle, KorvuCart } from 'client-core';
import type { Road } from './openApp';
import { openAtStore, type StoreRoadOptions } from './openAtStore';
import { callServices, changeCart, tollanPizza } from '../stand-in/callServices';

type Product = { productCode: string; variantCode: string };
type CartOptions = StoreRoadOptions & {
  products?: Product[];
  deals?: ConfiguredBundle[];
  /** Makes it a delivery. The app goes on offering carryout until its choice of a store is opened and left. */
  deliveryAddress?: CartDeliveryAddress;
  /** Schedules the order. */
  requestedTime?: string;
};

/** Opens the app at a store, and then the cart that the customer has filled there. */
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

/** Asks the services as the customer who holds the phone. */
export async function cartAtService({ page, services }: Pick<Road, 'page' | 'services'>) {
  const session = await page.evaluate(() => localStorage.getItem('secure:session'));
  const call = callServices(services, JSON.parse(session ?? '').authToken);
  return {
    call,
    /** The cart as the service holds it. */
    cart: async () => ((await call('GET', '/ordering-gateway/carts')).body as KorvuCart).cart,
  };
}
