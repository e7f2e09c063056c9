import { MockData } from 'mock-server';

type CannedRecord = (typeof MockData.storeSearchZip75024Carryout)[number];

/** The restaurant in Frisco has every order ready after three minutes. */
const quickStore = '027706';

/** The restaurant in The Colony is always closed until tomorrow. */
export const closedStore = '744186';

/** The restaurants of all canned searches. */
export const storeRecords = [
  ...new Map(
    [...MockData.storeSearchZip75024Carryout, ...MockData.storeSearchZip75093Carryout].map((store) => [
      store.store_id,
      store.store_id === quickStore ? quick(store) : store,
    ]),
  ).values(),
];

export type StoreRecord = (typeof storeRecords)[number];

function quick(store: CannedRecord): CannedRecord {
  return { ...store, occasions: store.occasions.map((occasion) => ({ ...occasion, service_time: 3 })) };
}
