/** Runs a call into an outside service. Its failure ends here: it never reaches a screen. */
export async function quietly(call: () => unknown): Promise<void> {
  try {
    await call();
  } catch (error) {
    if (__DEV__) console.warn('An outside service failed:', error);
  }
}
