/**
 * Runs a task once running animations and other pressing work leave room for it, at the latest after half a second
 * or the time given. Gives a function that calls it off.
 */
export function whenIdle(task: () => void, timeout = 500): () => void {
  if (typeof requestIdleCallback !== 'function') {
    const timer = setTimeout(task, 50);
    return () => clearTimeout(timer);
  }
  const id = requestIdleCallback(task, { timeout });
  return () => cancelIdleCallback(id);
}
