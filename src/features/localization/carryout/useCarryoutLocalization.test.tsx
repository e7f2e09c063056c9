import { act, renderHook, waitFor } from '@testing-library/react-native';
import { type Store, storeApiLocalization } from 'client-core';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { getOptimizelyInstance, optimizelyUser } from '#/foundation/getOptimizelyInstance';
import { showToast } from '#/platform/toast';
import { CustomClientCoreProvider } from '#/shell/store/CustomClientCoreProvider';
import { CustomStore } from '#/shell/store/store';
import { useCarryoutLocalization } from './useCarryoutLocalization';
import type { Services } from '../../../../tests/stand-in/startServices';
import { serveGuest } from '../../../../tests/support/serveGuest';

jest.mock('#/platform/toast', () => ({ showToast: jest.fn() }));

const { getState, dispatch } = CustomStore;
let services: Services;

beforeAll(async () => {
  services = await serveGuest();
  jest.spyOn(console, 'warn').mockImplementation();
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
  return async (selectedStore: Store) => {
    await act(() => result.current.localizeForCarryout({ selectedStore }));
    await waitFor(() => expect(result.current.isLoading).toBe(false), { timeout: 4000 });
  };
}

async function findStores(): Promise<[Store, Store]> {
  const { storeSearch } = storeApiLocalization.endpoints;
  const { data = [] } = await dispatch(storeSearch.initiate({ postalCode: '75024' }));
  const [nearest, next] = data;
  if (!nearest || !next) throw new Error('The services know no stores');
  return [nearest, next];
}

test('an order belongs to the store of its cart, whatever fails', async () => {
  const localize = openScreen();
  const [here, there] = await act(findStores);
  const order = () => {
    const { store, cart } = getState().order;
    return { store: store?.storeNumber, cart: cart?.storeNumber };
  };
  const choice = () => getState().appState.autoLocalizationInfo?.carryoutInfo?.store.storeNumber;

  services.fail('POST /carts');
  await localize(here);
  expect(order()).toEqual({ store: here.storeNumber, cart: undefined });
  expect(choice()).toBeUndefined();
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ text1: 'Cart Creation Failed' }));

  services.recover();
  await localize(here);
  expect(order()).toEqual({ store: here.storeNumber, cart: here.storeNumber });

  services.fail('POST /carts');
  await localize(there);
  expect(order()).toEqual({ store: here.storeNumber, cart: here.storeNumber });
  expect(choice()).toBe(here.storeNumber);

  services.recover();
  services.forgetRequests();
  await localize(here);
  expect(services.requests('POST /carts')).toHaveLength(0);
  await localize(there);
  expect(order()).toEqual({ store: there.storeNumber, cart: there.storeNumber });
  expect(choice()).toBe(there.storeNumber);
});
