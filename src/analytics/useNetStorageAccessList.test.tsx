/*
 * Checks who gets access by the remote lists, and how often these are fetched. `fetch` is replaced
 * throughout, and each hook is asked for its list before access is checked.
 */
import { act, renderHook } from '@testing-library/react-native';
import { logout } from 'client-core';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { CustomStore } from '#/shell/store/store';
import { useNetStorageAccessList } from './useNetStorageAccessList';

/**
 * `video` isn't a list, so it opens for nobody; in `push` only the number is dropped, so "cat"
 * keeps access.
 */
const lists = { wallet: ['ann', 'ben'], video: 'everybody', push: ['cat', 7] };

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={CustomStore}>{children}</Provider>
);

test.each([
  ['wallet', 'ann', true],
  ['wallet', 'cat', false],
  ['video', 'ann', false],
  ['push', 'cat', true],
  ['unheard of', 'ann', false],
])('of the lists, of which some are odd, "%s" opens for %s: %s', async (feature, customerId, expected) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(JSON.stringify(lists)));
  const { result } = renderHook(() => useNetStorageAccessList(feature), { wrapper });
  await act(() => result.current.getAccessList());
  expect(result.current.userHasAccess(customerId)).toBe(expected);
});

test('all features of a customer share one request, which is repeated after a failure', async () => {
  // Signing out starts a new session, so lists kept from the tests above aren't reused.
  logout();
  const fetch = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('offline'));
  jest.spyOn(console, 'warn').mockImplementation();
  const ask = async (feature: string) => {
    const { result } = renderHook(() => useNetStorageAccessList(feature), { wrapper });
    await act(() => result.current.getAccessList());
    return result.current.userHasAccess('ann');
  };
  expect(await ask('wallet')).toBe(false);
  // The reset also clears the count of the failed call. Each call gets a fresh response, because a
  // body can be read only once.
  fetch.mockReset().mockImplementation(async () => new Response(JSON.stringify(lists)));
  expect([await ask('wallet'), await ask('push')]).toEqual([true, false]);
  expect(fetch).toHaveBeenCalledTimes(1);
  logout();
  // The new session asks again, which makes the second request.
  await ask('wallet');
  expect(fetch).toHaveBeenCalledTimes(2);
});
