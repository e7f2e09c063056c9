import type { Page } from 'playwright-core';

/** The visible card page, which belongs to the processor and is in a frame of the app's page. */
export const cardFields = (page: Page) =>
  page.locator('iframe[title="Web page"]:visible').contentFrame().locator('iframe').contentFrame();

/** Fills in the card page as a customer does. */
export async function typeCard(page: Page, { number = '4111111111111111', securityCode = '123' } = {}) {
  const fields = cardFields(page);
  await fields.getByLabel('Card Number').fill(number);
  await fields.getByLabel('Expiration').fill('0930');
  await fields.getByLabel('CVV').fill(securityCode);
  await fields.getByLabel('ZIP').fill('75024');
}

/** Pays on the second processor's card page. */
export async function payNow(page: Page) {
  // A click inside the frame doesn't wait until the screen around it, if it has just opened, takes any.
  await page.locator('iframe[title="Web page"]:visible').click({ trial: true });
  await cardFields(page).getByText('Pay now').click();
}

/** Navigates away from the page in which the card is typed, so that it is lost, as when the phone closes it. */
export async function breakCardPage(page: Page) {
  await page
    .locator('iframe[title="Web page"]:visible')
    .contentFrame()
    .locator('body')
    .evaluate(() => location.replace('about:blank'));
}
