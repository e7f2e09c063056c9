/** Runs a call to an outside service and swallows its errors, so that they never affect a screen. */
export async function quietly(call: () => unknown): Promise<void> {
  try {
    await call();
  } catch (error) {
    if (__DEV__) console.warn('An outside service failed:', error);
  }
}
