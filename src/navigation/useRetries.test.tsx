import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import * as connection from '#/platform/connection';
import { useRetries } from './useRetries';
import { runInMenu } from '../../tests/support/runInMenu';

test('retries become rarer, pause in the background, and don’t wait once the phone is online again', () => {
  jest.useFakeTimers();
  AppState.currentState = 'active';
  let comeTo = (_state: AppStateStatus) => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    comeTo = listener;
    return { remove: () => undefined } as ReturnType<typeof AppState.addEventListener>;
  });
  let tellConnection = (_isOnline: boolean) => {};
  jest.spyOn(connection, 'onConnectionChange').mockImplementation((listener) => {
    tellConnection = listener;
    return () => {};
  });
  const retry = jest.fn();
  runInMenu(() => useRetries(true, retry));
  const triesIn = (minutes: number) => {
    retry.mockClear();
    act(() => jest.advanceTimersByTime(minutes * 60_000));
    return retry.mock.calls.length;
  };

  expect([triesIn(1), triesIn(10)]).toEqual([4, 10]);
  act(() => comeTo('background'));
  expect(triesIn(10)).toBe(0);
  act(() => comeTo('active'));
  expect(triesIn(0.05)).toBe(1);
  tellConnection(false);
  tellConnection(true);
  expect(retry).toHaveBeenCalledTimes(2);
});
