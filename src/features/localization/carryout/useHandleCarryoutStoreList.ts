import type { Store } from 'client-core';
import { type RefObject, useEffect, useRef, useState } from 'react';

type ScrollingList = { scrollToEnd: () => void };
type CarryoutStoreListInput = { stores?: Store[]; flatListRef: RefObject<ScrollingList | null> };

const listedAtFirst = 5;

/** The stores in the list: the nearest of the last search, and those that the customer picked on the map. */
export function useHandleCarryoutStoreList({ stores, flatListRef }: CarryoutStoreListInput) {
  const [listed, setListed] = useState<{ from?: Store[]; list: Store[] }>({ list: [] });
  if (stores && stores !== listed.from) setListed({ from: stores, list: stores.slice(0, listedAtFirst) });

  const { list } = listed;
  const lengthBefore = useRef(0);
  useEffect(() => {
    // A store from the map joins at the end.
    if (lengthBefore.current > 0 && list.length > lengthBefore.current) flatListRef.current?.scrollToEnd();
    lengthBefore.current = list.length;
  }, [list, flatListRef]);

  const setStoreFlatList = (changed: Store[]) => setListed({ ...listed, list: changed });

  return { storeFlatList: list, setStoreFlatList };
}
