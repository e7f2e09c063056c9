import { MockData } from 'mock-server';

/** The restaurants of all canned searches. */
export const storeRecords = [
  ...new Map(
    [...MockData.storeSearchZip75024Carryout, ...MockData.storeSearchZip75093Carryout].map((store) => [
      store.store_id,
      store,
    ]),
  ).values(),
];

export type StoreRecord = (typeof storeRecords)[number];
