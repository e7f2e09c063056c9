import type { Store } from 'client-core';
import { type RefObject, useEffect, useRef, useState } from 'react';

type ScrollingList = { scrollToEnd: () => void };
type CarryoutStoreListInput = { stores?: Store[]; flatListRef: RefObject<ScrollingList | null> };

const listedAtFirst = 5;

/** The stores in the list: the nearest ones of the last search, and those that the customer selected on the map. */
export function useHandleCarryoutStoreList({ stores, flatListRef }: CarryoutStoreListInput) {
  const [listed, setListed] = useState<{ from?: Store[]; list: Store[] }>({ list: [] });
  if (stores && stores !== listed.from) setListed({ from: stores, list: stores.slice(0, listedAtFirst) });

  const before = useRef(listed);
  useEffect(() => {
    const { from, list } = before.current;
    // Stores selected on the map are added at the end, so the list scrolls there. A new search starts at the top.
    if (listed.from === from && listed.list.length > list.length) flatListRef.current?.scrollToEnd();
    before.current = listed;
  }, [listed, flatListRef]);

  const setStoreFlatList = (changed: Store[]) => setListed({ ...listed, list: changed });

  return { storeFlatList: listed.list, setStoreFlatList };
}
