import type { KorvuCartRecord } from '../../model/cart';
import { currentSession, sessionEnded } from '../../network/session';

/** A change that the customer believes to have failed, though nobody knows. */
export type LostChange = {
  /** Equal changes have equal keys. */
  key: string;
  isMade: (cart: KorvuCartRecord) => boolean;
  /** The service hadn't made it when it was looked for, but may still do so. */
  mayCome?: boolean;
};

/** What the phone knows of one session's cart, and the changes on their way to it. */
export type CartTurns = {
  session: AbortSignal;
  /** Settles once every change that was asked for is through. */
  last: Promise<unknown>;
  /** How many changes are through: a reading that one of them has overtaken begins anew. */
  through: number;
  /** The service empties the cart while it takes an order; the customer keeps it in sight until the answer. */
  isOrdering?: boolean;
  /** The service's cart as last received. */
  record?: KorvuCartRecord;
  /** The cart is in doubt: a change had no answer, and no reading has told yet what became of it. */
  lost?: LostChange;
  /** Lost changes that turned out to be made, each with the time when that was found. */
  found: (LostChange & { at: number })[];
};

/** Milliseconds in which a customer tries again what seems to have failed. */
const longestRetry = 60_000;

const turnsBySession = new WeakMap<AbortSignal, CartTurns>();

export function cartTurns(): CartTurns {
  const session = currentSession();
  let turns = turnsBySession.get(session);
  if (!turns) {
    turns = { session, last: Promise.resolve(), through: 0, found: [] };
    turnsBySession.set(session, turns);
  }
  return turns;
}

/** Whether nobody knows what the cart is, nor at which store. */
export const isCartInDoubt = (): boolean => cartTurns().lost !== undefined;

/**
 * Makes a change of the cart once those before it are through. Side by side, they might reach the service in another
 * order, and the oldest answer might come last.
 */
export function inTurn<Result>(
  change: (turns: CartTurns) => Promise<Result>,
): Promise<Result | { error: typeof sessionEnded }> {
  const turns = cartTurns();
  const result = turns.last.then(async () =>
    turns.session.aborted ? { error: sessionEnded } : change(turns),
  );
  turns.last = result.catch(() => undefined);
  return result;
}

/** Takes note of the service's cart, which ends any doubt but that of a change that may still come. */
export function receiveCart(turns: CartTurns, record: KorvuCartRecord | undefined): void {
  const { lost } = turns;
  if (record) turns.record = record;
  else delete turns.record;
  const isMade = lost && record && lost.isMade(record);
  if (isMade) noteFound(turns, lost);
  if (isMade || !lost?.mayCome) delete turns.lost;
}

export function noteFound(turns: CartTurns, change: LostChange): void {
  turns.found.push({ ...change, at: Date.now() });
}

/** Whether a change only repeats one that was made, though the customer was told that it had failed. */
export function isMadeAlready(turns: CartTurns, key: string): boolean {
  const { found, record } = turns;
  const recent = found.filter(({ at }) => Date.now() - at < longestRetry);
  turns.found = recent.filter((change) => change.key !== key);
  return recent.some((change) => change.key === key && record !== undefined && change.isMade(record));
}
