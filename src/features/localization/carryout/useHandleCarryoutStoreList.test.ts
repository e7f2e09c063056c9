import { act, renderHook } from '@testing-library/react-native';
import type { Store } from 'client-core';
import { useHandleCarryoutStoreList } from './useHandleCarryoutStoreList';

const found = (...ids: string[]) => ids.map((storeId) => ({ storeId }) as Store);

test('the list scrolls to a store selected on the map, but stays at the top after a new search', () => {
  const flatListRef = { current: { scrollToEnd: jest.fn() } };
  const { result, rerender } = renderHook(
    (stores: Store[]) => useHandleCarryoutStoreList({ stores, flatListRef }),
    { initialProps: found('near') },
  );
  rerender(found('a', 'b', 'c', 'd', 'e', 'f'));
  expect(result.current.storeFlatList).toHaveLength(5);
  expect(flatListRef.current.scrollToEnd).not.toHaveBeenCalled();

  act(() => result.current.setStoreFlatList([...result.current.storeFlatList, ...found('f')]));
  expect(flatListRef.current.scrollToEnd).toHaveBeenCalledTimes(1);
});
