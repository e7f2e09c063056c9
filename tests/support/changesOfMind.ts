/*
 * Changes an order in one of several ways, either by tapping through the app or by calling the
 * service with the page's own session. Every change made in the app, except the restart, begins
 * with a link through follow, which is why the open screen doesn't matter. The helpers then wait
 * for the elements they need and reject when these don't come, so a caller has to expect failures.
 * Only the choice of a side draws from the seeded random numbers.
 */
import { DateTime } from 'luxon';
import type { Locator, Page } from 'playwright-core';
import type { Chance } from './chance';
import type { Road } from './openApp';
import { cartAtService } from './openCart';
import { changeCart, tollanPizza } from '../stand-in/callServices';

/** The time zone of the stores, which the phone uses, too. */
export const storeZone = 'America/Chicago';

type ChangeOfMind = [name: string, make: (road: Road, mind: Chance) => Promise<unknown>];

/** Things that a member may do before ordering. Each can start from any screen, and may fail when the network does. */
export const changesOfMind: ChangeOfMind[] = [
  ['another side', ({ page }, mind) => addSide(page, mind)],
  ['one more', async ({ page }) => (await inCart(page, '[data-testid="PlusIcon"]')).first().tap(soon)],
  ['one less', async ({ page }) => (await inCart(page, '[data-testid="MinusIcon"]')).last().tap(soon)],
  ['a suggestion', async ({ page }) => (await inCart(page, suggestion)).first().tap(soon)],
  ['for tomorrow', ({ page }) => scheduleForTomorrow(page)],
  ['for now', ({ page }) => orderForNow(page)],
  ['to be brought home', ({ page }) => deliverTo(page, 0)],
  ['to be brought to work', ({ page }) => deliverTo(page, 1)],
  ['to take away', ({ page }) => carryOut(page)],
  ['restart', ({ page }) => page.reload()],
  ['for tomorrow, on another phone', scheduleElsewhere],
  ['a pizza, on another phone', addElsewhere],
];

/**
 * The link is pasted into a quoted script, so it must not contain a single quote.
 */
export const follow = (page: Page, link: string) =>
  page.evaluate(`__send('links.link', 'brevaro://${link}')`);

export const suggestion = '[data-testid^="RecommendedItem-"]';
/**
 * Shorter than the 15 seconds that openApp sets as the default, so a change that can't be made
 * gives up early.
 */
export const soon = { timeout: 5000 };

export async function addSide(page: Page, { oneOf }: Chance) {
  await follow(page, 'category/sides');
  const adds = page.getByLabel('Add to Cart');
  await adds.last().waitFor();
  await page.waitForTimeout(500);
  // Chooses among the last nine buttons, or all of them if there are fewer. If none are left,
  // oneOf returns undefined and nothing is tapped.
  await oneOf((await adds.all()).slice(-9))?.tap(soon);
  await page.waitForTimeout(500);
}

/**
 * Rejects after five seconds if the cart shows no match. The result is a locator, which looks the
 * element up again when it is tapped, so a redrawn cart does no harm.
 */
async function inCart(page: Page, selector: string): Promise<Locator> {
  await follow(page, 'cart');
  const found = page.getByTestId('cartWrapperScrollView').last().locator(selector);
  await found.first().waitFor(soon);
  return found;
}

async function openSchedule(page: Page) {
  await (await inCart(page, '[data-testid="CarryoutScheduleForLaterButton"]')).tap(soon);
  await page.getByTestId('DateRow').waitFor(soon);
}

async function scheduleForTomorrow(page: Page) {
  await openSchedule(page);
  await page.getByTestId('DateRow').tap(soon);
  // The date has to be the store's. At 23:30 on 4 May in Chicago it is already 5 May in UTC, where
  // tomorrow would be 6 May instead of 5 May.
  const tomorrow = DateTime.now().setZone(storeZone).plus({ days: 1 });
  await page.locator('dialog input').fill(tomorrow.toISODate() ?? '', soon);
  await page.getByText('OK', { exact: true }).tap(soon);
  await page.getByTestId('ScheduleButton').tap(soon);
}

async function orderForNow(page: Page) {
  await openSchedule(page);
  await page.getByTestId('AsapScheduleButton').tap(soon);
}

/* Adds something to the cart without the app knowing. */

async function addElsewhere(road: Road) {
  const { call } = await cartAtService(road);
  const products = [{ configuredProduct: tollanPizza, quantity: 1 }];
  await changeCart(call, 'POST', '/items', { products });
}

async function scheduleElsewhere(road: Road) {
  const { call, cart } = await cartAtService(road);
  // The cart's present store, occasion and address are sent back with the new time, so that the
  // request keeps them.
  const { storeNumber, occasion, recipient } = await cart();
  const deliveryAddress = recipient?.cartDeliveryAddress ?? undefined;
  const noon = DateTime.now().setZone(storeZone).plus({ days: 1 }).set({ hour: 12, minute: 0, second: 0 });
  // Noon in Chicago becomes 17:00 UTC in summer and 18:00 UTC in winter.
  const requestedTime = noon.toUTC().toISO() ?? undefined;
  await changeCart(call, 'POST', '', { storeNumber, occasion, deliveryAddress, requestedTime });
}

/**
 * Both choices share one toggle, so the tapped side decides: x = 60 is carryout and x = 300 is
 * delivery. These positions suit the 412 pixel wide screen of openApp.
 */
async function choosePlace(page: Page, x: number) {
  await follow(page, 'menu');
  await page.getByTestId('Occasion Button').last().tap(soon);
  const toggle = page.getByTestId('LocalizationToggle').last();
  await toggle.click({ ...soon, position: { x, y: 25 } });
}

const menuOpens = (page: Page) => page.getByTestId('MenuCategoryList').waitFor({ timeout: 10_000 });

/**
 * The address is a position in the saved list, counted from 0. It has to be opened first and then
 * confirmed.
 */
async function deliverTo(page: Page, address: number) {
  await choosePlace(page, 300);
  await page.getByTestId(`DeliverySavedAddress${address}`).last().click(soon);
  await page.getByTestId(`SelectDeliveryAddress${address}`).last().click(soon);
  await menuOpens(page);
}

async function carryOut(page: Page) {
  await choosePlace(page, 60);
  const field = page.getByPlaceholder('City and State, or ZIP').last();
  await field.fill('75024', soon);
  await field.press('Enter');
  await page.getByText('Carryout From Here').last().click(soon);
  await menuOpens(page);
}
