/*
 * The request cache drops unused results after a minute or more, and the kept state is given up after five seconds; the
 * tests' process doesn't wait for either.
 */
const start = globalThis.setTimeout;
globalThis.setTimeout = Object.assign((run, delay, ...rest) => {
  const timer = start(run, delay, ...rest);
  if (delay >= 5_000) timer.unref?.();
  return timer;
}, start);
