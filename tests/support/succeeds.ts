/** Whether something comes about: a missing element or a timeout is an answer here, and no failure of the test. */
export const succeeds = (action: Promise<unknown>): Promise<boolean> =>
  action.then(
    () => true,
    () => false,
  );
