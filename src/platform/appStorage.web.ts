import { browserStore } from '#/platform/browser/browserStore';

const entries = browserStore('app:');

export const appStorage = {
  getItem: async (key: string) => entries.get(key),
  setItem: async (key: string, text: string) => entries.set(key, text),
  removeItem: async (key: string) => entries.remove(key),
  clear: async () => entries.clear(),
};
