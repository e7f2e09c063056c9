import { type RecordShape, soundPart, storeShape } from 'client-core';
import { createMigrate, type MigrationManifest, type PersistConfig } from 'redux-persist';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { appStorage } from '#/platform/appStorage';
import { deleteTokens, readTokens, type SecureTokens, writeTokens } from '#/platform/secureStore';
import { type AppState, AppStateSlice, type KorvuAuth } from '#/state/appStateSlice';

/** The fields kept between starts, with the shape that the app relies on: another version may have written them. */
const keptFields: RecordShape<keyof AppState>['may'] = {
  autoLocalizationInfo: {
    may: {
      carryoutInfo: { needs: { store: storeShape } },
      deliveryInfo: {
        needs: { store: storeShape, storeSearchPayload: {} },
        may: { deliveryAddress: {}, googlePlace: {} },
      },
    },
  },
  filledCart: { may: { cartId: 'text', deliveryAddress: {}, requestedTime: 'text' } },
  korvuAuth: { needs: { authTokenExpirationDate: 'text' }, may: { authToken: 'text', refreshToken: 'text' } },
  marketingId: 'text',
  placedOrders: [
    { needs: { orderId: 'text' }, may: { orderNumber: 'text', orderTime: 'text', promisedTime: 'text' } },
  ],
  unansweredOrders: [
    { needs: { lines: 'list', sentAt: 'number', total: 'number' }, may: { lineIds: 'list' } },
  ],
};

/** Records older than version 3 are dropped whole. */
const dropFields: MigrationManifest[string] = (state) => state && { _persist: state._persist };

export const appStatePersistMigrationManifest: MigrationManifest = { 2: dropFields, 3: dropFields };

export const persistAppStateConfig: PersistConfig<AppState> = {
  key: AppStateSlice.name,
  version: 3,
  whitelist: Object.keys(keptFields),
  migrate: createMigrate(appStatePersistMigrationManifest),
  // One after another, so that an older state never overwrites a newer one.
  storage: {
    getItem: restore,
    setItem: (key: string, text: string) => inTurn(() => save(key, text)),
    removeItem: (key: string) => inTurn(() => remove(key)),
  },
  writeFailHandler: (error) => report('write', error),
};

/** The stored record: one JSON text for each kept field. */
type StoredRecord = Record<string, string>;

let lastWrite: Promise<unknown> = Promise.resolve();
/** What the secure store is known to hold; writing to it is slow. */
let tokensInStore: string | undefined;

function inTurn<T>(write: () => Promise<T>): Promise<T> {
  const result = lastWrite.then(write);
  lastWrite = result.catch(() => undefined);
  return result;
}

/** Adds the tokens from the secure store to the session. A session without tokens is dropped. */
async function restore(key: string): Promise<string | null> {
  const text = await appStorage.getItem(key);
  if (!text) return null;
  const { korvuAuth, ...record } = soundFields(JSON.parse(text));
  if (!korvuAuth) return JSON.stringify(record);
  const session: Partial<KorvuAuth> = JSON.parse(korvuAuth);
  // An earlier version kept the tokens here; the next write moves them.
  const tokens = session.authToken ? session : await readTokensOrNone();
  if (!tokens?.authToken) return JSON.stringify(record);
  return JSON.stringify({ ...record, korvuAuth: JSON.stringify({ ...session, ...tokens }) });
}

/** Drops fields that this version can't read; they would crash the app at every start. */
function soundFields({ _persist = '', ...texts }: StoredRecord): StoredRecord {
  const fields = Object.fromEntries(Object.entries(texts).map(([name, text]) => [name, JSON.parse(text)]));
  const unsound: string[] = [];
  const sound = soundPart(fields, { may: keptFields }, (place) => unsound.push(place));
  if (unsound.length > 0) report('restore', `Unreadable: ${unsound.join(', ')}`);
  const kept = Object.entries(sound ?? {}).filter(([, field]) => field !== undefined);
  return { _persist, ...Object.fromEntries(kept.map(([name, field]) => [name, JSON.stringify(field)])) };
}

async function readTokensOrNone(): Promise<SecureTokens | undefined> {
  try {
    return await readTokens();
  } catch (error) {
    report('readTokens', error);
    return undefined;
  }
}

/** The tokens go to the secure store, the rest of the record to the app's storage. */
async function save(key: string, text: string): Promise<void> {
  const { korvuAuth, ...record }: StoredRecord = JSON.parse(text);
  if (!korvuAuth) {
    await appStorage.setItem(key, JSON.stringify(record));
    if (tokensInStore !== '') await deleteTokens();
    tokensInStore = '';
    return;
  }
  const { authToken, refreshToken, ...session }: KorvuAuth = JSON.parse(korvuAuth);
  const tokens = JSON.stringify([authToken, refreshToken]);
  try {
    if (tokens !== tokensInStore) await writeTokens({ authToken, refreshToken });
    tokensInStore = tokens;
  } catch (error) {
    // The session is left out, since its expiry doesn't belong to the tokens still in the secure store.
    await appStorage.setItem(key, JSON.stringify(record));
    throw error;
  }
  await appStorage.setItem(key, JSON.stringify({ ...record, korvuAuth: JSON.stringify(session) }));
}

async function remove(key: string): Promise<void> {
  await appStorage.removeItem(key);
  await deleteTokens();
  tokensInStore = '';
}

function report(location: string, error: unknown): void {
  recordAppError({
    file: 'appStatePersistence',
    location,
    message: error,
  });
}
