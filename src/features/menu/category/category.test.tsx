import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { menuApi, menuApiContentGateway, menuApiHub, type MenuCategory } from 'client-core';
import { PizzaInterstitialModal } from '#/features/pizza-builder/quick-view/PizzaInterstitialModal';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { CustomStore } from '#/shell/store/store';
import { ProductCategoryScreen } from './ProductCategoryScreen';
import type { Services } from '../../../../tests/stand-in/startServices';
import { fillCart } from '../../../../tests/support/fillCart';
import { openScreens, showInMenu } from '../../../../tests/support/runInMenu';
import { serveGuest } from '../../../../tests/support/serveGuest';
import { PizzaScreen } from '../pizzas/PizzaScreen';

const { dispatch, getState } = CustomStore;
const quickView = ScreenNames.PizzaInterstitialModal;
let services: Services;

beforeAll(async () => {
  services = await serveGuest();
  await fillCart(services, 0);
});
afterAll(() => services.close());

const showCategory = (category: string) =>
  showInMenu(<ProductCategoryScreen />, [
    { name: ScreenNames.Menu },
    { name: ScreenNames.ProductCategoryScreen, params: { category } },
  ]);

test('a pizza opens in the size that it is listed in, with the price of that size', async () => {
  showCategory('party of one');
  fireEvent.press(await screen.findByText('Pepperoni Zestor’s® Pizza'));
  const { names, params } = openScreens();
  expect(names.at(-1)).toBe(quickView);
  screen.unmount();

  showInMenu(<PizzaInterstitialModal />, [{ name: ScreenNames.Menu }, { name: quickView, params }]);
  await screen.findByText('Personal | Golden Pan');
  const { price, selectedCrust, selectedSize } = getState().pizzaBuilder;
  expect(price).toBe((selectedSize?.price ?? 0) + (selectedCrust?.price ?? 0));
});

test('two presses in a row add a side only once', async () => {
  const lines = () => getState().order.cart?.items.length ?? 0;
  const before = lines();
  showCategory('sides');
  const [add] = await screen.findAllByText('Add to Cart');
  if (!add) throw new Error('No side can be added from its card.');
  act(() => {
    fireEvent.press(add);
    fireEvent.press(add);
  });
  await waitFor(() => expect(lines()).toBe(before + 1));
  await waitFor(() => expect(screen.queryByRole('button', { busy: true })).toBeNull());
  expect(getState().order.cart?.items.map(({ quantity }) => quantity)).toEqual([1]);
});

test.each([
  ['party of one', () => showCategory('party of one')],
  [
    'pizza',
    () => showInMenu(<PizzaScreen />, [{ name: ScreenNames.Menu }, { name: ScreenNames.PizzaScreen }]),
  ],
])('a menu that fails to load for %s can be loaded again', async (_category, show) => {
  for (const api of [menuApi, menuApiContentGateway]) dispatch(api.util.resetApiState());
  services.fail('GET /stores/*/menu');
  show();
  const retry = await screen.findByText('Try Again');
  services.recover();
  fireEvent.press(retry);
  await screen.findByText('Pepperoni Zestor’s® Pizza');
});

test('an empty category shows a message and a way back', async () => {
  const { appState, order } = getState();
  const request = { storeNumber: order.store?.storeNumber ?? '', occasion: appState.occasion };
  const deals: Partial<MenuCategory> = { id: 'deals', name: 'Deals', products: [] };
  const hub = { categories: [deals as MenuCategory], featuredProducts: [] };
  await dispatch(menuApiHub.util.upsertQueryData('getMenuHub', request, hub));
  showCategory('deals');
  fireEvent.press(await screen.findByText('Back'));
  await waitFor(() => expect(openScreens().names).toEqual([ScreenNames.Menu]));
});
