import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { brazeApi } from '#/features/marketing/brazeApi';
import { getContentCards } from '#/platform/marketing';
import { CustomStore } from '#/shell/store/store';
import { useWaitForCards } from './useWaitForCards';

jest.mock('#/platform/marketing', () => ({
  ...jest.requireActual('#/platform/marketing'),
  getContentCards: jest.fn(),
}));
jest.useFakeTimers();
jest.spyOn(console, 'warn').mockImplementation();

const loadCards = () =>
  act(() => {
    const { getAndSortContentCards } = brazeApi.endpoints;
    const request = getAndSortContentCards.initiate({ supressLoading: false }, { forceRefetch: true });
    void CustomStore.dispatch(request);
  });

function openMenu() {
  const { result } = renderHook(() => useWaitForCards(true), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={CustomStore}>{children}</Provider>,
  });
  return () => result.current;
}

test('the menu waits up to two seconds for its cards, and is never hidden afterwards', async () => {
  jest.mocked(getContentCards).mockReturnValue(new Promise(() => undefined));
  await loadCards();
  const isWaiting = openMenu();
  expect(isWaiting()).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(isWaiting()).toBe(false);

  await act(() => jest.advanceTimersByTimeAsync(20_000));
  const isHidden = openMenu();
  expect(isHidden()).toBe(false);
  await loadCards();
  expect(isHidden()).toBe(false);
});
