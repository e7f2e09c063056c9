import { leaveAndReturn } from './support/leaveAndReturn';
import type { Road } from './support/openApp';
import { openAtStore } from './support/openAtStore';
import { raiseSheet } from './support/raiseSheet';
import { scrollTo } from './support/scrollTo';

let road: Road;
afterEach(() => road.close());

const minutes = 60_000;
const inProgress = { status: 'STEP_IN_PROGRESS' };
const complete = { status: 'STEP_COMPLETE' };
const home = { address1: '1 Main Street', address2: 'Apt 4', city: 'Plano', state: 'TX', zip_code: '75024' };

/** Opens the app of a customer who placed an order shortly before closing it. */
async function followOrder(deliveryAddress: object, failures = 0) {
  const now = Date.now();
  const status = {
    order_number: 'B1234',
    store_number: '311016',
    delivery_address: deliveryAddress,
    estimated_time: (now + 20 * minutes) / 1000,
    estimated_delivery_time: (now + 20 * minutes) / 1000,
    steps: { received: complete, in_oven: inProgress, out_for_delivery: { status: 'STEP_PENDING' } },
    order_item_description: ['Large Tollan', 'Cheese Sticks'],
    order_item_quantity: [1, 2],
  };
  const order = {
    orderId: 'order-1',
    orderTime: new Date(now).toISOString(),
    promisedTime: new Date(now + 20 * minutes).toISOString(),
    storeLatitude: '33.07',
    storeLongitude: '-96.8',
  };
  const longAgo = new Date(now - 48 * 60 * minutes).toISOString();
  const former = { orderId: 'order-0', orderTime: longAgo, promisedTime: longAgo };
  const content = `{
    const key = 'app:persist:appState';
    const state = JSON.parse(localStorage[key] ?? '{}');
    state.placedOrders ??= JSON.stringify(${JSON.stringify([former, order])});
    localStorage[key] = JSON.stringify(state);
  }`;
  road = await openAtStore({
    prepare: async ({ context, page }) => {
      await page.addInitScript({ content: `if (window === window.top) ${content}` });
      await context.route(/orders.order-1.status/, (route) =>
        route.fulfill(failures-- > 0 ? { status: 500 } : { json: status }),
      );
    },
  });
  return { page: road.page, status };
}

test('a carryout order is tracked above the menu until it is complete, even after a restart', async () => {
  const { page, status } = await followOrder({});
  await page.getByText('CARRYOUT READY AT').waitFor();
  await page.getByText('Order Received').waitFor();

  await raiseSheet(page);
  await page.getByText('Carryout Details').waitFor();
  await page.getByText('#B1234').waitFor();
  await page.getByTestId('carryoutMap').waitFor();
  await page.getByText('(469) 555-0100').waitFor();
  await page.getByTestId('OrderItems').getByText('Cheese Sticks').waitFor();

  status.steps.out_for_delivery = complete;
  await leaveAndReturn(page);
  await page.getByText('Carryout Details').waitFor({ state: 'detached' });
  await page.getByTestId('CartButton').waitFor();
  await page.waitForFunction(() =>
    localStorage.getItem('app:persist:appState')?.includes('"placedOrders":"[]"'),
  );
});

test('a delivery shows its steps and the courier, although its status fails to load at first', async () => {
  const { page } = await followOrder(home, 2);
  await page.getByText('Preparing').waitFor();
  await page.getByText('DELIVERY ETA').waitFor();
  await raiseSheet(page);
  await page.getByText('1 Main Street Apt 4,').waitFor();
  const tracker = await page.locator('iframe').getAttribute('src');
  expect(atob(tracker?.split('UID=_')[1] ?? '')).toBe('311016|B1234');
});

test('the details of an order return by themselves after the restaurant or a later status was lost', async () => {
  const { page } = await followOrder({});
  const { services } = road;
  const phoneNumber = page.getByText('(469) 555-0100');
  const lack = page.getByText('Please see the order confirmation email for details.');
  services.dropConnection('GET /stores/311016');
  await page.reload();
  await raiseSheet(page);
  await lack.waitFor();
  services.recover();
  await phoneNumber.waitFor();

  await road.context.route(/order-1.status/, (route) => route.fulfill({ status: 500 }), { times: 1 });
  await leaveAndReturn(page);
  await lack.waitFor();
  await phoneNumber.waitFor();
});

test('a completed order disappears without scrolling the menu', async () => {
  const { page, status } = await followOrder({});
  await page.getByText('Order Received').waitFor();
  await scrollTo(page, 'pastaMenuSectionItem');
  const place = () => page.getByTestId('MenuCategoryList').evaluate((list) => list.scrollTop);
  const before = await place();
  status.steps.out_for_delivery = complete;
  await leaveAndReturn(page);
  await page.getByText('Order Received').waitFor({ state: 'detached' });
  await page.waitForTimeout(500);
  expect(await place()).toBe(before);
});
