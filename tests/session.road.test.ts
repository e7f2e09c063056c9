import type { Page } from 'playwright-core';
import { openApp, type Road, type RoadOptions } from './support/openApp';

let road: Road;
afterEach(() => road.close());

const open = async (options?: RoadOptions) => {
  road = await openApp(options);
  return road;
};

const refreshes = ({ services }: Road) =>
  services.requests('POST /oidc/oauth2/token').filter(({ body }) => JSON.stringify(body).includes('refresh'));

const chooseStore = (page: Page) => page.getByPlaceholder('City and State, or ZIP').waitFor();

async function becomeGuest(page: Page) {
  await page.getByText('Continue as Guest').click();
  await chooseStore(page);
}

/** What the app keeps in its own storage, outside the secure store. */
const readSession = (page: Page) =>
  page.evaluate(() => {
    const [key] = Object.keys(localStorage).filter(
      (name) => name.startsWith('app:') && name.includes('appState'),
    );
    return { key, text: localStorage.getItem(key ?? '') ?? '' };
  });

test('a guest session outlives a restart, refreshed once it has expired, and its tokens stay in the secure store', async () => {
  const { page } = await open();
  await becomeGuest(page);
  await page.waitForFunction(() => Object.keys(localStorage).some((name) => name.startsWith('secure:')));
  const { key = '', text } = await readSession(page);
  expect(text).toContain('authTokenExpirationDate');
  expect(text).not.toMatch(/authToken\\?":|refreshToken/);

  await page.reload();
  await chooseStore(page);
  const before = refreshes(road).length;

  const expired = text.replace(/20\d\d-[\d-]+T[\d:.]+Z/, '2020-01-01T00:00:00.000Z');
  await page.evaluate(([name, value]) => localStorage.setItem(name, value), [key, expired] as const);
  await page.reload();
  await chooseStore(page);
  expect(refreshes(road).length).toBeGreaterThan(before);
});

test('with the services down the customer still comes to sign in, and hears what failed', async () => {
  const { page } = await open({ prepare: ({ services }) => services.fail('*') });
  await page.getByText('Continue as Guest').click();
  await page.getByText('Guest sign in error').waitFor();
});
