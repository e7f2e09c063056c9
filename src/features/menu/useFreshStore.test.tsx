import { act, waitFor } from '@testing-library/react-native';
import { OrderActions, type Store } from 'client-core';
import { CustomStore } from '#/shell/store/store';
import { useFreshStore } from './useFreshStore';
import { fillCart } from '../../../tests/support/fillCart';
import { runInMenu } from '../../../tests/support/runInMenu';
import { shopAsGuest } from '../../../tests/support/shopAsGuest';

const shop = shopAsGuest();

test('a customer who returns to a store after looking at another sees its current waiting time', async () => {
  const { services } = shop;
  await fillCart(services, 0);
  const { dispatch, getState } = CustomStore;
  const choose = (store: Store) => act(() => void dispatch(OrderActions.setStore(store)));
  const here = getState().order.store as Store;

  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() - 3_600_000);
  runInMenu(useFreshStore);
  await waitFor(() => expect(getState().order.store).not.toBe(here));
  clock.mockRestore();
  const occasions = [{ occasion_id: 'CARRYOUT', name: 'Carryout', service_time: 55 }];
  services.changeAnswer(`GET /stores/${here.storeId}`, (store) => ({ ...(store as object), occasions }));
  choose({ ...here, storeId: '317022', storeNumber: '317022' });
  choose(here);
  await waitFor(() => expect(getState().order.store?.occasions).toMatchObject([{ serviceTime: 55 }]));
});
