let running = 0;

/**
 * Whether a customer who has just signed in is still waiting for a cart. Until then, the service refuses requests for
 * it from open screens.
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
