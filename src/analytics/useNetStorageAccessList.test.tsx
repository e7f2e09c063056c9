import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { CustomStore } from '#/shell/store/store';
import { useNetStorageAccessList } from './useNetStorageAccessList';

const lists = { wallet: ['ann', 'ben'], video: 'everybody', push: ['cat', 7] };

test.each([
  ['wallet', 'ann', true],
  ['wallet', 'cat', false],
  ['video', 'ann', false],
  ['push', 'cat', true],
  ['unheard of', 'ann', false],
])('of the lists, of which some are odd, "%s" opens for %s: %s', async (feature, customerId, expected) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(JSON.stringify(lists)));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={CustomStore}>{children}</Provider>
  );
  const { result } = renderHook(() => useNetStorageAccessList(feature), { wrapper });
  await act(() => result.current.getAccessList());
  expect(result.current.userHasAccess(customerId)).toBe(expected);
});
