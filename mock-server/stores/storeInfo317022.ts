/*
 * Builds store 317022's own record from a copy of its table row with another phone number.
 */
import { storeHours } from './storeHours';
import { storeInfoRecord, storeRow } from './storeRecord';

export const storeInfo317022 = storeInfoRecord(
  { ...storeRow('317022'), phone: '(972) 555-0190' },
  { ferrow: true, hours: storeHours('info317022'), startOfDay: '2025-04-22T10:00:00-05:00' },
);
