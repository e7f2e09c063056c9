import { snakeToCamel } from 'client-core';
import { openApp, type Road, type RoadOptions } from './openApp';
import { guestToken } from '../stand-in/callServices';
import { demoMember } from '../stand-in/demoMember';

export type StoreRoadOptions = RoadOptions & {
  storeId?: string;
  /** Signs in a member with addresses, points and saved cards instead of a guest. */
  isMember?: boolean;
};

/** Opens the app as for a customer who chose this store for carryout in an earlier run. */
export function openAtStore({
  prepare,
  storeId = '311016',
  isMember = false,
  ...options
}: StoreRoadOptions = {}) {
  return openApp({
    ...options,
    prepare: async (road) => {
      await rememberStore(road, storeId, isMember);
      await prepare?.(road);
    },
  });
}

async function rememberStore({ context, services }: Road, storeId: string, isMember: boolean) {
  const reply = await fetch(`${services.address}/bvdapi/v2/stores/${storeId}`);
  const store = snakeToCamel(await reply.json());
  const authToken = isMember ? services.addMember(demoMember).access_token : await guestToken(services);
  const inAnHour = new Date(Date.now() + 3_600_000).toISOString();
  const entries = {
    'app:persist:appState': JSON.stringify({
      korvuAuth: JSON.stringify({ isGuest: !isMember, authTokenExpirationDate: inAnHour }),
      autoLocalizationInfo: JSON.stringify({ carryoutInfo: { store } }),
      _persist: JSON.stringify({ version: 3, rehydrated: true }),
    }),
    'secure:session': JSON.stringify({ authToken, refreshToken: '' }),
  };
  // Passed as text, because the compiler would add helpers to a function that don't exist in the page. A frame that
  // failed to load has no storage.
  const content = `if (self === top && !localStorage.length) Object.assign(localStorage, ${JSON.stringify(entries)})`;
  await context.addInitScript({ content });
}
