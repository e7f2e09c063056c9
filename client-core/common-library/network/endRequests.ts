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

/** Clears everything that a group of requests has cached in a session. Running changes are aborted with a reason. */
export function endRequests(dispatch: RequestApi['dispatch'], { util }: Requests): void {
  for (const change of dispatch(util.getRunningMutationsThunk())) {
    // `abort` accepts a reason, although its type doesn't say so.
    const { abort }: { abort: (reason: string) => void } = change;
    abort(sessionEndedReason);
  }
  dispatch(util.resetApiState());
}
