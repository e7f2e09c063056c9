import type { Page } from 'playwright-core';
import { openCart } from './openCart';
import { cardFields } from './typeCard';

export type CheckoutRoad = Awaited<ReturnType<typeof openCart>>;

/** Fills the cart and opens the checkout. */
export async function openCheckout(options?: Parameters<typeof openCart>[0]): Promise<CheckoutRoad> {
  const road = await openCart(options);
  await road.page.getByTestId('CheckoutButton').tap();
  await placeOrder(road.page).waitFor();
  return road;
}

export async function fillContact(page: Page) {
  await page.getByTestId('FirstNameInput').fill('Ann');
  await page.getByTestId('LastNameInput').fill('Lee');
  await page.getByTestId('CreatAccountEmailInput').fill('ann@example.com');
  await page.getByTestId('MobilePhoneNumberInput').fill('+1 (555) 234-5678');
}

/**
 * Selects a payment method other than a card. Waits for the card page first, because it moves the others while it
 * loads.
 */
export async function choosePayment(page: Page, method: string) {
  await cardFields(page).getByLabel('CVV').waitFor();
  await page.getByTestId(`${method}CheckoutButton`).tap();
}

export const placeOrder = (page: Page) => page.getByTestId('PlaceOrderButton');
/** The order's status sheet above the menu. */
export const confirmation = (page: Page) => page.getByText('CARRYOUT READY AT');
