import { callServices } from './stand-in/callServices';
import { demoMember } from './stand-in/demoMember';
import { chooseCarryout } from './support/chooseCarryout';
import type { Road } from './support/openApp';
import { openAtStore, type StoreRoadOptions } from './support/openAtStore';
import { cartAtService, openCart } from './support/openCart';
import { signIn } from './support/signIn';

let road: Road;
afterEach(() => road.close());

const openProfile = async () => {
  await road.page.evaluate(() => globalThis.__send?.('links.link', 'brevaro://account/profile'));
  await road.page.getByTestId('CloseProfileButton').waitFor();
};

async function openAsMember(options?: StoreRoadOptions) {
  road = await openAtStore({ ...options, isMember: true });
  await road.page.getByTestId('Profile Button').click();
  await road.page.getByText('Hey, Pat Rivera').waitFor();
  return road;
}

const press = (testId: string) => road.page.getByTestId(testId).last().click();
const read = (text: string) => road.page.getByText(text).last().waitFor();
const readInPage = (text: string) => road.page.frameLocator('iframe').getByText(text).waitFor();

test('a guest signs in from the profile, changes the name and email settings, and signs out to an empty cart', async () => {
  road = await openCart();
  const { page, context, services } = road;
  await press('cartCloseButton');
  await press('Profile Button');
  await read('Hey, Pizza Zestor');
  expect(await page.getByTestId('SignOutButton').count()).toBe(0);
  const pages = context.waitForEvent('page');
  await press('EditProfileButton');
  await signIn(await pages);
  await page.getByTestId('CloseProfileButton').waitFor({ state: 'detached' });
  await openProfile();
  await read('Hey, Pat Rivera');
  const { cart } = await cartAtService(road);
  expect((await cart()).lineItems).toHaveLength(1);

  await press('EditProfileButton');
  await page.getByTestId('FirstNameInput').fill('');
  await read('Please enter your first name');
  await page.getByTestId('FirstNameInput').fill('Patricia');
  await press('SubmitButton');
  await read('Your profile was successfully updated.');
  await read('Hey, Patricia Rivera');

  await press('PreferencesandSettingsButton');
  const optIn = page.locator('[data-testid="EmailSwitch"][aria-selected="true"]');
  await press('EmailSwitch');
  await optIn.waitFor();
  await press('EmailSwitch');
  await optIn.waitFor({ state: 'detached' });
  const wishes = services.requests('POST /customer/promotions').map(({ body }) => body);
  expect(wishes).toMatchObject([{ email_opt_in: true }, { email_opt_in: false }]);
  await press('PreferencesAndSettingsBackButton');

  services.slowDown('*', 500);
  await press('SignOutButton');
  await page.getByPlaceholder('City and State, or ZIP').waitFor();
  expect(await page.getByText('Please sign in again').count()).toBe(0);
  services.recover();
  await chooseCarryout(page);
  await page.getByTestId('CartButton').tap();
  await read('Your cart is empty');
  await openProfile();
  await read('Hey, Pizza Zestor');

  await press('PreferencesandSettingsButton');
  const allowed = page.locator('[data-testid="PushNotificationsSwitch"][aria-selected="true"]');
  await allowed.waitFor();
  expect(await page.getByTestId('EmailSwitch').count()).toBe(0);
  await page.evaluate(() => {
    globalThis.__answers = { 'notifications.requestNotificationPermission': { status: 'denied' } };
  });
  await press('PushNotificationsSwitch');
  await allowed.waitFor({ state: 'detached' });
  await page.waitForFunction(() => globalThis.__recorded?.some(({ call }) => call === 'openAppSettings'));
});

test('a member sees a past order, and the pages for legal information, a new password and closing the account', async () => {
  const { page } = await openAsMember();
  await press('OrderHistory');
  await read('$22.46 • Visa 1111  • +34 points');
  await page.getByText('View Details').click();
  await read('Your Items (1)');
  await press('order-history-details-copy-order-number-button');
  await read('Copied order id');
  await press('order-history-details-close-button');

  await openProfile();
  await press('ProfileLegalInfo');
  await press('LegalInfoPrivacyPolicy');
  await readInPage('We keep what an order needs');
  await page.getByLabel('close webview').click();
  await press('LegalInfoDontSell');
  await readInPage('Write to privacy@example.com');
  await press('WebViewCancelButton');

  await openProfile();
  await press('EditProfileButton');
  await press('CloseAccount');
  await readInPage('Write to hello@example.com');
  await press('WebViewCancelButton');
  await press('ResetPassword');
  const passwordPage = page.frameLocator('iframe');
  expect(await passwordPage.getByLabel('Email address').inputValue()).toBe('pat@example.com');
  await passwordPage.getByText('Send me a link').click();
  await passwordPage.getByText('Done').click();
  await page.getByTestId('ResetPasswordWebview').waitFor({ state: 'detached' });
  await page.getByTestId('FirstNameInput').waitFor();
});

test('a profile that fails to save stays open, and one that is saved late closes no other screen', async () => {
  const { page, services } = await openAsMember();
  await press('EditProfileButton');
  await page.getByTestId('LastNameInput').fill('Rivers');
  services.fail('PUT /customer', {}, 1);
  await press('SubmitButton');
  await read('Profile not updated, please try again');
  expect(await page.getByTestId('LastNameInput').inputValue()).toBe('Rivers');

  services.delayAnswer('PUT /customer', 2000, 1);
  await press('SubmitButton');
  // Leaves the screen, like the phone's back button.
  await openProfile();
  await page.getByTestId('LastNameInput').waitFor({ state: 'detached' });
  await read('Your profile was successfully updated.');
  await read('Hey, Pat Rivers');
});

test('a new name and email setting count as saved when only the reply was lost', async () => {
  const { page, services } = await openAsMember();
  await press('EditProfileButton');
  await page.getByTestId('FirstNameInput').fill('Patricia');
  services.loseAnswer('PUT /customer', 1);
  await press('SubmitButton');
  await read('Your profile was successfully updated.');
  await read('Hey, Patricia Rivera');

  await press('PreferencesandSettingsButton');
  services.loseAnswer('POST /customer/promotions', 1);
  await press('EmailSwitch');
  await page.locator('[data-testid="EmailSwitch"][aria-selected="true"]').waitFor();
  expect(await page.getByText('We were unable to update').count()).toBe(0);
});

test('a member whose consent belongs to another promotion is told that it could not be withdrawn', async () => {
  await openAsMember({
    prepare: async ({ services }) => {
      const consent = { promotion_id: '2', email_opt_in: true };
      const call = callServices(services, services.addMember(demoMember).access_token);
      await call('POST', '/customer-gateway/v1/customer/promotions', consent);
    },
  });
  await press('PreferencesandSettingsButton');
  await road.page.locator('[data-testid="EmailSwitch"][aria-selected="true"]').waitFor();
  await press('EmailSwitch');
  await read('We were unable to update your promotional email preferences.');
});

test('a member without a phone number must enter one to save the profile, which is loaded only once', async () => {
  const { page, services } = await openAsMember({
    prepare: (closed) => closed.services.addMember({ ...demoMember, phone: '' }),
  });
  services.forgetRequests();
  await press('EditProfileButton');
  await page.waitForTimeout(1000);
  expect(services.requests('GET /customer')).toHaveLength(1);
  await page.getByTestId('FirstNameInput').fill('Patricia');
  await press('SubmitButton');
  await read('Please enter a valid phone number');
  expect(services.requests('PUT /customer')).toHaveLength(0);
});

test('loading the order history can be retried at most three times', async () => {
  const { page, services } = await openAsMember();
  services.fail('GET /orders');
  await press('OrderHistory');
  const reload = page.getByTestId('OrderHistoryRefreshIcon');
  for (let time = 0; time < 3; time += 1) await reload.click();
  await read('UNABLE TO LOAD ORDER HISTORY');
  expect(await reload.count()).toBe(0);

  services.recover();
  services.slowDown('GET /orders', 1000);
  await openProfile();
  await press('OrderHistory');
  await page.getByTestId('OrderHistoryListEmptyComponent').waitFor();
  expect(await page.getByText('You have no recent orders').count()).toBe(0);
  await read('View Details');
});

test('a member who signs out without getting a guest session can continue as a guest later', async () => {
  const { page, services } = await openAsMember();
  services.fail('POST /oidc/oauth2/token');
  await press('SignOutButton');
  await read('Continue as Guest');
  expect(await page.getByText('Please sign in again').count()).toBe(0);
  services.recover();
  await page.getByText('Continue as Guest').click();
  await page.getByPlaceholder('City and State, or ZIP').waitFor();
});
