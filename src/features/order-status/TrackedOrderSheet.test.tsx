import { screen, waitFor } from '@testing-library/react-native';
import { customerApiOrder, CustomerActions, orderApi } from 'client-core';
import type { ReactNode } from 'react';
import { CustomStore } from '#/shell/store/store';
import { addPlacedOrder, type PlacedOrder, setShowActionSheet } from '#/state/appStateSlice';
import { OrderConfirmationActionSheet } from './OrderConfirmationActionSheet';
import { demoMember } from '../../../tests/stand-in/demoMember';
import type { Services } from '../../../tests/stand-in/startServices';
import { showInMenu } from '../../../tests/support/runInMenu';
import { serveGuest } from '../../../tests/support/serveGuest';

// Replaced, because its gestures only work on a phone.
jest.mock('#/platform/bottomSheet', () => {
  const Plain = ({ children }: { children: ReactNode }) => children;
  return { BottomSheet: Plain, BottomSheetScrollView: Plain };
});

const { dispatch, getState } = CustomStore;
const ago = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();

let services: Services;
let order: PlacedOrder;
beforeAll(async () => {
  services = await serveGuest();
  const { access_token: authToken } = services.addMember(demoMember);
  dispatch(CustomerActions.setAuthToken({ authToken, tokenType: 'korvu', isGuest: false }));
  const { orders } = customerApiOrder.endpoints;
  const [past] = await dispatch(orders.initiate(undefined, { subscribe: false })).unwrap();
  order = { ...past, orderTime: ago(95), promisedTime: ago(80) } as PlacedOrder;
  dispatch(setShowActionSheet(true));
  dispatch(addPlacedOrder(order));
});
afterAll(() => services.close());

test('on a phone with a fast clock, an order is shown until it is over by the service’s clock', async () => {
  const tellTime = (query_time: string) =>
    services.changeAnswer('GET /status', () => ({ order_number: 'B1', steps: {}, query_time }));
  tellTime(ago(85));
  showInMenu(<OrderConfirmationActionSheet />);
  await screen.findByText('CARRYOUT READY AT');
  expect(getState().appState.placedOrders).toEqual([order]);
  screen.unmount();

  dispatch(orderApi.util.resetApiState());
  tellTime(ago(0));
  showInMenu(<OrderConfirmationActionSheet />);
  await waitFor(() => expect(getState().appState.placedOrders).toEqual([]));
});
