import { openApp, type Road } from './support/openApp';
import { signIn } from './support/signIn';

let road: Road;
beforeEach(async () => {
  road = await openApp();
});
afterEach(() => road.close());

/** Finds the button only while it is enabled. */
const guestButton = () =>
  road.page.locator('[data-testid="ContinueAsGuestButton"]:not([aria-disabled="true"])');
const chooseStore = () => road.page.getByPlaceholder('City and State, or ZIP').waitFor();
const joinButton = () => road.page.getByTestId('SignInOrJoinVellRewardsButton');

test('a guest can choose a store, even if signing in fails at first', async () => {
  const { page, services } = road;
  services.fail('POST /oidc/oauth2/token');
  await page.getByText('Continue as Guest').click();
  await page.getByText('Guest sign in error').waitFor();

  services.recover();
  await guestButton().click();
  await chooseStore();
  await joinButton().waitFor();
});

test('a member signs in, and only a guest is asked to join', async () => {
  const { page, context } = road;
  const pages = context.waitForEvent('page');
  await page.getByTestId('SignInButton').click();
  const signInPage = await pages;
  expect(await guestButton().count()).toBe(0);
  await signIn(signInPage);
  await chooseStore();
  expect(await joinButton().count()).toBe(0);
});

test('the web pages of the first screen open inside the app, even after one failed to load', async () => {
  const { page, services } = road;
  services.dropConnection('GET /contact-us');
  await page.getByText('Contact Us').click();
  await page.getByText('This page didn’t load.').waitFor();
  services.recover();
  await page.getByText('Reload').click();
  await page.frameLocator('iframe').getByText('hello@example.com').waitFor();
  await page.getByLabel('close webview').click();
  await guestButton().waitFor();
});

test('a customer who closes the sign-in page can choose again', async () => {
  const { page, context } = road;
  const pages = context.waitForEvent('page');
  await page.getByTestId('JoinVellRewardsButton').click();
  const register = await pages;
  await register.getByText('Create your account').waitFor();
  await register.close();
  await guestButton().click();
  await chooseStore();
});
