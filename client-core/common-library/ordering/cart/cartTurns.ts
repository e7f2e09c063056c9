import type { LostChange } from './lostChanges';
import type { KorvuCartRecord } from '../../model/cart';
import { currentSession, sessionEnded } from '../../network/session';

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
  record?: KorvuCartRecord | undefined;
  /** The service's cart as it was before the last finished change. */
  before?: KorvuCartRecord | undefined;
  /** The last change whose reply was lost, until it is settled. */
  lost?: LostChange;
  /** Lost changes that turned out to have been made, with the time when this was found. */
  found: (LostChange & { at: number })[];
};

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
