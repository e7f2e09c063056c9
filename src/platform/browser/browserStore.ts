/** Texts in the browser's local storage, under the given prefix. Without a browser they are kept in memory. */
export function browserStore(prefix: string) {
  // Without local storage, each call of browserStore gets its own memory, so two stores with the
  // same prefix share no texts.
  const storage = globalThis.localStorage ?? memoryStorage();
  return {
    get: (key: string) => storage.getItem(prefix + key),
    set: (key: string, text: string) => storage.setItem(prefix + key, text),
    remove: (key: string) => storage.removeItem(prefix + key),
    clear() {
      // Copies the keys before removing any, because a removal shifts the later indexes. With a, b
      // and c, removing index 0 and going on to index 1 would skip b.
      const keys = Array.from({ length: storage.length }, (_, index) => storage.key(index));
      for (const key of keys) if (key?.startsWith(prefix)) storage.removeItem(key);
    },
  };
}

function memoryStorage(): Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'key' | 'length'> {
  const texts = new Map<string, string>();
  return {
    getItem: (key) => texts.get(key) ?? null,
    setItem: (key, text) => void texts.set(key, text),
    removeItem: (key) => void texts.delete(key),
    key: (index) => [...texts.keys()][index] ?? null,
    get length() {
      return texts.size;
    },
  };
}
