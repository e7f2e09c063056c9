export const wait = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Milliseconds after which a second tap is meant for what has come under the finger since. */
export const longestDoubleTap = 500;
