import { act, waitFor } from '@testing-library/react-native';
import { menuApiContentGateway, OrderActions, type Store } from 'client-core';
import { AppState, type AppStateStatus } from 'react-native';
import { CustomStore } from '#/shell/store/store';
import { retry, useFreshMenu } from './useFreshMenu';
import { fillCart } from '../../../tests/support/fillCart';
import { runInMenu } from '../../../tests/support/runInMenu';
import { shopAsGuest } from '../../../tests/support/shopAsGuest';

const shop = shopAsGuest();

test('the menu is read again in another hour, when the customer returns to the app or to the store', async () => {
  const { services } = shop;
  await fillCart(services, 0);
  let comeTo = (_state: AppStateStatus) => {};
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    comeTo = (state) => act(() => listener(state));
    return { remove: () => undefined } as ReturnType<typeof AppState.addEventListener>;
  });
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  const pass = (hours: number) => clock.mockReturnValue(Date.now() + hours * 3_600_000);
  const { dispatch, getState } = CustomStore;
  const reads = async (count: number) => {
    await waitFor(() => expect(services.requests('GET /stores/311016/menu')).toHaveLength(count));
    await act(() => Promise.all(dispatch(menuApiContentGateway.util.getRunningQueriesThunk())));
  };

  runInMenu(useFreshMenu);
  comeTo('background');
  comeTo('active');
  await reads(1);
  comeTo('background');
  pass(1);
  // The phone has no connection yet.
  services.dropConnection('GET /menu', 2);
  retry.pause = 10;
  comeTo('active');
  await reads(4);

  const here = getState().order.store as Store;
  act(() => void dispatch(OrderActions.setStore({ ...here, storeId: '317022', storeNumber: '317022' })));
  pass(1);
  act(() => void dispatch(OrderActions.setStore(here)));
  await reads(5);
});
