import type { Road } from './support/openApp';
import { openAtStore } from './support/openAtStore';
import { raiseSheet } from './support/raiseSheet';
import { scrollTo } from './support/scrollTo';

let road: Road;
afterEach(() => road.close());

test('a member gets a deal and a reward delivered to a new address, pays with a saved card and tracks the courier', async () => {
  road = await openAtStore({ isMember: true });
  const { page, services } = road;
  const press = (id: string) => page.getByTestId(id).last().tap();

  await press('Occasion Button');
  await page.getByTestId('LocalizationToggle').click({ position: { x: 300, y: 25 } });
  await press('AddNewAddressButton');
  await page.getByPlaceholder('Search for an address').last().fill('7 elm frisco');
  await press('StreetAddressSearchResult');
  await press('DeliveryAddressFormSubmitButton');
  await page.getByTestId('Occasion Button').getByText('7 Elm Street').waitFor();

  await press('VellRewards Button');
  await page.getByTestId('RedeemRewardButton3').tap();
  await page.getByTestId('Boneless Wings-HalfCard').tap();
  await press('WingBuilderAddToCartButton');
  await page.getByTestId('CartButton').getByText('1 ITEM').tap();
  await page.getByText('left until you reach the $10.99 minimum').waitFor();
  await page.getByText('Add More Food').last().tap();

  const wingNight = page.getByTestId('dealsMenuSectionItem').filter({ hasText: 'Wing Night' });
  await (await scrollTo(page, wingNight)).getByText('Get Started').tap();
  for (const flavor of ['Garlic Parmesan', 'Lemon Pepper Rub']) {
    await page.getByText('Choose', { exact: true }).first().tap();
    await page.getByRole('radio', { name: flavor }).tap();
    await press('WingBuilderAddToCartButton');
  }
  await press('DealBuilderAddToCartButton');
  await page.getByTestId('CartButton').getByText('2 ITEMS').tap();

  await press('CheckoutButton');
  await page.getByLabel('Confirm CVV').waitFor();
  await press('PlaceOrderButton');
  await page.getByText('Please confirm the CVV of your card').waitFor();
  await page.getByLabel('Confirm CVV').fill('123');
  await page.getByTestId('PlaceOrderButton').getByText('$24.01').tap();
  await page.getByText('DELIVERY ETA').waitFor();
  await raiseSheet(page);
  await page.frameLocator('iframe[src*=tracker]').getByText('At your door in about').waitFor();
  expect(await page.locator('iframe[src*=tracker]').boundingBox()).toMatchObject({ height: 348 });
  await page.getByText('7 Elm Street').last().waitFor();
  await page.getByTestId('OrderItems').getByText('Wing Night').waitFor();
  const orders = services.requests('POST /ordering-gateway/orders');
  expect(orders.filter(({ status }) => status === 200)).toHaveLength(1);
});
