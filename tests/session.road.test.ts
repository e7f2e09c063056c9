import type { Page } from 'playwright-core';
import { openApp, type Road, type RoadOptions } from './support/openApp';
import { openAtStore } from './support/openAtStore';
import { openCart } from './support/openCart';
import { earlierSession, rememberSession } from './support/rememberSession';

let road: Road;
afterEach(() => road.close());

const open = async (options?: RoadOptions) => {
  road = await openApp(options);
  return road;
};

const refreshes = ({ services }: Road) =>
  services.requests('POST /oidc/oauth2/token').filter(({ body }) => JSON.stringify(body).includes('refresh'));

const chooseStore = (page: Page) => page.getByPlaceholder('City and State, or ZIP').waitFor();

const signIn = (page: Page) => page.getByText('Continue as Guest').waitFor();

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

test('a guest session survives a restart, is refreshed once expired, and has its tokens in the secure store', async () => {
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

test.each([
  ['refuse', ({ services }: Road) => services.fail('*')],
  ['never answer', ({ services }: Road) => services.slowDown('*', 600_000)],
])(
  'with services that %s, the customer still gets to sign in, and is told what failed',
  async (_how, prepare) => {
    const { page } = await open({ prepare });
    await page.getByText('Continue as Guest').click();
    await page.getByText('Guest sign in error').waitFor();
  },
);

/** The screen that the customer gets to, and how many guest sessions the app requested. */
test.each([
  ['a valid session', true, 2040, chooseStore, 0],
  ["a guest's session that can't be refreshed", true, 2020, chooseStore, 1],
  ["a member's session that can't be refreshed", false, 2020, signIn, 0],
])('%s from the earlier app is taken over once', async (_name, isGuest, year, arrive, grants) => {
  const { page } = await open({ prepare: (closed) => rememberSession(closed, { isGuest, year }) });
  await arrive(page);
  expect(await page.evaluate((name) => localStorage.getItem(name), earlierSession)).toBeNull();
  const asked = road.services.requests('POST /oidc/oauth2/token').map(({ body }) => JSON.stringify(body));
  expect(asked.filter((body) => body.includes('"guest"'))).toHaveLength(grants);
});

test('a customer whose stored choice of store cannot be read chooses again', async () => {
  const entry = "localStorage['app:persist:appState']";
  road = await openAtStore({
    prepare: ({ context }) =>
      context.addInitScript({ content: `${entry} = ${entry}.replace('store', 'former')` }),
  });
  await chooseStore(road.page);
});

test('a restart keeps the time chosen for the order, and reports an expired cart', async () => {
  const requestedTime = new Date(Date.now() + 86_400_000).toISOString();
  const cartRoad = await openCart({ requestedTime });
  road = cartRoad;
  const { page, services, cart } = cartRoad;
  const expired = page.getByText('Your cart has expired');
  await page.getByTestId('FutureOrderText').waitFor();

  await page.reload();
  await page.getByTestId('MenuCategoryList').waitFor();
  expect(await cart()).toMatchObject({ requestedTime, lineItems: [{ quantity: 1 }] });
  expect(await expired.count()).toBe(0);

  services.expireCarts();
  await page.reload();
  await expired.waitFor();
  expect(await cart()).toMatchObject({ requestedTime });
  await page.reload();
  await page.getByTestId('MenuCategoryList').waitFor();
  expect(await expired.count()).toBe(0);
});

test('an app that is too old for the services offers only its update', async () => {
  const flag = { enabled: true, variables: { minimumVersions: { android: '6.1.0' } } };
  const { page } = await open({
    prepare: ({ context }) =>
      context.addInitScript({
        content: `globalThis.__flags = { ops_ma_5177_force_update_versions: ${JSON.stringify(flag)} }`,
      }),
  });
  await page.getByText('Update Now').click();
  await page.getByText('Update Now').waitFor();
  expect(road.services.requests('POST /oidc/oauth2/token')).toEqual([]);
});

test('loading the app can be retried after a failure', async () => {
  const script = '**/App-*.js';
  const { page, context } = await open({
    prepare: (closed) => closed.context.route(script, (route) => route.abort()),
  });
  await page.getByText('The app could not be loaded').waitFor();
  await context.unroute(script);
  await page.getByRole('button', { name: 'Try Again' }).click();
  await signIn(page);
});
