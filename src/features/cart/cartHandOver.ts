let running = 0;

/**
 * Whether a customer who has just signed in is about to get a cart. Until then the service knows none of theirs, and
 * refuses the open screens that ask for it.
 */
export const isCartHandedOver = (): boolean => running > 0;

export async function duringHandOver<Result>(handOver: Promise<Result>): Promise<Result> {
  running += 1;
  try {
    return await handOver;
  } finally {
    running -= 1;
  }
}
