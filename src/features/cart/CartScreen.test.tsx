import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type Cart, type CartItem, OrderActions, type Store } from 'client-core';
import { DateTime } from 'luxon';
import { DeviceEventEmitter, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { testIds } from '#/foundation/texts/testIds';
import { CustomStore } from '#/shell/store/store';
import { setOccasion } from '#/state/appStateSlice';
import { CartScreenWithProviders } from './CartScreen';
import type { Services } from '../../../tests/stand-in/startServices';
import { showInMenu } from '../../../tests/support/runInMenu';
import { serveGuest } from '../../../tests/support/serveGuest';

const timezone = 'America/Chicago';
const hours = { days: [1, 2, 3, 4, 5, 6, 7], intervalStartTime: '10:00:00', duration: '13:00:00' };
const store: Store = {
  storeId: '311016',
  storeNumber: '311016',
  address1: '',
  city: '',
  state: '',
  postalCode: '',
  timezone,
  allowsFutureOrders: true,
  hours: [
    { ...hours, occasionId: 'CARRYOUT' },
    { ...hours, occasionId: 'DELIVERY' },
  ],
  occasions: [{ occasionId: 'DELIVERY', name: 'Delivery', minOrder: 1500 }],
};
const line: CartItem = {
  cartItemId: '1',
  id: 'CLSS070A|PROD527RX',
  name: 'Cheese Sticks',
  price: 1200,
  quantity: 1,
  type: 'PRODUCT',
  isLineup: false,
};
const cart: Cart = { type: 'KORVU', items: [line], subtotal: 1200, total: 1300, fees: [], tax: [] };

let services: Services;
beforeAll(async () => {
  services = await serveGuest();
  // The services' cart must not replace the test's.
  services.fail('GET /carts');
});
afterAll(() => services.close());

const empty = { items: [], subtotal: 0, total: 0 };
const tomorrow = { requestedTime: '2025-03-05T18:00:00Z' };
const noLater = { allowsFutureOrders: false };

type Foot = 'checkout' | 'minimum' | 'schedule' | 'closed' | 'summary';
test.each<[string, 'CARRYOUT' | 'DELIVERY', string, Partial<Store>, Partial<Cart>, Foot[]]>([
  ['a carryout', 'CARRYOUT', '12:00', {}, {}, ['checkout', 'summary']],
  ['a small delivery', 'DELIVERY', '12:00', {}, {}, ['minimum', 'summary']],
  ['an empty delivery', 'DELIVERY', '12:00', {}, empty, ['minimum']],
  ['an empty carryout', 'CARRYOUT', '12:00', {}, empty, []],
  ['a carryout at night', 'CARRYOUT', '03:00', {}, {}, ['schedule', 'summary']],
  ['a carryout of tomorrow', 'CARRYOUT', '03:00', {}, tomorrow, ['checkout', 'summary']],
  ['a carryout that must wait', 'CARRYOUT', '03:00', noLater, {}, ['closed', 'summary']],
  ['a small delivery that must wait', 'DELIVERY', '03:00', noLater, {}, ['minimum', 'closed', 'summary']],
])(
  '%s offers the next possible step',
  async (_name, occasionId, clock, storeChange, cartChange, expected) => {
    const now = DateTime.fromISO(`2025-03-04T${clock}`, { zone: timezone }).toMillis();
    const dateNow = jest.spyOn(Date, 'now').mockReturnValue(now);
    CustomStore.dispatch(OrderActions.setStore({ ...store, ...storeChange }));
    CustomStore.dispatch(OrderActions.setCart({ ...cart, occasionId, ...cartChange }));
    CustomStore.dispatch(setOccasion(occasionId));
    showInMenu(<CartScreenWithProviders />);
    await screen.findByTestId(testIds.cart.cartWrapperScrollView);

    const feet: Record<Foot, string> = {
      checkout: 'CheckoutButton',
      minimum: 'DeliveryMinimumFooter',
      schedule: testIds.cart.scheduleAheadFooterButton,
      closed: testIds.cart.blockScheduleAheadAndCheckoutFooter,
      summary: testIds.cart.summarySection.section,
    };
    const shown = Object.entries(feet).filter(([, id]) => screen.queryByTestId(id));
    expect(shown.map(([foot]) => foot)).toEqual(expected);
    if (expected.includes('closed')) screen.getByText('Tue Mar 4 at 10:00 AM');
    if (expected.includes('minimum')) {
      const missing = 1500 - (cartChange.subtotal ?? cart.subtotal);
      screen.getByText(`$${(missing / 100).toFixed(2)}`);
    }
    screen.unmount();
    dateNow.mockRestore();
  },
);

test('the order ends above the keyboard, so that the promo code can be seen while it is typed', async () => {
  CustomStore.dispatch(OrderActions.setCart({ ...cart, occasionId: 'CARRYOUT' }));
  showInMenu(<CartScreenWithProviders />);
  await screen.findByTestId(testIds.cart.cartWrapperScrollView);
  const frame = () => screen.UNSAFE_getByType(KeyboardAvoidingView).findByType(View);

  const layout = { x: 0, y: 0, width: 400, height: 800 };
  fireEvent(frame(), 'layout', { persist: () => {}, nativeEvent: { layout } });
  act(() => void DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 500 } }));
  await waitFor(() => expect(StyleSheet.flatten(frame().props.style)).toMatchObject({ paddingBottom: 300 }));
  screen.unmount();
});
