import { openApp, type Road, type RoadOptions } from './support/openApp';
import { scrollTo } from './support/scrollTo';

let road: Road;
afterEach(() => road.close());

/** Goes from the first screen to the store search. */
async function openAsGuest(options?: RoadOptions) {
  road = await openApp(options);
  await road.page.getByText('Continue as Guest').click();
}

const field = () => road.page.getByPlaceholder('City and State, or ZIP');
const cards = () =>
  road.page.locator('[data-testid^="SearchResult"]:not([data-testid^="SearchResultSelection"])');
const orderHere = () => road.page.getByText('Carryout From Here');
const menuOf = (street: string) => road.page.getByTestId('Occasion Button').getByText(street).waitFor();
const inPlano = { latitude: 33.079, longitude: -96.804 };

async function searchFor(postalCode: string) {
  await field().fill(postalCode);
  await field().press('Enter');
}

test('a typed postal code leads to a store and its menu, and the next start opens that menu', async () => {
  await openAsGuest();
  const { page } = road;
  await searchFor('75024');
  await orderHere().waitFor();
  expect(await cards().count()).toBe(5);
  expect(await page.getByTestId('MapMarker').count()).toBeGreaterThan(5);
  expect(await cards().first().textContent()).toMatch(
    /8005 Ohio Drive.*Plano, TX, 75024.*Ready in 15 minutes.*1\.3 mi/,
  );

  await cards().nth(1).click();
  await page.getByTestId('SearchResultSelection2').click();
  await menuOf('5700 Legacy Drive');

  await page.reload();
  await menuOf('5700 Legacy Drive');
});

test('another store is chosen above the menu, and its own menu begins at the top', async () => {
  await openAsGuest({ permissions: ['geolocation'], geolocation: inPlano });
  const { page, services } = road;
  await page.getByTestId('AutoLocalizeButton').click();
  await orderHere().click();
  const menu = page.getByTestId('MenuCategoryList');
  await scrollTo(page, 'drinksMenuSection');
  await page.getByTestId('Occasion Button').tap();
  await menu.waitFor({ state: 'hidden' });
  // The customer can go back to it.
  expect(await menu.count()).toBe(1);

  const inSight = (id: string) => page.getByTestId(id).locator('visible=true');
  await inSight('AutoLocalizeButton').locator('path[fill="#fff"]').waitFor();
  services.forgetRequests();
  await inSight('LocalizationToggle').click({ position: { x: 300, y: 25 } });
  await inSight('AutoLocalizeButton').waitFor({ state: 'detached' });
  await inSight('LocalizationToggle').click({ position: { x: 60, y: 25 } });
  await inSight('autoCompleteTextInput').fill('75093');
  await page.keyboard.press('Enter');
  await orderHere().locator('visible=true').click();
  await menuOf('3960 Legacy Drive');
  expect(services.requests('POST /stores/search')).toHaveLength(1);
  expect(await menu.evaluate((list) => list.scrollTop)).toBe(0);
});

test('nothing else can be chosen while a store is being opened', async () => {
  await openAsGuest();
  const { page, services } = road;
  const answer = services.holdAnswer('POST /carts');
  await searchFor('75024');
  await orderHere().click();
  await cards().nth(1).click();
  await page.getByTestId('LocalizationToggle').click({ position: { x: 300, y: 25 } });
  expect(await page.getByTestId('SearchResultSelection1').count()).toBe(1);
  expect(await field().count()).toBe(1);
  answer();
  await menuOf('8005 Ohio Drive');
});

test('a city is picked from the suggestions, and a store on the map joins the list', async () => {
  await openAsGuest();
  const { page } = road;
  await field().fill('Plano');
  await page.getByTestId('CarryoutSearchResult').filter({ hasText: 'Plano, TX, USA' }).click();
  await orderHere().waitFor();

  await page.getByTestId('MapMarker').nth(7).dispatchEvent('click');
  await page.getByTestId('SearchResultSelection6').click();
  await page.getByTestId('Occasion Button').waitFor();
});

test("the phone's position finds the nearest stores", async () => {
  await openAsGuest({ permissions: ['geolocation'], geolocation: inPlano });
  const { page, services } = road;
  // A second press looks again, although the phone hasn't moved.
  services.fail('POST /stores/search', {}, 1);
  await page.getByTestId('AutoLocalizeButton').click();
  await page.getByTestId('SearchAgainButton').waitFor();
  await page.getByTestId('AutoLocalizeButton').click();
  await orderHere().waitFor();
  await page.getByTestId('UserPosition').waitFor();
  expect(await cards().first().textContent()).toContain('1.3 mi');

  // The phone hasn't moved since the map began to follow it, but its position must be found again.
  await searchFor('75035');
  await page.getByText('9200 Lebanon Road').waitFor();
  await page.getByTestId('AutoLocalizeButton').click();
  await page.getByText('8005 Ohio Drive').waitFor();
});

test('a customer who denies access to the location can still type a place', async () => {
  await openAsGuest();
  await road.page.getByTestId('AutoLocalizeButton').click();
  await road.page.getByText('Location Services are not enabled').waitFor();
  await searchFor('75024');
  await orderHere().waitFor();
});

test('a location that arrives after a place was typed changes nothing', async () => {
  await openAsGuest({
    prepare: ({ page }) =>
      page.addInitScript(() => {
        const answers: PositionCallback[] = [];
        Object.assign(globalThis, {
          answerLocation: (coords: object) =>
            answers.forEach((answer) => answer({ coords } as GeolocationPosition)),
        });
        navigator.permissions.query = async () => ({ state: 'granted' }) as PermissionStatus;
        navigator.geolocation.getCurrentPosition = (answer) => void answers.push(answer);
      }),
  });
  const { page, services } = road;
  await page.getByTestId('AutoLocalizeButton').click();
  await searchFor('10001');
  await page.getByText('No Nearby Locations').waitFor();
  await page.evaluate('answerLocation({ latitude: 33.079, longitude: -96.804 })');
  await page.waitForTimeout(500);
  expect(services.requests('POST /stores/search')).toHaveLength(1);
  await page.getByText('No Nearby Locations').waitFor();
});

test('the late result of an earlier search is never shown', async () => {
  await openAsGuest();
  const { page, services } = road;
  services.slowDown('POST /stores/search', 2500, 1);
  await searchFor('75024');
  // The search has been sent once the field has lost the focus.
  await page.waitForFunction(() => document.activeElement?.tagName !== 'INPUT');
  await searchFor('10001');
  await page.getByText('No Nearby Locations').waitFor();
  await page.waitForTimeout(3000);
  await page.getByText('No Nearby Locations').waitFor();
  expect(await cards().count()).toBe(0);
});

test('a search that fails can be tried again', async () => {
  await openAsGuest();
  const { page, services } = road;
  services.fail('POST /stores/search', {}, 2);
  await searchFor('75024');
  await page.getByTestId('SearchAgainButton').waitFor();
  services.slowDown('POST /stores/search', 1000, 1);
  await page.getByTestId('SearchAgainButton').click();
  // The same place is searched for again before the second search has failed.
  await searchFor('75024');
  await orderHere().waitFor();
});

test.each([
  ['POST /carts', 'Cart Creation Failed'],
  ['GET /stores/*/menu', 'Cart Creation Failed'],
])('when %s fails, the customer is told and can choose again', async (route, message) => {
  await openAsGuest();
  const { page, services } = road;
  services.fail(route);
  await searchFor('75024');
  await orderHere().click();
  await page.getByText(message).waitFor();
  services.recover();
  await orderHere().click();
  await menuOf('8005 Ohio Drive');
});
