/* The request cache drops unused results after a minute or more; the tests' process doesn't wait for that. */
const start = globalThis.setTimeout;
globalThis.setTimeout = Object.assign((run, delay, ...rest) => {
  const timer = start(run, delay, ...rest);
  if (delay >= 30_000) timer.unref?.();
  return timer;
}, start);
