import { snakeToCamel } from 'client-core';
import { openApp, type Road, type RoadOptions } from './openApp';
import { guestToken } from '../stand-in/callServices';

/** Opens the app as it opens for a guest who chose this store for carryout in an earlier run. */
export function openAtStore({
  prepare,
  storeId = '311016',
  ...options
}: RoadOptions & { storeId?: string } = {}) {
  return openApp({
    ...options,
    prepare: async (road) => {
      await rememberStore(road, storeId);
      await prepare?.(road);
    },
  });
}

async function rememberStore({ context, services }: Road, storeId: string) {
  const reply = await fetch(`${services.address}/bvdapi/v2/stores/${storeId}`);
  const store = snakeToCamel(await reply.json());
  const authToken = await guestToken(services);
  const inAnHour = new Date(Date.now() + 3_600_000).toISOString();
  const entries = {
    'app:persist:appState': JSON.stringify({
      korvuAuth: JSON.stringify({ isGuest: true, authTokenExpirationDate: inAnHour }),
      autoLocalizationInfo: JSON.stringify({ carryoutInfo: { store } }),
      _persist: JSON.stringify({ version: 3, rehydrated: true }),
    }),
    'secure:session': JSON.stringify({ authToken, refreshToken: '' }),
  };
  // As text: the tests' compiler would give a function helpers that the page lacks.
  const content = `if (!localStorage.length) Object.assign(localStorage, ${JSON.stringify(entries)})`;
  await context.addInitScript({ content });
}
