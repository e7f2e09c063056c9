import type { Page } from 'playwright-core';

/** Searches for stores near a postal code and selects the nearest one for carryout. */
export async function chooseCarryout(page: Page) {
  const field = page.getByPlaceholder('City and State, or ZIP');
  // `click` waits until the sheet has stopped moving.
  await field.click();
  await field.fill('75024');
  await field.press('Enter');
  await page.getByText('Carryout From Here').click();
}
