import type { Page } from 'playwright-core';
import type { Road } from './openApp';
import type { CheckoutRoad } from './openCheckout';

/** A saved card in the checkout. */
export const savedCard = (page: Page, lastFour: string, checked?: boolean) =>
  page.getByTestId('AddNewCCForm').getByRole('radio', { name: lastFour, checked });

/** How the newest order was paid. Waits until the order history contains it, besides the member's older order. */
export async function paidWith({ call, page }: CheckoutRoad) {
  for (let attempt = 0; ; attempt += 1) {
    const { body } = await call('GET', '/customer-gateway/v1/orders');
    const isNew = Date.now() - Date.parse(body[0]?.order_time) < 3_600_000;
    if (isNew || attempt === 40) return body[0]?.payment_methods[0];
    await page.waitForTimeout(250);
  }
}

/**
 * Ends the payment session. Returns a function that waits until the app has noticed and begun another one. Until then,
 * the card page is the old one, and what is typed there is lost.
 */
export function expirePaymentSession({ page, services }: Pick<Road, 'page' | 'services'>) {
  const begun = () =>
    services.requests('POST /beginPaymentSession').filter(({ status }) => status === 200).length;
  const before = begun();
  services.expirePaymentSessions();
  return async () => {
    while (begun() === before) await page.waitForTimeout(50);
  };
}
