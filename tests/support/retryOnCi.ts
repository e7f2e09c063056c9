/** On a busy build machine a browser may stall for longer than a test waits. A real fault fails both times. */
if (process.env.CI) jest.retryTimes(1, { logErrorsBeforeRetry: true });
