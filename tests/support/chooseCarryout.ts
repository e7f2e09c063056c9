import type { Page } from 'playwright-core';

/** Looks for the stores near a postal code, and orders from the nearest one. */
export async function chooseCarryout(page: Page) {
  const field = page.getByPlaceholder('City and State, or ZIP');
  // A press waits until the sheet has come in, as a finger does.
  await field.click();
  await field.fill('75024');
  await field.press('Enter');
  await page.getByText('Carryout From Here').click();
}
