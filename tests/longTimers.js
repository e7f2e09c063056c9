/*
 * Lets the test process exit while long timers are still running. The request cache keeps unused results for a minute
 * or more, and the persisted state has a timeout of five seconds.
 */
const start = globalThis.setTimeout;
globalThis.setTimeout = Object.assign((run, delay, ...rest) => {
  const timer = start(run, delay, ...rest);
  if (delay >= 5_000) timer.unref?.();
  return timer;
}, start);
