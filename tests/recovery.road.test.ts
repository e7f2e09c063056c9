import type { Page } from 'playwright-core';
import type { Road } from './support/openApp';
import { openAtStore } from './support/openAtStore';

let road: Road;
afterEach(() => road.close());

/** Opens the app of a member who has lost the connection to one service. */
async function openWithout(route: string) {
  road = await openAtStore({ isMember: true, prepare: ({ services }) => services.dropConnection(route) });
  return road;
}

const press =
  (...testIds: string[]) =>
  async (page: Page) => {
    for (const id of testIds) await page.getByTestId(id).click();
  };

async function openDelivery(page: Page) {
  await page.getByTestId('Occasion Button').click();
  await page.getByTestId('LocalizationToggle').click({ position: { x: 300, y: 25 } });
}

test.each([
  ['the name', 'GET /customer', press('Profile Button'), 'Hey, Pizza Zestor', 'Hey, Pat Rivera'],
  [
    'past orders',
    'GET /orders',
    press('Profile Button', 'OrderHistory'),
    'UNABLE TO LOAD ORDER HISTORY',
    'View Details',
  ],
  ['saved addresses', 'GET /customer', openDelivery, 'Saved addresses didn’t load.', '88 Legacy Drive'],
  ['delivery times', 'POST /stores/search', openDelivery, 'Delivery Unavailable', /^ETA 30-40/],
])(
  'a screen that lacks %s fills by itself when the connection is back',
  async (_what, route, open, problem, content) => {
    const { page, services } = await openWithout(route);
    await open(page);
    await page.getByText(problem).first().waitFor();
    services.recover();
    await page.getByText(content).last().waitFor();
  },
);

test('saved addresses that load late do not replace the address that a member is typing', async () => {
  const { page, services } = await openWithout('GET /customer');
  await openDelivery(page);
  const field = page.getByTestId('StreetAddressInput').getByRole('textbox');
  await field.fill('7 elm');
  services.recover();
  await page.getByText('Saved addresses didn’t load.').waitFor({ state: 'detached' });
  await page.waitForTimeout(500);
  expect(await field.inputValue()).toBe('7 elm');
  await field.fill('');
  await page.getByText('88 Legacy Drive').waitFor();
});
