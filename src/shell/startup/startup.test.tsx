import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, render, waitFor } from '@testing-library/react-native';
import {
  type Cart,
  type CartItem,
  grantRetry,
  logout,
  menuApi,
  menuApiContentGateway,
  menuApiContentGatewayHub,
  OrderActions,
  storeApi,
  storeApiLocalization,
} from 'client-core';
import { Provider } from 'react-redux';
import { newProductsAPI } from '#/features/product-cards/newProductsAPI';
import { getOptimizelyInstance, optimizelyUser } from '#/foundation/settings/getOptimizelyInstance';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef } from '#/navigation/navigationRef';
import { ExperimentProvider } from '#/platform/experiments';
import { showToast } from '#/platform/toast';
import {
  forgetCustomer,
  setCarryoutLocalizationInfo,
  setDeliveryLocalizationInfo,
  setKorvuAuth,
} from '#/state/appStateSlice';
import { customAlertShow } from '#/ui/customAlert';
import { AnimatedSplashScreen } from './AnimatedSplashScreen';
import { startTimes } from './useStartup';
import { startServices, type Services } from '../../../tests/stand-in/startServices';
import { cachesToSettle, reachServices } from '../../../tests/support/reachServices';
import { openScreens, Screens, Stack } from '../../../tests/support/runInMenu';
import { CustomClientCoreProvider } from '../store/CustomClientCoreProvider';
import { CustomStore } from '../store/store';

jest.mock('#/foundation/settings/remoteAddresses', () => ({
  assetsHost: 'http://services',
  filterListsAddress: 'http://services/lists',
}));
jest.mock('#/platform/settings', () => {
  const settings = jest.requireActual('#/platform/settings');
  const address = 'http://services';
  return {
    ...settings,
    buildKeys: { ...settings.buildKeys, KORVU_AUTH_URL: address, BREVARO_V1_URL: address },
  };
});
jest.mock('#/platform/toast', () => ({ showToast: jest.fn() }));
jest.mock('#/ui/customAlert', () => ({ customAlertShow: jest.fn() }));

let services: Services;
beforeAll(async () => {
  services = await startServices();
  reachServices(services);
});
afterAll(async () => {
  await cachesToSettle();
  await services.close();
});

const { dispatch, getState } = CustomStore;
const { getMenu } = menuApiContentGatewayHub.endpoints;
startTimes.hold = 0;
grantRetry.pause = 1;

/** Starts the app for a member who has chosen a store before, and returns the screen that opens. */
async function start({ longestWait = 20_000 } = {}) {
  startTimes.longestWait = longestWait;
  const { access_token, refresh_token } = services.addMember();
  dispatch(
    setKorvuAuth({
      authToken: access_token,
      refreshToken: refresh_token,
      authTokenExpirationDate: '2020-01-01T00:00:00.000Z',
      isGuest: false,
    }),
  );
  render(
    <Provider store={CustomStore}>
      <CustomClientCoreProvider enableCoreConfig={false}>
        <ExperimentProvider optimizely={getOptimizelyInstance} user={optimizelyUser}>
          <NavigationContainer ref={navigationRef}>
            <Stack.Navigator initialRouteName={ScreenNames.SplashScreen}>
              <Stack.Screen name={ScreenNames.SplashScreen} component={AnimatedSplashScreen} />
              <Stack.Screen name={Navigators.LandingNavigator} component={Screens} />
              <Stack.Screen name={Navigators.MenuNavigator} component={Screens} />
            </Stack.Navigator>
          </NavigationContainer>
        </ExperimentProvider>
      </CustomClientCoreProvider>
    </Provider>,
  );
  const routes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);
  await waitFor(() => expect(routes()).not.toContain(ScreenNames.SplashScreen), { timeout: 20_000 });
  return openScreens().names.at(-1);
}

const menuRoute = 'GET /stores/*/menu';
const tokenRoute = 'POST /oauth2/token';

beforeEach(async () => {
  services.recover();
  jest.clearAllMocks();
  for (const level of ['warn', 'error'] as const) jest.spyOn(console, level).mockImplementation();
  const { storeSearch } = storeApiLocalization.endpoints;
  const search = { occasionId: 'CARRYOUT', postalCode: '75024' } as const;
  const [store] = await dispatch(storeSearch.initiate(search, { track: false })).unwrap();
  if (!store) throw new Error('No store was found.');
  dispatch(setCarryoutLocalizationInfo({ store }));
  await dispatch(getMenu.initiate(store.storeId, { subscribe: false }));
});
afterEach(() => {
  cleanup();
  for (const { util } of [menuApi, menuApiContentGateway]) {
    for (const request of dispatch(util.getRunningQueriesThunk())) request.abort();
  }
  logout();
  dispatch(forgetCustomer());
  for (const { util } of [newProductsAPI, storeApi]) dispatch(util.resetApiState());
});

test('the app opens the menu of the last store, with its current data and its place on the map', async () => {
  const { store } = getState().appState.autoLocalizationInfo?.carryoutInfo ?? {};
  if (!store) throw new Error('No store was chosen.');
  dispatch(setCarryoutLocalizationInfo({ store: { ...store, hours: [] } }));
  expect(await start()).toBe(ScreenNames.Menu);
  const { hours, latitude, longitude } = store;
  expect(latitude).toBeDefined();
  expect(getState().order.store).toMatchObject({ hours, latitude, longitude });
});

/** Starts the app with items in the cart and a stored address, and returns the cart that it creates. */
async function startAfterDelivery(cart: Pick<Cart, 'occasionId' | 'deliveryAddress'>) {
  const { store } = getState().appState.autoLocalizationInfo?.carryoutInfo ?? {};
  if (!store) throw new Error('No store was chosen.');
  dispatch(setDeliveryLocalizationInfo({ store, storeSearchPayload: {}, deliveryAddress }));
  const line: CartItem = {
    cartItemId: '1',
    id: '',
    name: '',
    price: 1,
    quantity: 1,
    type: 'PRODUCT',
    isLineup: false,
  };
  const sums = { subtotal: 1, total: 1, fees: [], tax: [] };
  dispatch(OrderActions.setCart({ type: 'KORVU', items: [line], ...sums, ...cart }));
  expect(await start()).toBe(ScreenNames.Menu);
  return getState().order.cart;
}
const deliveryAddress = { address1: '7 Elm Street', city: 'Frisco', state: 'TX', postalCode: '75034' };

test('a carryout order that was started after a delivery stays a carryout', async () => {
  expect(await startAfterDelivery({ occasionId: 'CARRYOUT' })).toMatchObject({ occasionId: 'CARRYOUT' });
});

test('a delivery keeps the instructions that were entered at checkout', async () => {
  const instructed = { ...deliveryAddress, deliveryInstructions: 'Ring twice' };
  const cart = await startAfterDelivery({ occasionId: 'DELIVERY', deliveryAddress: instructed });
  expect(cart).toMatchObject({ occasionId: 'DELIVERY', deliveryAddress: instructed });
});

const { Home, Menu, SignIn } = ScreenNames;

describe.each([
  ['hangs', (route: string) => services.slowDown(route, 600_000)],
  ['refuses', (route: string) => services.fail(route)],
  ['lies', (route: string) => services.fail(route, { status: 200 })],
])('a service that %s', (how, disturb) => {
  test.each([
    ['GET /newProducts.json', how === 'hangs' ? Home : Menu],
    ['GET /customer', Menu],
    ['GET /stores/*', Menu],
    [tokenRoute, Home],
    ['POST /carts', Home],
    [menuRoute, Home],
    ['*', Home],
  ])('at %s opens %s, and the customer stays signed in', async (route, screen) => {
    if (route === menuRoute) dispatch(menuApiContentGateway.util.resetApiState());
    disturb(route);
    // On a busy machine, loading a menu can take long.
    expect(await start({ longestWait: screen === Menu ? 20_000 : 500 })).toBe(screen);
    expect(getState().customer.authToken).not.toBe('');
    expect(customAlertShow).not.toHaveBeenCalled();
    expect(jest.mocked(showToast).mock.calls).toHaveLength(screen === Menu ? 0 : 1);
  });
});

test('a member whose session is refused gets to the sign-in screen, without further alerts', async () => {
  services.fail(tokenRoute, { status: 401 });
  expect(await start()).toBe(SignIn);
  expect(getState().customer.authToken).toBe('');
  expect(customAlertShow).not.toHaveBeenCalled();
});

test('a member whose session is refused after the start has timed out gets there, too', async () => {
  services.fail(tokenRoute, { status: 401 });
  services.slowDown(tokenRoute, 400);
  expect(await start({ longestWait: 500 })).toBe(Home);
  await waitFor(() => expect(openScreens().names).toEqual([SignIn]), { timeout: 10_000 });
});

test('a menu that loads after the start has timed out does not open', async () => {
  dispatch(menuApiContentGateway.util.resetApiState());
  services.slowDown(menuRoute, 1000);
  expect(await start({ longestWait: 500 })).toBe(Home);
  await act(() => dispatch(menuApiContentGateway.util.getRunningQueriesThunk())[0]);
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(openScreens().names).toEqual([Home]);
});
