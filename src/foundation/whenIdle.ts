/**
 * Runs a task when animations and other urgent work leave time for it, but no later than `timeout` milliseconds from
 * now. Returns a function that cancels it.
 */
export function whenIdle(task: () => void, timeout = 500): () => void {
  if (typeof requestIdleCallback !== 'function') {
    const timer = setTimeout(task, 50);
    return () => clearTimeout(timer);
  }
  const id = requestIdleCallback(task, { timeout });
  return () => cancelIdleCallback(id);
}
