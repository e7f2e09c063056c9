import type { Page } from 'playwright-core';
import type { Road } from './support/openApp';
import { openAtStore } from './support/openAtStore';
import { expirePaymentSession } from './support/payment';
import { breakCardPage, payNow, typeCard } from './support/typeCard';

let road: Road;
afterEach(() => road.close());

async function openPayments(prepare?: (road: Road) => unknown) {
  road = await openAtStore({ isMember: true, prepare });
  await road.page.getByTestId('Profile Button').click();
  await road.page.getByTestId('Payments').click();
  return road;
}

const row = (page: Page, lastFour: string) => page.getByText(`···· ${lastFour}`);
const details = (page: Page, lastFour: string) =>
  page.getByRole('button', { name: `Details of the card ending in ${lastFour}` });
const save = (page: Page) => page.getByText('Save', { exact: true }).click();

async function deleteOpenCard(page: Page) {
  await page.getByText('Delete', { exact: true }).click();
  await page.getByTestId('CustomAlertRedButton').click();
  await page.getByTestId('CustomAlertRedButton').waitFor({ state: 'detached' });
}

test('a member saves a card, which becomes the primary one, deletes another and saves a gift card', async () => {
  const { page, services } = await openPayments();
  await page.getByTestId('AddButton').click();
  await typeCard(page, { number: '378282246310005' });
  await page.getByLabel('Make Primary, button').click();
  await save(page);
  await page.getByText('American Express - 0005 Added').waitFor();
  await row(page, '0005').locator('..').getByText('Primary').waitFor();

  services.fail('POST /DeleteSavedPaymentMethod', {}, 1);
  await details(page, '4444').click();
  await deleteOpenCard(page);
  // The card reappears and can be deleted again.
  await deleteOpenCard(page);
  await row(page, '4444').waitFor({ state: 'detached' });
  expect(services.requests('POST /DeleteSavedPaymentMethod')).toHaveLength(2);

  services.forgetRequests();
  await details(page, '1111').click();
  await page.getByRole('radio', { name: 'Make Primary' }).dblclick();
  await row(page, '1111').locator('..').getByText('Primary').waitFor();
  expect(services.requests('POST /SetDefaultSavedPaymentMethod')).toHaveLength(1);

  await page.getByTestId('AddButton').click();
  await page.getByTestId('GiftCardScreen').click();
  await page.getByTestId('GiftCardInputCardNumber').fill('111122223333');
  await page.getByTestId('GiftCardInputPin').fill('9999');
  await page.getByText('Add Gift Card').click();
  await page.getByText('Invalid gift card').waitFor();
  await page.getByTestId('GiftCardInputPin').fill('1234');
  const isReplaced = expirePaymentSession(road);
  await page.getByText('Add Gift Card').click();
  await page.getByText('The payment session has expired.').waitFor();
  await isReplaced();
  services.loseAnswer('POST /createSavedPaymentMethod', 1);
  await page.getByText('Add Gift Card').click();
  await row(page, '3333').waitFor();
});

test('a card can still be saved after its page or the service has failed', async () => {
  const { page, services } = await openPayments();
  await row(page, '1111').waitFor();
  services.fail('GET /capture.js');
  await page.getByTestId('AddButton').click();
  await page.getByText('The form could not be loaded.').waitFor();
  services.recover();
  await typeCard(page);
  const isReplaced = expirePaymentSession(road);
  await save(page);
  await page.getByText('Card not saved').waitFor();
  await isReplaced();
  // A new session has an empty page. The account already has another card with the same brand and digits.
  await typeCard(page);
  services.fail('POST /createSavedPaymentMethod', {}, 1);
  await save(page);
  await page.getByText('Card not saved').waitFor();
  await typeCard(page, { number: '6011111111111117' });
  // The card is saved, but the reply is lost.
  services.loseAnswer('POST /createSavedPaymentMethod', 1);
  await save(page);
  await page.getByText('Discover - 1117 Added').waitFor();
  await row(page, '1117').waitFor();
});

test('the card typed last is saved, not an earlier one whose token came too late', async () => {
  const { page, services } = await openPayments();
  await page.getByTestId('AddButton').click();
  await typeCard(page, { number: '6011111111111117' });
  await breakCardPage(page);
  services.delayAnswer('POST /card-capture/tokens', 7_000, 1);
  await typeCard(page, { number: '6011111111111117' });
  await save(page);
  await page.getByText('Card not saved').waitFor();
  await typeCard(page, { number: '378282246310005' });
  await page.waitForTimeout(3_000);
  // Tapping the other tab doesn't keep the screen open.
  await page.evaluate(() => {
    const tap = (element?: Element | null) => (element as HTMLElement | null | undefined)?.click();
    tap([...document.querySelectorAll('[role=button]')].find(({ textContent }) => textContent === 'Save'));
    tap(document.querySelector('[data-testid=GiftCardScreen]'));
  });
  await page.getByText('American Express - 0005 Added').waitFor();
  await row(page, '0005').waitFor();
  await row(page, '1117').waitFor({ state: 'detached' });
});

test('a card from the second processor is saved automatically', async () => {
  const { page } = await openPayments(({ services }) => services.useCardCheckout());
  await page.getByTestId('AddButton').click();
  await payNow(page);
  await page.getByText('Visa - 0008 Added').waitFor();
  await row(page, '0008').waitFor();
});

test('a customer is told when the payment service does not reply, and can retry or leave', async () => {
  let request: Promise<unknown> | undefined;
  const { page, services } = await openPayments((prepared) => {
    prepared.services.slowDown('POST /beginPaymentSession', 600_000);
    request = prepared.page.waitForRequest('**/graphql');
    return prepared.page.clock.install();
  });
  await request;
  await page.clock.fastForward(10_000);
  await page.getByText('There was an issue loading your saved payments').waitFor();
  services.recover();
  services.fail('POST /savedPaymentMethods', {}, 1);
  await page.getByText('Reload').click();
  // After that, the list loads by itself.
  await row(page, '1111').waitFor();
  await page.getByLabel('Back, button').last().click();
  await page.getByTestId('Payments').waitFor();
});

test('a card that is saved after its owner has signed out is not announced to the next customer', async () => {
  const { page, services } = await openPayments();
  await page.getByTestId('AddButton').click();
  await typeCard(page);
  const answer = services.holdAnswer('POST /createSavedPaymentMethod');
  await save(page);
  while (services.requests('POST /createSavedPaymentMethod').length === 0) await page.waitForTimeout(50);
  await page.evaluate(() => globalThis.__send?.('links.link', 'brevaro://account/profile'));
  await page.getByTestId('SignOutButton').last().click();
  await page.getByPlaceholder('City and State, or ZIP').waitFor();
  answer();
  await page.waitForTimeout(1000);
  expect(await page.getByText('Visa - 1111 Added').count()).toBe(0);
  expect(services.requests('POST /createSavedPaymentMethod')).toMatchObject([{ status: 200 }]);
});

test('a member whose session has expired is asked to sign in again', async () => {
  road = await openAtStore({ isMember: true });
  const { page, services } = road;
  await page.getByTestId('Profile Button').click();
  await page.getByTestId('Payments').waitFor();
  services.fail('*', { status: 401 });
  await page.getByTestId('Payments').click();
  await page.getByText('Please sign in again').waitFor();
});
