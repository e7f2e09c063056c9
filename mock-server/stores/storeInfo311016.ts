import { storeHours } from './storeHours';
import { storeInfoRecord, storeRow } from './storeRecord';

/** According to the search, this store offers curbside pickup. According to its own record, it has a pickup window. */
export const storeInfo311016 = storeInfoRecord(
  { ...storeRow('311016'), contactless: 'Pickup' },
  { ferrow: false, hours: storeHours('info311016'), startOfDay: '2025-04-22T10:30:00-05:00' },
);
