import { DateTime } from 'luxon';
import type { Page } from 'playwright-core';
import { type Chance, chance, disturb } from './chance';
import { addSide, changesOfMind, follow, soon, storeZone, suggestion } from './changesOfMind';
import type { Road } from './openApp';
import { placeOrder } from './openCheckout';
import { succeeds } from './succeeds';
import { choosePayment, readPayment } from './waysToPay';
import { findStore } from '../stand-in/services/stores';

const orderRoute = 'POST /ordering-gateway/orders';
/** Milliseconds within which a store may still take an order after its gateway has given up. */
const latest = 20_000;

type Order = ReturnType<Road['services']['orders']>[number];

/**
 * Orders repeatedly like a moody and impatient customer on a bad connection. The store must get exactly what the screen
 * showed, once, and the app must then tell the truth. Start with a member at a store's menu. The same seed makes the
 * same choices.
 */
export async function orderAtRandom(road: Road, seed: number, orders: number): Promise<string[]> {
  const mind = chance(seed);
  const done: string[] = [];
  const faults: string[] = [];
  road.page.on('pageerror', ({ message }) => faults.push(`Threw: ${message}`));
  for (let order = 1; order <= orders && faults.length === 0; order += 1) {
    done.push(`ORDER ${order}`);
    const fault = await orderOnce(road, mind, done).catch((error: unknown) => `Broke off: ${String(error)}`);
    if (fault) faults.push(fault);
  }
  return faults.map((fault) => `${fault} (seed ${seed}: ${done.join(' → ')})`);
}

/** Returns what went wrong, if anything. */
async function orderOnce(road: Road, mind: Chance, done: string[]): Promise<string | undefined> {
  const { page, services } = road;
  const former = services.orders().map(({ id }) => id);
  await addSide(page, mind);
  for (let changes = Math.floor(mind.random() * 5); changes > 0; changes -= 1) {
    if (mind.random() < 0.3) disturb(road, mind.random);
    const [name = '', make] = mind.oneOf(changesOfMind) ?? [];
    done.push(name);
    await make?.(road, mind).catch(() => done.push('(in vain)'));
  }
  services.recover();

  for (let press = 1; press <= 5; press += 1) {
    if (!(await openCheckout(page))) {
      if (services.orders().length > former.length) break;
      await addSide(page, mind);
      continue;
    }
    await instructDriver(page, mind);
    await choosePayment(page, mind, done);
    const shown = await readAtRest(page);
    const isLate = press < 3 && mind.random() < 0.15;
    if (isLate) services.actLate(orderRoute, mind.random() * latest, 1);
    else if (press < 3 && mind.random() < 0.6) disturb(road, mind.random, orderRoute);
    done.push(`press for ${shown.total}`);
    await placeOrder(page).tap();
    if (mind.random() < 0.3)
      await placeOrder(page)
        .tap({ timeout: 200 })
        .catch(() => undefined);
    if (press < 3 && mind.random() < 0.25) {
      await page.waitForTimeout(mind.random() * 2000);
      done.push('restart');
      await page.reload();
    }
    let followed = await hearOut(page, former, done);
    if (isLate && !followed) {
      done.push('patience');
      await page.waitForTimeout(latest);
    }
    // The app has told the customer that the store has no order, so the customer orders again.
    const again = page.getByText('Order Again', { exact: true });
    if (services.orders().length === former.length && (await again.isVisible())) {
      await again.tap();
      followed = await hearOut(page, former, done);
    }
    const [order, ...others] = services.orders().slice(former.length);
    if (others.length > 0) return `${others.length + 1} orders where one was wanted`;
    if (followed && followed !== order?.id) return 'The app follows an order that the store does not have';
    const held = order && describe(order);
    if (held && JSON.stringify(held) !== JSON.stringify(shown)) {
      return `Shown ${JSON.stringify(shown)}, ordered ${JSON.stringify(held)}`;
    }
    if (followed) return undefined;
    services.recover();
  }
  if (services.orders().length === former.length) return 'No order came of five presses';
  const followed = await hearOut(page, former, done);
  return followed ? undefined : 'The store has the order, and the app does not tell';
}

/** Goes to the checkout, adding items until a delivery reaches its minimum. False if the cart is empty. */
async function openCheckout(page: Page): Promise<boolean> {
  for (let tries = 0; tries < 8; tries += 1) {
    await closeAlert(page);
    await follow(page, 'cart');
    const checkout = page.getByTestId('CheckoutButton').last();
    const minimum = page.getByTestId('DeliveryMinimumFooter').last();
    const empty = page.getByTestId('CartEmptyMessage').last();
    const any = checkout.or(minimum).or(empty).first();
    await any.waitFor({ timeout: 20_000 }).catch(() => undefined);
    await page.waitForTimeout(1000);
    if (await empty.isVisible()) return false;
    if (await minimum.isVisible()) await page.locator(suggestion).first().tap(soon);
    else if (await checkout.isVisible()) {
      // An alert about an earlier order may cover it.
      const isOpen = checkout.tap(soon).then(() => placeOrder(page).waitFor(soon));
      if (await succeeds(isOpen)) return true;
      // Close to the scheduled time, a change to delivery leaves too little of it, and the app asks for another time.
      const schedule = page.getByTestId('ScheduleButton');
      if (await schedule.isVisible()) await schedule.tap(soon);
    }
  }
  throw new Error('The checkout did not open.');
}

async function instructDriver(page: Page, { oneOf }: Chance) {
  const field = page.getByTestId('deliveryInstructions');
  if (await field.isVisible()) await field.fill(oneOf(['', 'Ring twice', 'Gate 42']) ?? '');
}

/** Waits until changes have reached the screen. */
async function readAtRest(page: Page): ReturnType<typeof readCheckout> {
  for (let former = await readCheckout(page); ;) {
    await page.waitForTimeout(500);
    const shown = await readCheckout(page);
    if (JSON.stringify(shown) === JSON.stringify(former)) return shown;
    former = shown;
  }
}

/** What the customer believes they are ordering. */
async function readCheckout(page: Page) {
  const text = (id: string) => page.getByTestId(id).last().innerText();
  const typed = (id: string) => page.getByTestId(id).inputValue();
  const isScheduled = await page.getByTestId('FutureOrderText').last().isVisible();
  const review = page.getByTestId('CheckoutReviewItemsContainer');
  if (!(await review.isVisible())) await page.getByTestId('OrderReviewCollapsibleButton').tap();
  const lines = await review.locator('[data-testid$="OrderReviewItem"]').allInnerTexts();
  const tip = /Tip\s+(\$[\d.]+)/.exec(await text('SummarySection'))?.[1];
  const occasion = await text('OccasionText');
  return {
    name: `${await typed('FirstNameInput')} ${await typed('LastNameInput')}`,
    phone: phoneDigits(await typed('MobilePhoneNumberInput')),
    occasion,
    instructions: occasion === 'Delivery' ? await typed('deliveryInstructions') : '',
    place: (await text('AddressText')).split('\n')[0],
    time: isScheduled ? (await text('FutureOrderText')).replace(/^.*\s*\n/, '') : 'now',
    lines: lines.map((line) => line.split('\n').slice(0, 2).join(' ')),
    tip: tip ?? 'none',
    ...(await readPayment(page)),
  };
}

/** The same details, from an order that a store has. */
function describe({ cart, payment }: Order): Awaited<ReturnType<typeof readCheckout>> {
  const { belowLineItems, lineItems = [], occasion, recipient, requestedTime, total } = cart;
  const isDelivery = occasion === 'DELIVERY';
  const time = requestedTime && DateTime.fromISO(requestedTime, { zone: storeZone, locale: 'en-US' });
  const tip = belowLineItems?.tip?.amount;
  const { cartDeliveryAddress: address, firstName, lastName, phoneNumber = '' } = recipient ?? {};
  return {
    name: `${firstName} ${lastName}`,
    phone: phoneDigits(phoneNumber),
    occasion: isDelivery ? 'Delivery' : 'Carryout',
    instructions: (isDelivery && address?.deliveryInstructions) || '',
    place: isDelivery ? address?.address1 : findStore(cart.storeNumber).address1,
    time: time ? time.toFormat("ccc LLL dd 'at' h:mm a") : 'now',
    lines: lineItems.map(({ name, quantity }) => `${quantity} ${name}`),
    tip: tip ? dollars(tip) : 'none',
    payment: payment.type === 'CARD' ? payment.last_four : 'by hand',
    total: dollars(total?.amount),
  };
}

const phoneDigits = (text: string) => text.replace(/\D/g, '').slice(-10);
const dollars = (cents = 0) => `$${(cents / 100).toFixed(2)}`;

/** Waits for the result of a press. Returns the id of the new order if the app tracks one. */
async function hearOut(page: Page, former: string[], done: string[]): Promise<string | undefined> {
  for (let waited = 0; waited < 45_000; waited += 500) {
    const followed = (await page.evaluate(`(() => {
      const { placedOrders = '[]' } = JSON.parse(localStorage['app:persist:appState'] ?? '{}');
      return JSON.parse(placedOrders).map(({ orderId }) => orderId);
    })()`)) as string[];
    const newest = followed.find((id) => !former.includes(id));
    if (newest) return newest;
    const alert = page.getByTestId('CustomAlertTitle').last();
    if (await alert.isVisible()) {
      done.push(`"${await alert.innerText()}"`);
      return undefined;
    }
    await page.waitForTimeout(500);
  }
  return undefined;
}

async function closeAlert(page: Page) {
  const button = page.getByTestId('CustomAlertRedButton').last();
  if (await button.isVisible()) await button.tap(soon).catch(() => undefined);
}
