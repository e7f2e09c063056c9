import { act, renderHook } from '@testing-library/react-native';
import { OrderActions, type Store } from 'client-core';
import { AppState, type AppStateStatus } from 'react-native';
import { Provider } from 'react-redux';
import * as connection from '#/platform/connection';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { usePhoneState } from './usePhoneState';
import { CustomStore } from '../store/store';

test('a customer who returns after closing time is told so immediately', () => {
  jest.useFakeTimers({ now: new Date('2025-03-04T21:30Z') });
  jest.spyOn(connection, 'onConnectionChange').mockReturnValue(() => {});
  let comeTo = (_state: AppStateStatus) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    comeTo = listener;
    return { remove: () => undefined } as ReturnType<typeof AppState.addEventListener>;
  });
  const days = [1, 2, 3, 4, 5, 6, 7];
  const hours = [{ occasionId: 'CARRYOUT', days, intervalStartTime: '10:00:00', duration: '12:00:00' }];
  const occasions = [{ occasionId: 'CARRYOUT', serviceTime: 15 }];
  CustomStore.dispatch(OrderActions.setStore({ timezone: 'UTC', hours, occasions } as Store));

  const { result } = renderHook(
    () => {
      usePhoneState();
      return useAppSelector(orderSelectors.etaSelector).status;
    },
    { wrapper: ({ children }) => <Provider store={CustomStore}>{children}</Provider> },
  );
  expect(result.current).toBe('Ready in 15 minutes - Closes at 10:00 PM');

  act(() => comeTo('background'));
  jest.setSystemTime(new Date('2025-03-04T23:00Z'));
  act(() => comeTo('active'));
  expect(result.current).toBe('Closed - Schedule Ahead Unavailable');
});
