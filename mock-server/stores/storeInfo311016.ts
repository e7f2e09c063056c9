import { storeHours } from './storeHours';
import { storeInfoRecord, storeRow } from './storeRecord';

/** The search says that this store brings orders out to the car; the store itself offers its pickup window. */
export const storeInfo311016 = storeInfoRecord(
  { ...storeRow('311016'), contactless: 'Pickup' },
  { ferrow: false, hours: storeHours('info311016'), startOfDay: '2025-04-22T10:30:00-05:00' },
);
