import { createSavedPaymentMethod, PaymentMethodType } from './korvuPayUtils';
import type { Services } from '../../../../tests/stand-in/startServices';
import { serveGuest, signInAsGuest } from '../../../../tests/support/serveGuest';

jest.mock('#/platform/settings', () => {
  const settings = jest.requireActual('#/platform/settings');
  const address = 'http://services/bv_us/storefront/graphql';
  return { ...settings, buildKeys: { ...settings.buildKeys, KORVU_ECOM_API_URL_OVERRIDE: address } };
});

let services: Services;
beforeAll(async () => {
  services = await serveGuest();
});
afterAll(() => services.close());

test('a card whose request is refused after the sign-out is not sent again for the next customer', async () => {
  const route = 'POST /createSavedPaymentMethod';
  services.slowDown(route, 300, 1);
  services.refuseTokenOnce(route);
  const saving = createSavedPaymentMethod('token', PaymentMethodType.CREDIT_CARD);
  while (services.requests(route).length === 0) await new Promise((resolve) => setTimeout(resolve, 10));
  await signInAsGuest();
  expect(await saving).toBeInstanceOf(Error);
  expect(services.requests(route)).toHaveLength(1);
});
