import { isRejected, type Middleware } from '@reduxjs/toolkit';
import { crashlyticsAgent, ErrorReporter, newRelicAgent } from '#/foundation/reporting/errorReporting';

const reporter = new ErrorReporter([newRelicAgent, crashlyticsAgent]);

/** Reports every rejected action. */
export const apiErrorLogger: Middleware = () => (next) => (action) => {
  // `condition` marks queries that were answered from the cache. They end as rejected too, though nothing went wrong.
  if (isRejected(action) && !action.meta.condition) {
    const { type, error, meta } = action;
    reporter.reportError({
      type,
      error: { message: error.message ?? 'unknown', code: error.code ?? 'unknown' },
      meta: { aborted: meta.aborted, rejectedWithValue: meta.rejectedWithValue },
    });
  }
  return next(action);
};
