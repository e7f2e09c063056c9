import { type CustomAlertOptions, customAlertRef } from '#/ui/customAlert';
import { serveGuest, signInAsGuest } from './serveGuest';
import type { Services } from '../stand-in/startServices';

type Shop = {
  services: Services;
  /** What the app's alert has told the customer. */
  alert?: CustomAlertOptions;
  hideAlert: jest.Mock;
};

/** Gives each test of a file a guest of its own, on services that all share, and listens to the app's alert. */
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
