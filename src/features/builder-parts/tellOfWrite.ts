export type WriteCallbacks<Result> = {
  onSuccess?: (result: Result) => void;
  onError?: () => void;
  /** After either of them. */
  onSettled?: () => void;
};

/**
 * Calls the callbacks with the result of a cart update; no result means that it failed. Returns whether it succeeded.
 */
export function tellOfWrite<Result>(callbacks: WriteCallbacks<Result>, result: Result | undefined): boolean {
  const isDone = result !== undefined;
  if (isDone) callbacks.onSuccess?.(result);
  else callbacks.onError?.();
  callbacks.onSettled?.();
  return isDone;
}
