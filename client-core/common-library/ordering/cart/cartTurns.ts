import type { KorvuCartRecord } from '../../model/cart';
import { currentSession, sessionEnded } from '../../network/session';

/** A change that seems to have failed, although the service may have made it. */
export type LostChange = {
  /** Equal changes have equal keys. */
  key: string;
  isMade: (cart: KorvuCartRecord) => boolean;
  /** The change wasn't in the cart when it was last read, but the service may still make it. */
  mayCome?: boolean;
};

/** What the phone knows about the cart of one session, and the changes that are waiting. */
export type CartTurns = {
  session: AbortSignal;
  /** Settles when all changes requested so far have finished. */
  last: Promise<unknown>;
  /** The number of finished changes. If it increases while the cart is being read, the cart is read again. */
  through: number;
  /** While the service takes an order, it empties the cart. The customer keeps seeing the cart until the reply. */
  isOrdering?: boolean;
  /** The service's cart as last received. */
  record?: KorvuCartRecord;
  /** The service's cart as it was before the last finished change. */
  before?: KorvuCartRecord;
  /** A change without a reply. The cart is in doubt until it is read again. */
  lost?: LostChange;
  /** Lost changes that turned out to have been made, with the time when this was found. */
  found: (LostChange & { at: number })[];
};

/** Milliseconds within which a repeated change counts as a retry. */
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

/** Whether the cart's contents and store are unknown. */
export const isCartInDoubt = (): boolean => cartTurns().lost !== undefined;

/**
 * Makes a change to the cart after all earlier ones have finished. In parallel, they could reach the service in the
 * wrong order, and the oldest reply could come last.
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

/** Records the cart that the service returned. This settles a lost change, unless the service may still make it. */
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

/** Whether the customer is retrying a change that was reported as failed, but was made after all. */
export function isMadeAlready(turns: CartTurns, key: string): boolean {
  const { found, record } = turns;
  const recent = found.filter(({ at }) => Date.now() - at < longestRetry);
  turns.found = recent.filter((change) => change.key !== key);
  return recent.some((change) => change.key === key && record !== undefined && change.isMade(record));
}
