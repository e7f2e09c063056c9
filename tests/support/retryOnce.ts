/** Retries failed tests once, because a browser on a busy machine may be too slow. Real faults fail both times. */
jest.retryTimes(1, { logErrorsBeforeRetry: true });
