import { chooseCarryout } from './support/chooseCarryout';
import { openApp, type Road, type RoadOptions } from './support/openApp';
import { openAtStore } from './support/openAtStore';

let road: Road;
afterEach(() => road.close());

const form = (part: string) => road.page.getByTestId(`DeliveryAddressForm${part}`);
const deliverHere = () => form('SubmitButton').click();
const suggestions = () => road.page.getByTestId('StreetAddressSearchResult');
const showsMenuOf = (street: string) =>
  road.page.getByTestId('Occasion Button').filter({ hasText: 'Delivery' }).getByText(street).waitFor();

async function chooseOccasion(occasion: 'Carryout' | 'Delivery') {
  await road.page.getByTestId('LocalizationToggle').click({
    position: { x: occasion === 'Delivery' ? 300 : 60, y: 25 },
  });
}

async function pickAddress(text: string) {
  await road.page.getByPlaceholder('Search for an address').last().fill(text);
  await suggestions().last().click();
  await form('SubmitButton').waitFor();
}

async function openAsGuest(text: string, options?: RoadOptions) {
  road = await openApp(options);
  await road.page.getByText('Continue as Guest').click();
  await chooseOccasion('Delivery');
  await pickAddress(text);
}

async function openSavedAddresses() {
  road = await openAtStore({ isMember: true });
  await road.page.getByTestId('Occasion Button').click();
  await chooseOccasion('Delivery');
  await road.page.getByTestId('ETAText').last().waitFor();
}

test('a guest completes a suggested address and sees the menu of the store that delivers there', async () => {
  await openAsGuest('12 legacy frisco');
  const { page, services } = road;
  await form('CityInput').fill('');
  await form('ZipCodeInput').fill('750');
  await form('LocationNicknameInput').fill('Mom #1');
  await deliverHere();
  await page.getByText('Enter a valid city').waitFor();
  await page.getByText('Enter a valid zip code').waitFor();
  // The first match is the hint below the delivery instructions, which is always shown.
  await page.getByText('No special characters').nth(1).waitFor();
  expect(services.requests('POST /stores/search')).toHaveLength(0);

  await form('CityInput').fill('Frisco');
  await form('ZipCodeInput').fill('75035');
  await form('SecondaryAddressInput').fill('Apt. 4/B');
  await form('LocationNicknameInput').fill('Mom');
  await deliverHere();
  await showsMenuOf('12 Legacy Drive');

  await page.reload();
  await showsMenuOf('12 Legacy Drive');
  expect(services.requests('POST /carts').map(({ body }) => body)).toEqual(
    Array(2).fill(
      expect.objectContaining({
        occasion: 'DELIVERY',
        deliveryAddress: expect.objectContaining({ address2: 'Apt. 4/B', state: 'TX', countryCode: 'US' }),
      }),
    ),
  );
});

test('an address without details is completed by hand, and one out of reach leads to carryout', async () => {
  await openAsGuest('12 main plano', {
    prepare: ({ services }) => services.fail('GET /maps/api/place/details/json'),
  });
  const { page } = road;
  expect(await form('MainAddressInput').inputValue()).toBe('12 Main Street');
  await deliverHere();
  await page.getByText('Select a state').nth(1).waitFor();
  await form('CityInput').fill('Amarillo');
  await form('ZipCodeInput').fill('79101');
  await form('StateInput').click();
  await page.getByTestId('StatePicker').selectOption('Texas');
  await page.getByTestId('StateSelectionButton').click();
  await deliverHere();
  await page.getByText("We don't deliver to that address").waitFor();
  await page.getByText('Switch to Carryout').click();
  await page.getByPlaceholder('City and State, or ZIP').waitFor();
});

test('while a service is slow or fails, the form keeps what was typed and is submitted once', async () => {
  await openAsGuest('12 legacy frisco');
  const { page, services } = road;
  services.fail('POST /stores/search', { status: 503, code: 'Busy' }, 1);
  await deliverHere();
  await page.getByText('Something went wrong while localizing with 12 Legacy Drive').waitFor();

  services.fail('POST /carts', {}, 1);
  await deliverHere();
  await page.getByText('Cart Creation Failed').waitFor();

  services.forgetRequests();
  services.slowDown('POST /carts', 1000);
  services.slowDown('GET /stores/*/menu', 1000);
  await form('SubmitButton').dblclick();
  expect(await form('SubmitButton').getAttribute('aria-busy')).toBe('true');
  await showsMenuOf('12 Legacy Drive');
  expect(services.requests('POST /carts')).toHaveLength(1);
});

test('a member orders to a saved address, and then picks up the next order', async () => {
  await openSavedAddresses();
  const { page, services } = road;
  await page.getByTestId('DeliverySavedAddress1').click();
  await page.getByTestId('SelectDeliveryAddress1').click();
  await showsMenuOf('88 Legacy Drive');
  await page.reload();
  await showsMenuOf('88 Legacy Drive');

  await page.getByTestId('Occasion Button').click();
  await chooseOccasion('Carryout');
  await chooseCarryout(page);
  await page.getByTestId('Occasion Button').filter({ hasText: 'Carryout' }).waitFor();
  const occasions = services.requests('POST /carts').map(({ body }) => Object(body).occasion);
  expect(occasions.slice(-2)).toEqual(['DELIVERY', 'CARRYOUT']);
});

test('a member adds an address once despite retries, changes another one and deletes it', async () => {
  await openSavedAddresses();
  const { page, services } = road;
  await page.getByTestId('EditSavedAddress0').click();
  await form('DeleteButton').click();
  await page.getByTestId('RemoveButton').click();
  await page.getByText('Cannot delete your primary address').waitFor();
  await form('LocationNicknameInput').fill('Old home');
  await deliverHere();
  await page.getByText('Old Home').waitFor();

  await page.getByTestId('DeliverySavedAddress1').click();
  await page.getByTestId('EditSavedAddress1').click();
  services.loseAnswer('DELETE /customer/addresses/*', 1);
  await form('DeleteButton').click();
  await page.getByTestId('RemoveButton').click();
  await page.getByText('Something went wrong while deleting').waitFor();
  await form('DeleteButton').click();
  await page.getByTestId('RemoveButton').click();
  await page.getByTestId('DeliverySavedAddress0').waitFor();
  expect(await page.getByTestId('DeliverySavedAddress1').count()).toBe(0);

  await page.getByTestId('AddNewAddressButton').click();
  await pickAddress('7 elm frisco');
  services.loseAnswer('POST /customer/addresses', 1);
  await deliverHere();
  await page.getByText('Something went wrong while localizing with this address').waitFor();
  services.fail('POST /carts', {}, 1);
  await deliverHere();
  await page.getByText('Cart Creation Failed').waitFor();
  await deliverHere();
  await showsMenuOf('7 Elm Street');
  expect(services.requests('POST /customer/addresses')).toHaveLength(1);
});

test('a member who changes an address and makes it the primary one orders to it', async () => {
  await openSavedAddresses();
  const { page, services } = road;
  await page.getByTestId('DeliverySavedAddress1').click();
  await page.getByTestId('EditSavedAddress1').click();
  await form('LocationNicknameInput').fill('Office');
  await form('MakePrimaryCheckbox').click();
  services.fail('GET /customer', {}, 1);
  await deliverHere();
  await page.getByText('Office').waitFor();
  await page.getByText('Deliver Here').last().click();
  await showsMenuOf('88 Legacy Drive');
});

test('a member whose profile loads slowly is not asked for an address before the saved ones appear', async () => {
  let answer = () => {};
  road = await openAtStore({
    isMember: true,
    prepare: ({ services }) => {
      answer = services.holdAnswer('GET /customer');
    },
  });
  const { page } = road;
  await page.getByTestId('Occasion Button').click();
  await chooseOccasion('Delivery');
  await page.getByTestId('AddNewAddressButton').waitFor();
  expect(await page.getByTestId('DeliverySavedAddress1').count()).toBe(0);
  answer();
  await page.getByTestId('DeliverySavedAddress1').waitFor();
});

test('a member whose profile does not load can still enter an address', async () => {
  road = await openAtStore({ isMember: true, prepare: ({ services }) => services.fail('GET /customer') });
  const { page, services } = road;
  await page.getByTestId('Occasion Button').click();
  await chooseOccasion('Delivery');
  await pickAddress('7 elm frisco');
  services.forgetRequests();
  await page.waitForTimeout(1000);
  expect(services.requests('GET /customer').length).toBeLessThan(3);
  expect(await form('MakePrimaryCheckbox').getAttribute('aria-checked')).toBe('false');
  await deliverHere();
  await showsMenuOf('7 Elm Street');
});
