import type { Page } from 'playwright-core';
import { expiringMember } from './stand-in/demoMember';
import { chooseCarryout } from './support/chooseCarryout';
import type { Road } from './support/openApp';
import { openAtStore } from './support/openAtStore';
import { confirmation, openCheckout, placeOrder } from './support/openCheckout';
import { signIn } from './support/signIn';
import { typeCard } from './support/typeCard';

let road: Road;
afterEach(() => road.close());

const chooseStore = (page: Page) => page.getByPlaceholder('City and State, or ZIP');
const weeksOffer = (page: Page) => page.getByText('THIS WEEK');
const menu = (page: Page) => page.getByTestId('MenuCategoryList');

// The screens below the visible one are still in the page.
test.each([
  ['another member', true],
  ['a guest', false],
])(
  'after the session of %s was refused, the next customer does not see their checkout',
  async (_who, isMember) => {
    road = await openCheckout({ isMember });
    const { page, context, services } = road;
    services.fail('*', { status: 401 });
    // Another request may have been refused first, so the alert may already cover the tip.
    await page.getByTestId('CheckoutTipSection').getByText('20%').dispatchEvent('click');
    await page.getByTestId('CustomAlertRedButton').click();
    services.recover();

    const pages = context.waitForEvent('page');
    await page.getByTestId('SignInButton').click();
    await signIn(await pages, expiringMember);
    await chooseStore(page).waitFor();
    expect(await placeOrder(page).count()).toBe(0);
    await page.getByTestId('SignInButton').waitFor({ state: 'detached' });
    // A guest continues with the order.
    expect(await menu(page).count()).toBe(isMember ? 0 : 1);
  },
);

test('a card that is still being saved at the sign-out is not saved for the next customer, who hears nothing of it', async () => {
  road = await openAtStore({ isMember: true });
  const { page, services } = road;
  await page.getByTestId('Profile Button').click();
  await page.getByTestId('Payments').click();
  await page.getByTestId('AddButton').click();
  await typeCard(page);
  const answer = services.holdAnswer('POST /createPaymentToken');
  await page.getByText('Save', { exact: true }).click();
  while (services.requests('POST /createPaymentToken').length === 0) await page.waitForTimeout(50);
  await page.evaluate("__send('links.link', 'brevaro://account/profile')");
  await page.getByTestId('SignOutButton').last().click();
  await chooseStore(page).waitFor();
  answer();
  await page.waitForTimeout(1_000);
  expect(await page.getByText('Card not saved').count()).toBe(0);
  expect(services.requests('POST /createSavedPaymentMethod')).toEqual([]);
});

test('signing out closes the menu and hides the order, and the next customer gets the weekly offer again', async () => {
  road = await openCheckout({ isMember: true });
  const { page } = road;
  await page.getByLabel('Confirm CVV').fill('123');
  await placeOrder(page).tap();
  await confirmation(page).waitFor();
  await weeksOffer(page).waitFor();
  await page.getByTestId('Profile Button').click();
  await page.getByTestId('SignOutButton').click();
  await chooseStore(page).waitFor();
  expect(await menu(page).count()).toBe(0);

  await chooseCarryout(page);
  await weeksOffer(page).waitFor();
  expect(await confirmation(page).count()).toBe(0);
});
