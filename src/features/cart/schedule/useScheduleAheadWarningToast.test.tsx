import { type Cart, OrderActions, type Store } from 'client-core';
import { DateTime } from 'luxon';
import { showToast } from '#/platform/toast';
import { CustomStore } from '#/shell/store/store';
import { useScheduleAheadWarningToast } from './useScheduleAheadWarningToast';
import { runInMenu } from '../../../../tests/support/runInMenu';

jest.mock('#/platform/toast', () => ({ showToast: jest.fn() }));

const timezone = 'America/Chicago';
const hours = { days: [1, 2, 3, 4, 5, 6, 7], intervalStartTime: '10:00:00', duration: '13:00:00' };
const store: Store = {
  storeId: '1',
  storeNumber: '1',
  address1: '',
  city: '',
  state: '',
  postalCode: '',
  timezone,
  allowsFutureOrders: false,
  hours: [{ ...hours, occasionId: 'CARRYOUT' }],
  occasions: [{ occasionId: 'CARRYOUT', name: 'Carryout' }],
};
const cart: Cart = {
  type: 'KORVU',
  items: [],
  subtotal: 0,
  total: 0,
  fees: [],
  tax: [],
  occasionId: 'CARRYOUT',
};

test.each([
  ['takes no order', '03:00', {}, false, undefined, 1],
  ['takes orders ahead', '03:00', { allowsFutureOrders: true }, false, undefined, 0],
  ['is open', '12:00', {}, false, undefined, 0],
  ['has a menu on its way', '03:00', {}, true, undefined, 0],
  ['has no menu', '03:00', {}, false, 'An error', 0],
])('warnings of a store that %s', (_name, clock, change, isFetching, error, times) => {
  const now = DateTime.fromISO(`2025-03-04T${clock}`, { zone: timezone }).toMillis();
  const dateNow = jest.spyOn(Date, 'now').mockReturnValue(now);
  jest.mocked(showToast).mockClear();
  CustomStore.dispatch(OrderActions.setStore({ ...store, ...change }));
  CustomStore.dispatch(OrderActions.setCart(cart));
  runInMenu(() => useScheduleAheadWarningToast(isFetching, error));
  dateNow.mockRestore();

  const warning = { autoHide: false, text2: 'This store will reopen: Tue Mar 4 at 10:00 AM' };
  expect(jest.mocked(showToast).mock.calls).toEqual(Array(times).fill([expect.objectContaining(warning)]));
});
