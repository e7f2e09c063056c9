import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { sessionEndedReason } from './failures';
import type { RequestApi } from './requestTypes';

type Change = { abort: () => void };
type Requests = {
  util: {
    getRunningMutationsThunk: () => ThunkAction<Change[], unknown, unknown, UnknownAction>;
    resetApiState: () => UnknownAction;
  };
};

/** Forgets, with its session, all that a group of requests knows. Whoever waits for a change learns why it was cut off. */
export function endRequests(dispatch: RequestApi['dispatch'], { util }: Requests): void {
  for (const change of dispatch(util.getRunningMutationsThunk())) {
    // It takes a reason, although its type doesn't tell.
    const { abort }: { abort: (reason: string) => void } = change;
    abort(sessionEndedReason);
  }
  dispatch(util.resetApiState());
}
