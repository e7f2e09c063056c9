import { snakeToCamel } from './snakeToCamel';
import { type Shape, soundRecord } from './soundRecords';
import { removeNulls } from '../menu/recordConverters';
import { logError } from '../store/logError';

const shapes = {
  coreConfig: { lists: { rewardsTeasers: { needs: ['name', 'pointValue'] } } },
  order: { needs: ['orderId', 'orderTime'], lists: { lineItems: {}, paymentMethods: {} } },
  orderStatus: { needs: ['orderNumber'] },
  points: { needs: ['currentValue'] },
  reward: { needs: ['loyaltyRewardId', 'metricValue', 'title'] },
  store: {
    needs: ['storeId', 'storeNumber'],
    lists: {
      hours: { needs: ['days', 'duration', 'intervalStartTime', 'occasionId'] },
      occasions: { needs: ['occasionId'] },
      paymentTypes: { needs: ['occasions', 'type'] },
    },
  },
} satisfies Record<string, Shape>;

type Name = keyof typeof shapes;

/** A reply's record in the app's form, without nulls; nothing for a reply that isn't one. What is left out is reported. */
export const soundReply = <Result>(reply: unknown, name: Name) =>
  soundFile<Result>(snakeToCamel(reply), name);

/** The same for a file, whose keys stay as they are. */
export function soundFile<Result>(file: unknown, name: Name): Result | undefined {
  const leftOut: string[] = [];
  const record = soundRecord(removeNulls(file), shapes[name], '', (place) => leftOut.push(place));
  tell(name, leftOut);
  return record as Result | undefined;
}

/** The same for a list, of which the records that are no use are left out. */
export function soundList<Result>(reply: unknown, name: Name): Result[] | undefined {
  const records: unknown = removeNulls(snakeToCamel(reply));
  if (!Array.isArray(records)) return undefined;
  const list = soundRecord({ list: records }, { lists: { list: shapes[name] } }, '', (place) =>
    tell(name, [place]),
  );
  return (list as { list: Result[] }).list;
}

/** Makes a failed request of a reply that holds nothing of use. */
export function orFail<Result>(result: Result | undefined): Result {
  if (result === undefined) throw new Error('The reply holds no record.');
  return result;
}

function tell(name: Name, leftOut: string[]) {
  if (leftOut.length > 0) void logError({ error: `Unusable parts of a reply: ${name}`, leftOut });
}
