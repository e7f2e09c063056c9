export type WriteCallbacks<Result> = {
  onSuccess?: (result: Result) => void;
  onError?: () => void;
  /** After either of them. */
  onSettled?: () => void;
};

/** Tells callbacks what a write to the cart has given, or that it was refused. Gives whether it is done. */
export function tellOfWrite<Result>(callbacks: WriteCallbacks<Result>, result: Result | undefined): boolean {
  const isDone = result !== undefined;
  if (isDone) callbacks.onSuccess?.(result);
  else callbacks.onError?.();
  callbacks.onSettled?.();
  return isDone;
}
