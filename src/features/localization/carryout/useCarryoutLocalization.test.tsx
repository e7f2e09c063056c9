import { act, renderHook, waitFor } from '@testing-library/react-native';
import {
  DealBuilderActions,
  isCartInDoubt,
  type MenuProduct,
  OrderActions,
  orderApi,
  orderApiCart,
  type Store,
  storeApiLocalization,
} from 'client-core';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { getOptimizelyInstance, optimizelyUser } from '#/foundation/settings/getOptimizelyInstance';
import { showToast } from '#/platform/toast';
import { CustomClientCoreProvider } from '#/shell/store/CustomClientCoreProvider';
import { CustomStore } from '#/shell/store/store';
import { setOccasion } from '#/state/appStateSlice';
import { useCarryoutLocalization } from './useCarryoutLocalization';
import type { Services } from '../../../../tests/stand-in/startServices';
import { serveGuest, signInAsGuest } from '../../../../tests/support/serveGuest';

jest.mock('#/platform/toast', () => ({ showToast: jest.fn() }));

const { getState, dispatch } = CustomStore;
let services: Services;

beforeAll(async () => {
  services = await serveGuest();
  await getOptimizelyInstance.setUser(optimizelyUser);
});
afterAll(() => services.close());

function openScreen() {
  const { result } = renderHook(useCarryoutLocalization, {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={CustomStore}>
        <CustomClientCoreProvider enableCoreConfig={false}>{children}</CustomClientCoreProvider>
      </Provider>
    ),
  });
  return async (selectedStore: Store, requestedTime?: string) => {
    await act(() => result.current.localizeForCarryout({ selectedStore, requestedTime }));
    await waitFor(() => expect(result.current.isLoading).toBe(false));
  };
}

/** The nearest store, the next one, and one with a different menu. */
async function findStores(): Promise<[Store, Store, Store]> {
  const { storeSearch } = storeApiLocalization.endpoints;
  const { data = [] } = await dispatch(storeSearch.initiate({ postalCode: '75024' }));
  const [nearest, next] = data;
  const other = data.find(({ storeNumber }) => storeNumber === '317022');
  if (!nearest || !next || !other) throw new Error('The services know no stores');
  return [nearest, next, other];
}

const order = () => {
  const { store, cart } = getState().order;
  return { store: store?.storeNumber, cart: cart?.storeNumber };
};
const choice = () => getState().appState.autoLocalizationInfo?.carryoutInfo?.store.storeNumber;
const toasts = () => jest.mocked(showToast).mock.calls.map(([{ text1 }]) => text1);

beforeEach(async () => {
  services.recover();
  jest.mocked(showToast).mockClear();
  dispatch(OrderActions.clearCart());
  await act(signInAsGuest);
});

test('the current store is always that of the cart, whatever fails', async () => {
  const localize = openScreen();
  const [here, there, withoutMenu] = await act(findStores);
  const both = (store: Store) => ({ store: store.storeNumber, cart: store.storeNumber });

  services.fail('POST /carts');
  await localize(here);
  expect(order()).toEqual({ store: here.storeNumber, cart: undefined });
  expect(choice()).toBeUndefined();

  services.recover();
  await localize(here);
  expect(order()).toEqual(both(here));

  services.fail('POST /carts');
  await localize(there);
  expect(order()).toEqual(both(here));
  expect(choice()).toBe(here.storeNumber);

  services.recover();
  services.forgetRequests();
  services.fail('GET /stores/*/menu');
  await localize(withoutMenu);
  expect(order()).toEqual(both(here));
  await localize(here);
  expect(services.requests('POST /carts')).toHaveLength(0);

  services.recover();
  await localize(there);
  expect(order()).toEqual(both(there));
  expect(choice()).toBe(there.storeNumber);
  expect(toasts()).toEqual(['Cart Creation Failed', 'Cart Creation Failed', expect.stringMatching(/menu/)]);
});

test('a menu that fails after the sign-out is no concern of the next customer', async () => {
  const localize = openScreen();
  const [here, , withoutMenu] = await act(findStores);
  await localize(here);
  const route = 'GET /stores/*/menu';
  services.fail(route);
  services.slowDown(route, 300);
  const isOver = localize(withoutMenu);
  await act(signInAsGuest);
  await isOver;
  expect(toasts()).toEqual([]);
});

test('an order for tomorrow keeps its time at another store, if that takes orders ahead', async () => {
  const localize = openScreen();
  const [here, onlyForNow, there] = await act(findStores);
  await localize(here);
  const requestedTime = new Date(Date.now() + 86_400_000).toISOString();
  const wanted = { storeNumber: here.storeNumber, occasion: 'CARRYOUT', requestedTime } as const;
  await act(() => dispatch(orderApiCart.endpoints.createCustomerCart.initiate(wanted)));
  await localize(there);
  expect(getState().order.cart).toMatchObject({ storeNumber: there.storeNumber, requestedTime });
  await localize(onlyForNow);
  // The store may also have stopped taking them since the last start, from which the time is known.
  act(() => void dispatch(OrderActions.clearCart()));
  await localize(onlyForNow, requestedTime);
  expect(order().cart).toBe(onlyForNow.storeNumber);
  expect(getState().order.cart?.requestedTime).toBeUndefined();
  const isNow = 'Your order is no longer scheduled';
  expect(toasts()).toEqual([isNow, isNow]);
});

test('a deal that was started at one store starts over at another', async () => {
  const localize = openScreen();
  const [here, there] = await act(findStores);
  await localize(here);
  const selection = { id: 'pizza' } as MenuProduct;
  act(() => void dispatch(DealBuilderActions.setDealStep({ step: 0, selection })));
  await localize(here);
  expect(getState().dealBuilder.stepSelections).toEqual({ 0: selection });
  await localize(there);
  expect(getState().dealBuilder.stepSelections).toEqual({});
});

test('the app shows the occasion of the cart, even if the customer left before it was created', async () => {
  const localize = openScreen();
  const [here] = await act(findStores);
  services.slowDown('POST /carts', 300, 1);
  const isOpen = localize(here);
  act(() => void dispatch(setOccasion('DELIVERY')));
  await isOpen;
  expect(getState().appState.occasion).toBe('CARRYOUT');
});

test('after a change of store whose answer is lost, nothing is ordered from a store that is not shown', async () => {
  const localize = openScreen();
  const [here, there] = await act(findStores);
  const loseTheCart = () => {
    services.loseAnswer('POST /carts', 1);
    services.dropConnection('GET /carts');
  };
  await localize(there);
  await localize(here);
  loseTheCart();
  await localize(there);
  expect(order()).toEqual({ store: here.storeNumber, cart: here.storeNumber });

  services.recover();
  services.forgetRequests();
  const tip = () => act(() => dispatch(orderApiCart.endpoints.updateTip.initiate(100)));
  expect((await tip()).error).toEqual({ message: 'The cart is at another store.' });
  expect(order()).toEqual({ store: there.storeNumber, cart: there.storeNumber });
  expect((await tip()).data?.tip).toBe(100);
  expect(services.requests('PUT /carts/tip')).toHaveLength(1);

  loseTheCart();
  await localize(here);
  services.recover();
  await localize(there);
  expect(services.requests('POST /carts')).toHaveLength(2);
  expect(order()).toEqual({ store: there.storeNumber, cart: there.storeNumber });
});

test('after a change of store that was cancelled, nothing is ordered from a store that is not shown', async () => {
  const localize = openScreen();
  const [here, there] = await act(findStores);
  await localize(here);
  services.forgetRequests();
  services.delayAnswer('POST /carts', 60_000, 1);
  const isOver = localize(there);
  while (services.requests('POST /carts').length === 0)
    await new Promise((resolve) => setTimeout(resolve, 5));
  for (const change of dispatch(orderApi.util.getRunningMutationsThunk())) change.abort();
  await isOver;
  await waitFor(() => expect(isCartInDoubt()).toBe(true));
  expect(order()).toEqual({ store: here.storeNumber, cart: here.storeNumber });
  await localize(there);
  expect(order()).toEqual({ store: there.storeNumber, cart: there.storeNumber });
});

test('items that the new store does not offer are removed before its menu opens', async () => {
  const localize = openScreen();
  const [here, , lacksIt] = await act(findStores);
  await localize(here);
  const coffee = {
    id: 'CLSS032CB|PROD411CB',
    type: 'PRODUCT',
    variantCode: 'variant_CLSS032_411CB_SIZE105B',
  } as const;
  await act(() => dispatch(orderApiCart.endpoints.addCartItem.initiate({ item: coffee })));

  services.fail('DELETE /carts/items', {}, 2);
  await localize(lacksIt);
  expect(order()).toEqual({ store: lacksIt.storeNumber, cart: lacksIt.storeNumber });
  expect(getState().order.cart?.items).toHaveLength(1);
  await localize(lacksIt);
  expect(toasts()).toEqual(Array(2).fill('Some items are not available here'));
  expect(choice()).toBe(here.storeNumber);

  await localize(lacksIt);
  expect(getState().order.cart?.items).toEqual([]);
  expect(getState().appState.itemsRemovedFromCart).toEqual([expect.stringContaining('Cold Brew')]);
  expect(choice()).toBe(lacksIt.storeNumber);
  expect(toasts()).toHaveLength(2);
});
