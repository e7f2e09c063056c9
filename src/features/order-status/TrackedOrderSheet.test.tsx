import { screen, waitFor } from '@testing-library/react-native';
import { customerApi, customerApiOrder, CustomerActions, orderApi } from 'client-core';
import type { ReactNode } from 'react';
import { CustomStore } from '#/shell/store/store';
import {
  addPlacedOrder,
  forgetCustomer,
  type PlacedOrder,
  removePlacedOrder,
  setShowActionSheet,
} from '#/state/appStateSlice';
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
  dispatch(CustomerActions.setIsGuest(false));
  const { orders } = customerApiOrder.endpoints;
  const [past] = await dispatch(orders.initiate(undefined, { subscribe: false })).unwrap();
  order = { ...past, orderTime: ago(95), promisedTime: ago(80) } as PlacedOrder;
  dispatch(setShowActionSheet(true));
  dispatch(addPlacedOrder(order));
});
afterAll(() => services.close());

const tellTime = (query_time: string) =>
  services.changeAnswer('GET /status', () => ({ order_number: 'B1', steps: {}, query_time }));

test('the order of another member, who has signed out, does not hide the customer’s own', async () => {
  const another = { ...order, orderId: 'another', orderTime: ago(90), customerId: 'another' };
  dispatch(addPlacedOrder(another));
  tellTime(ago(85));
  showInMenu(<OrderConfirmationActionSheet />);
  await screen.findByText('CARRYOUT READY AT');
  screen.unmount();
  dispatch(removePlacedOrder(another));
});

test.each([
  ['a known member', demoMember.id],
  ['a member whose record never loaded', ''],
])('the order of %s is not shown to the next one, whose record does not load', async (_whose, customerId) => {
  const latest = { ...order, orderId: 'latest', orderTime: ago(90), customerId };
  dispatch(addPlacedOrder(latest));
  dispatch(customerApi.util.resetApiState());
  services.fail('GET /customer');
  tellTime(ago(85));
  const asked = () => services.requests('GET /orders/latest/status');
  showInMenu(<OrderConfirmationActionSheet />);
  await waitFor(() => expect(asked()).toHaveLength(1));
  screen.unmount();

  dispatch(forgetCustomer());
  dispatch(customerApi.util.resetApiState());
  dispatch(orderApi.util.resetApiState());
  showInMenu(<OrderConfirmationActionSheet />);
  await waitFor(() => expect(services.requests('GET /status').at(-1)?.path).toContain(order.orderId));
  expect(asked()).toHaveLength(1);
  screen.unmount();
  services.recover();
  services.forgetRequests();
  dispatch(removePlacedOrder(latest));
});

test('on a phone with a fast clock, an order is shown until it is over by the service’s clock', async () => {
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

test('an order that was completed while the app was closed does not appear again', async () => {
  const steps = { out_for_delivery: { status: 'STEP_COMPLETE' } };
  services.changeAnswer('GET /status', () => ({ order_number: 'B1', steps, query_time: ago(0) }));
  dispatch(orderApi.util.resetApiState());
  dispatch(addPlacedOrder({ ...order, promisedTime: ago(-5) }));
  showInMenu(<OrderConfirmationActionSheet />);
  await waitFor(() => expect(getState().appState.placedOrders).toEqual([]));
});
