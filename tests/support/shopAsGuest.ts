import { type CustomAlertOptions, customAlertRef } from '#/ui/customAlert';
import { serveGuest, signInAsGuest } from './serveGuest';
import type { Services } from '../stand-in/startServices';

type Shop = {
  services: Services;
  /** The options of the last alert. */
  alert?: CustomAlertOptions;
  hideAlert: jest.Mock;
};

/** Signs in a new guest for each test of a file, with services that they share, and records the app's alerts. */
export function shopAsGuest(): Shop {
  const shop: Partial<Shop> & Pick<Shop, 'hideAlert'> = { hideAlert: jest.fn() };
  beforeAll(async () => {
    shop.services = await serveGuest();
  });
  afterAll(() => shop.services?.close());
  beforeEach(async () => {
    await signInAsGuest();
    jest.clearAllMocks();
    shop.alert = undefined;
    customAlertRef.current = { show: (options) => (shop.alert = options), hide: shop.hideAlert };
  });
  return shop as Shop;
}
