/** Returns whether an action succeeds. A missing element or a timeout returns false instead of failing the test. */
export const succeeds = (action: Promise<unknown>): Promise<boolean> =>
  action.then(
    () => true,
    () => false,
  );
