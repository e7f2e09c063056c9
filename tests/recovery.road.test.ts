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

test.each([
  ['the name', 'GET /customer', press('Profile Button'), 'Hey, Pizza Zestor', 'Hey, Pat Rivera'],
  [
    'past orders',
    'GET /orders',
    press('Profile Button', 'OrderHistory'),
    'UNABLE TO LOAD ORDER HISTORY',
    'View Details',
  ],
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
