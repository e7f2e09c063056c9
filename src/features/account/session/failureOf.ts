type Callbacks = { onSuccess: () => void; onError: (error: unknown) => void };

/** What an operation of the session failed with, if it did. */
export const failureOf = (operation: (callbacks: Callbacks) => unknown) =>
  new Promise<unknown>((resolve) => {
    operation({ onSuccess: () => resolve(undefined), onError: resolve });
  });
