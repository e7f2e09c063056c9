import { openApp, type Road } from './support/openApp';
import { openAtStore } from './support/openAtStore';
import { earlierSession, rememberSession } from './support/rememberSession';

let road: Road;
afterEach(() => road.close());

/** Opens the app at the menu, where links work at once. */
async function openMenu() {
  road = await openAtStore();
  await road.page.getByTestId('MenuCategoryList').waitFor();
  return road.page;
}

const follow = (link: string) => road.page.evaluate((url) => globalThis.__send?.('links.link', url), link);

/** The screens reported to analytics, including the cart, which has an event of its own. */
const screenViews = async () => {
  const events = await road.page.evaluate(() =>
    globalThis.__recorded?.filter(({ call }) => call === 'logEvent').map(({ args }) => args),
  );
  return (events ?? []).flatMap(([name, parameters]) => {
    if (name === 'view_cart') return ['the cart'];
    return name === 'screen_view' ? [(parameters as { screen_name: string }).screen_name] : [];
  });
};

test('links open their screens and available products, and unknown ones lead back to the menu', async () => {
  const page = await openMenu();
  await follow('brevaro://deals');
  await page.getByTestId('DealsScrollView').waitFor();
  await follow('brevaro://account/legal');
  await page.getByTestId('LegalInfoPrivacyPolicy').waitFor();
  await follow(
    'brevaro://pizzas/clss001p%7Cprod129s'.toUpperCase().replace('BREVARO://PIZZAS', 'brevaro://pizzas'),
  );
  await page.getByText('TOLLAN PIZZA', { exact: true }).waitFor();
  await follow('brevaro://pizzas/none');
  await page.getByText('Oops...').waitFor();
  await page.getByText('Go to Menu').click();
  await page.getByTestId('MenuCategoryList').waitFor();
  // The app has gone back to the menu instead of opening another one.
  expect(await page.getByTestId('MenuCategoryList').count()).toBe(1);
  expect((await screenViews()).slice(0, 5)).toEqual([
    'Menu',
    'DealsScreen',
    'LegalInfo',
    'PizzaBuilder',
    'FallbackScreen',
  ]);
});

test("a browser's back button closes popups, goes back through the screens, and then leaves the app", async () => {
  const page = await openMenu();
  await page.getByTestId('sides-categoryButton').tap();
  const sides = page.getByTestId('Sides-OverflowHeaderTitle').last();
  await sides.waitFor();
  const sheet = page.getByTestId('InfoSheetTitle');
  await page.getByTestId('InfoIconButton').locator('visible=true').last().tap();
  await sheet.waitFor();
  await page.goBack();
  await sheet.waitFor({ state: 'detached' });

  await page.getByText('Ardelo Fries').last().tap();
  await page.getByRole('dialog').waitFor();
  await page.goBack();
  const popup = page.locator('[aria-modal=true]');
  await popup.waitFor({ state: 'detached' });
  expect(await sides.count()).toBe(1);

  // A link also closes the popup of the previous screen.
  await page.getByText('Ardelo Fries').last().tap();
  await page.getByRole('dialog').waitFor();
  await follow('brevaro://deals');
  await page.getByTestId('DealsScrollView').waitFor();
  await popup.waitFor({ state: 'detached' });
  await page.goBack();
  await page.getByTestId('DealsScrollView').waitFor({ state: 'detached' });

  await page.goBack();
  await sides.waitFor({ state: 'detached' });
  await page.getByTestId('MenuCategoryList').waitFor();
  await page.goBack();
  await page.waitForURL('about:blank');
});

test.each(['brevaro://cart', 'brevaro://?af_deeplink=true&deep_link_value=cart'])(
  'the link that starts the app waits for the menu: %s',
  async (link) => {
    road = await openAtStore({ path: `/?link=${encodeURIComponent(link)}` });
    await road.page.getByTestId('cartWrapperScrollView').waitFor();
    expect(await road.page.getByTestId('MenuCategoryList').count()).toBe(1);
    expect(await screenViews()).toEqual(['Menu', 'the cart']);
  },
);

const campaign = 'utm_source=a&utm_medium=b&utm_campaign=c';
const promoLink = `brevaro://promo/SAVE%32%30?${campaign}`;
const reach = (link: string) => async () => {
  await openMenu();
  await follow(link);
  return road;
};
test.each([
  ['starts the app', () => openAtStore({ path: `/?link=${encodeURIComponent(promoLink)}` })],
  ['reaches the running app', reach(promoLink)],
  [
    'the attribution service hands over',
    reach(`brevaro://x?af_deeplink=true&deep_link_value=promo%2FSAVE20&${campaign}`),
  ],
])('a promo link that %s applies its code once, and reports its campaign', async (_when, open) => {
  road = await open();
  await road.page.getByText('Coupon Applied!').waitFor();
  expect(road.services.requests('POST /carts/promocode/SAVE20')).toHaveLength(1);
  const campaigns = await road.page.evaluate(() =>
    globalThis.__recorded?.filter(({ call }) => call === 'logCampaign').map(({ args }) => args),
  );
  expect(campaigns).toEqual([[{ source: 'a', medium: 'b', campaign: 'c' }]]);
});

test('a screen that a link opens during the splash screen leads back to the store search', async () => {
  road = await openApp({ prepare: rememberSession });
  const { page } = road;
  await page.waitForFunction((entry) => !(entry in localStorage), earlierSession);
  await follow('brevaro://x?af_deeplink=true&deep_link_value=account%2Flegal');
  await page.getByTestId('LegalInfoPrivacyPolicy').waitFor();
  const chooseStore = page.getByPlaceholder('City and State, or ZIP');
  await chooseStore.waitFor({ state: 'attached' });
  await page.getByTestId('LegalInfoBackButton').first().tap();
  await chooseStore.waitFor();
});

test("links can open the app's own web pages, but no others", async () => {
  const page = await openMenu();
  await follow(
    `brevaro://x?af_deeplink=true&deep_link_value=${encodeURIComponent('account/account?source=https://example.com')}`,
  );
  await page.getByText('There is no page to show').waitFor();
  expect(await page.locator('iframe').count()).toBe(0);
  await follow('brevaro://account/close-account');
  await page.frameLocator('iframe').getByText('Write to hello@example.com').waitFor();
});
