/**
 * Retries failed tests once on CI, because a browser on a busy machine may be too slow. Real faults fail both times.
 */
if (process.env.CI) jest.retryTimes(1, { logErrorsBeforeRetry: true });
