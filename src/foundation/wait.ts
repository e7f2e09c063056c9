export const wait = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * Milliseconds in which a second tap belongs to the first, and isn't meant for what has come under the finger since. A
 * little more than Android allows between the two; longer would hold back a quick customer.
 */
export const longestDoubleTap = 350;
