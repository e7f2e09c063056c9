import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type Cart, menuApi, menuApiContentGateway, PizzaBuilderActions } from 'client-core';
import { Navigators, ScreenNames } from '#/foundation/screenNames';
import { navigationRef, openScreen } from '#/navigation/navigationRef';
import { CustomStore } from '#/shell/store/store';
import { PizzaBuilderScreen } from './PizzaBuilderScreen';
import { PizzaInterstitialModal } from './quick-view/PizzaInterstitialModal';
import { usePizzaBuilder } from './usePizzaBuilder';
import type { Services } from '../../../tests/stand-in/startServices';
import { fillCart } from '../../../tests/support/fillCart';
import { openScreens, runInMenu, showInMenu } from '../../../tests/support/runInMenu';
import { serveGuest } from '../../../tests/support/serveGuest';

const { CartScreen, Menu, PizzaBuilder, PizzaInterstitialModal: QuickView } = ScreenNames;
const tollan = 'CLSS001P|PROD129S';

const { dispatch, getState } = CustomStore;
const pizza = () => getState().pizzaBuilder;
let services: Services;
let cart: Cart;

beforeAll(async () => {
  services = await serveGuest();
  cart = await fillCart(services);
});
afterAll(() => services.close());
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  dispatch(PizzaBuilderActions.clearBuilder());
});

const isLoaded = () => waitFor(() => expect(pizza().selectedCrust).not.toBeNull(), { timeout: 4000 });

test('a pizza that fails to load says so, and is asked for again', async () => {
  dispatch(menuApi.util.resetApiState());
  dispatch(menuApiContentGateway.util.resetApiState());
  services.fail('GET /stores/*/menu');
  showInMenu(<PizzaBuilderScreen />, [{ name: Menu }, { name: PizzaBuilder, params: { itemId: tollan } }]);
  const retry = await screen.findByText('Try Again', {}, { timeout: 4000 });
  services.recover();
  fireEvent.press(retry);
  await isLoaded();
  await screen.findByText('TOLLAN PIZZA');
});

test('a line of the cart is changed in its builder, which stays open when the cart refuses', async () => {
  const { cartItemId = '' } = cart.items[0] ?? {};
  const params = { itemId: tollan, cartItemId };
  const builder = runInMenu(usePizzaBuilder, [{ name: CartScreen }, { name: PizzaBuilder, params }]);
  await isLoaded();
  expect(builder.current.buttonCopy).toBe('Update Cart');
  act(() => builder.current.increment());

  services.fail('PUT /carts/items', {}, 1);
  await act(() => builder.current.handleAddToCart());
  expect(openScreens().names).toEqual([CartScreen, PizzaBuilder]);
  expect(pizza()).toMatchObject({ quantity: 2, isCartLoading: false });
  await act(() => builder.current.handleAddToCart());
  expect(openScreens().names).toEqual([CartScreen]);
  expect(getState().order.cart?.items).toMatchObject([{ cartItemId, quantity: 2 }]);
});

test('the quick view hands its pizza over to the builder, and leaves none behind on other ways out', async () => {
  const params = { itemId: tollan };
  const open = async () => {
    showInMenu(<PizzaInterstitialModal />, [{ name: Menu }, { name: QuickView, params }]);
    await isLoaded();
  };
  await open();
  act(() => navigationRef.goBack());
  expect(pizza().builder.id).toBe('');

  await open();
  fireEvent.press(await screen.findByText('Customize'));
  expect(openScreens()).toMatchObject({ names: [Menu, PizzaBuilder], params: { fromInterstitial: true } });
  expect(pizza().builder.id).toBe(tollan);
});

test('a screen over the builder leaves it its pizza, or has it loaded again', async () => {
  const params = { itemId: tollan, fromInterstitial: true };
  runInMenu(usePizzaBuilder, [{ name: Menu }, { name: PizzaBuilder, params }]);
  await isLoaded();
  act(() => openScreen(Navigators.MenuNavigator, ScreenNames.Inbox));
  expect(pizza().builder.id).toBe(tollan);
  dispatch(PizzaBuilderActions.clearBuilder());
  act(() => navigationRef.goBack());
  await isLoaded();
});
