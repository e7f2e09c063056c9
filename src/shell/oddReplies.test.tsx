import { screen } from '@testing-library/react-native';
import {
  customerApiAccount,
  customerApiOrder,
  CustomerActions,
  loyaltyApiAccount,
  OrderActions,
  orderApiCart,
  orderApiOrder,
  storeApiInfo,
} from 'client-core';
import type { ComponentType, ReactNode } from 'react';
import { OrderHistoryScreen } from '#/features/account/order-history/OrderHistoryScreen';
import { PreferencesScreen } from '#/features/account/preferences/PreferencesScreen';
import { CartScreenWithProviders } from '#/features/cart/CartScreen';
import { CheckoutScreen } from '#/features/checkout/CheckoutScreen';
import { VellRewardsScreen } from '#/features/loyalty/rewards/VellRewardsScreen';
import { OrderConfirmationActionSheet } from '#/features/order-status/OrderConfirmationActionSheet';
import { getOptimizelyInstance, optimizelyUser } from '#/foundation/settings/getOptimizelyInstance';
import { ExperimentProvider } from '#/platform/experiments';
import { addPlacedOrder, type PlacedOrder, setShowActionSheet } from '#/state/appStateSlice';
import { CustomStore } from './store/store';
import { demoMember } from '../../tests/stand-in/demoMember';
import type { Services } from '../../tests/stand-in/startServices';
import { fillCart } from '../../tests/support/fillCart';
import { showInMenu } from '../../tests/support/runInMenu';
import { serveGuest } from '../../tests/support/serveGuest';

// Replaced, because the sheet's gestures only work on a phone.
jest.mock('#/platform/bottomSheet', () => {
  const Plain = ({ children }: { children: ReactNode }) => children;
  return { BottomSheet: Plain, BottomSheetScrollView: Plain };
});

const { dispatch, getState } = CustomStore;
const { customerInfo } = customerApiAccount.endpoints;
const { getCart } = orderApiCart.endpoints;
const { getPoints, getRewards } = loyaltyApiAccount.endpoints;
const { orders } = customerApiOrder.endpoints;
const { orderStatus } = orderApiOrder.endpoints;
const { storeInfo } = storeApiInfo.endpoints;

const anew = { forceRefetch: true, subscribe: false };
const orderId = () => getState().appState.placedOrders[0]?.orderId;

async function openStore() {
  const answer = await dispatch(storeInfo.initiate(getState().order.store?.storeId ?? '', anew));
  if (answer.data) dispatch(OrderActions.setStore(answer.data));
  return answer;
}

/** Each reply with its route, how the app requests it, and the screen that uses most of it. */
const replies: [route: string, ask: () => PromiseLike<{ isError: boolean }>, Screen: ComponentType][] = [
  ['GET /stores/*', openStore, CheckoutScreen],
  ['GET /carts', () => dispatch(getCart.initiate(undefined, anew)), CartScreenWithProviders],
  ['GET /customer', () => dispatch(customerInfo.initiate(undefined, anew)), PreferencesScreen],
  ['GET /customer-gateway/v1/orders', () => dispatch(orders.initiate(undefined, anew)), OrderHistoryScreen],
  ['GET /status', () => dispatch(orderStatus.initiate(orderId(), anew)), OrderConfirmationActionSheet],
  ['GET /account/points', () => dispatch(getPoints.initiate(undefined, anew)), VellRewardsScreen],
  ['GET /account/rewards', () => dispatch(getRewards.initiate(undefined, anew)), VellRewardsScreen],
];

let services: Services;
beforeAll(async () => {
  services = await serveGuest();
  const { access_token: authToken } = services.addMember(demoMember);
  dispatch(CustomerActions.setAuthToken({ authToken, tokenType: 'korvu', isGuest: false }));
  await fillCart(services);
  const [order] = await dispatch(orders.initiate(undefined, anew)).unwrap();
  const now = new Date().toISOString();
  dispatch(addPlacedOrder({ ...order, orderTime: now, promisedTime: now } as PlacedOrder));
  dispatch(setShowActionSheet(true));
});
afterAll(async () => {
  getOptimizelyInstance.close();
  await services.close();
});

test.each(replies)(
  '%s can be odd anywhere, and the app shows what it can',
  async (route, ask, Screen) => {
    jest.spyOn(console, 'error').mockImplementation();
    let reply: unknown;
    services.changeAnswer(route, (answer) => (reply = answer));
    await ask();

    const faults: string[] = [];
    for (const [place, odd] of oddOnes(JSON.parse(JSON.stringify(reply)))) {
      services.changeAnswer(route, () => odd);
      // After a failed request, the app continues with its former data.
      if (!(await ask()).isError) faults.push(...draw(Screen).map((fault) => `${place}: ${fault}`));
      services.recover();
    }
    expect(faults).toEqual([]);
  },
  60_000,
);

/** What a customer would notice: a screen that fails to render, or texts such as "undefined". */
function draw(Screen: ComponentType): string[] {
  try {
    showInMenu(
      <ExperimentProvider optimizely={getOptimizelyInstance} user={optimizelyUser}>
        <Screen />
      </ExperimentProvider>,
    );
    const words = screen.queryAllByText(/undefined|null|NaN|Invalid|\[object/);
    const faults = words.map(({ props }) => String(props.children));
    screen.unmount();
    return faults;
  } catch (error) {
    return [String(error)];
  }
}

/** Variants of a reply, each with one value missing or replaced by something unexpected. */
function* oddOnes(value: unknown, place = ''): Generator<[place: string, odd: unknown]> {
  yield [`${place} null`, null];
  yield [`${place} {}`, {}];
  if (typeof value !== 'object' || value === null) return;
  const isList = Array.isArray(value);
  // Only checks one record per list, because they are all alike.
  for (const [name, member] of Object.entries(value).slice(0, isList ? 1 : undefined)) {
    for (const [inner, odd] of oddOnes(member, `${place}.${name}`)) {
      yield [inner, isList ? [odd, ...value.slice(1)] : { ...value, [name]: odd }];
    }
  }
}
