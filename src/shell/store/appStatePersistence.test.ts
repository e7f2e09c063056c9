import { configureStore } from '@reduxjs/toolkit';
import { persistReducer, persistStore } from 'redux-persist';
import { appStorage } from '#/platform/appStorage';
import * as secureStore from '#/platform/secureStore';
import {
  addPlacedOrder,
  AppStateReducer,
  type KorvuAuth,
  type PlacedOrder,
  setKorvuAuth,
  setMarketingId,
} from '#/state/appStateSlice';
import { persistAppStateConfig } from './appStatePersistence';

const session: KorvuAuth = {
  authToken: 'access-token',
  refreshToken: 'refresh-token',
  authTokenExpirationDate: '2040-01-01T00:00:00.000Z',
  isGuest: false,
};
const order = { orderId: 'order' } as PlacedOrder;
const entry = 'persist:appState';

/** Restores the app's state as at a new start, and waits until it has been written. */
async function start() {
  const store = configureStore({
    reducer: persistReducer(persistAppStateConfig, AppStateReducer),
    middleware: (getDefaultMiddleware) => getDefaultMiddleware({ serializableCheck: false }),
  });
  const persistor = persistStore(store);
  while (!persistor.getState().bootstrapped) await new Promise((resolve) => setTimeout(resolve));
  return { ...store, written: () => persistor.flush() };
}

async function storeSession() {
  const { dispatch, written } = await start();
  dispatch(addPlacedOrder(order));
  dispatch(setKorvuAuth(session));
  dispatch(setMarketingId('crm-1'));
  await written();
}

beforeEach(() => persistAppStateConfig.storage.removeItem(entry));
afterEach(() => jest.restoreAllMocks());

test('a session is kept across restarts, with its tokens only in the secure store', async () => {
  await storeSession();

  expect(await appStorage.getItem(entry)).toContain('2040-01-01');
  expect(await appStorage.getItem(entry)).not.toMatch(/access-token|refresh-token/);
  const kept = { korvuAuth: session, marketingId: 'crm-1', placedOrders: [order] };
  expect((await start()).getState()).toMatchObject(kept);
});

test('when a session ends, its tokens are deleted', async () => {
  await storeSession();
  expect(await secureStore.readTokens()).toBeDefined();
  const { dispatch, written } = await start();
  dispatch(setKorvuAuth());
  await written();

  expect(await secureStore.readTokens()).toBeUndefined();
  expect((await start()).getState().korvuAuth).toBeUndefined();
});

test.each([
  ['have gone', async () => undefined],
  [
    'cannot be read',
    async () => {
      throw new Error('The key has changed');
    },
  ],
])('a session whose tokens %s is dropped, and the rest is kept', async (_name, read) => {
  await storeSession();
  jest.spyOn(secureStore, 'readTokens').mockImplementation(read);

  const state = (await start()).getState();
  expect(state.korvuAuth).toBeUndefined();
  expect(state.placedOrders).toEqual([order]);
});

test('if new tokens cannot be written, no session is kept with the old ones', async () => {
  await storeSession();
  const { dispatch, written } = await start();
  jest.spyOn(secureStore, 'writeTokens').mockRejectedValueOnce(new Error('The store is full'));
  jest.spyOn(console, 'error').mockImplementation();
  dispatch(setKorvuAuth({ ...session, authToken: 'newer', isGuest: true }));
  await written().catch(() => undefined);

  expect((await start()).getState().korvuAuth).toBeUndefined();
});

const stored = (version: number) =>
  JSON.stringify({
    korvuAuth: JSON.stringify(session),
    placedOrders: JSON.stringify([order]),
    _persist: JSON.stringify({ version, rehydrated: true }),
  });

test('tokens that an earlier version stored unencrypted are moved to the secure store', async () => {
  await appStorage.setItem(entry, stored(3));
  const { getState, dispatch, written } = await start();
  expect(getState().korvuAuth).toEqual(session);
  dispatch(addPlacedOrder(order));
  await written();

  expect(await appStorage.getItem(entry)).not.toMatch(/access-token|refresh-token/);
  expect(await secureStore.readTokens()).toEqual({
    authToken: 'access-token',
    refreshToken: 'refresh-token',
  });
});

test('a record older than version 3 is dropped', async () => {
  await appStorage.setItem(entry, stored(2));
  expect((await start()).getState()).toMatchObject({ placedOrders: [] });
  expect((await start()).getState().korvuAuth).toBeUndefined();
});

test('unreadable data of another version is dropped, and the rest is kept', async () => {
  const store = { storeId: '1', storeNumber: '1', hours: [{ occasionId: 'CARRYOUT' }] };
  const record = {
    placedOrders: { order },
    filledCart: 'cart',
    autoLocalizationInfo: { carryoutInfo: { store } },
  };
  const texts = Object.entries({ ...record, _persist: { version: 3, rehydrated: true } });
  const stored = Object.fromEntries(texts.map(([name, field]) => [name, JSON.stringify(field)]));
  await appStorage.setItem(entry, JSON.stringify(stored));
  jest.spyOn(console, 'error').mockImplementation();

  const { filledCart, ...state } = (await start()).getState();
  expect(filledCart).toBeUndefined();
  expect(state.placedOrders).toEqual([]);
  expect(state.autoLocalizationInfo).toEqual({ carryoutInfo: { store: { ...store, hours: [] } } });
});
