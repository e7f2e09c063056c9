import { recordAppError } from '#/foundation/reporting/errorReporting';

/** Runs a step that follows a placed order. If it fails, the error is only reported. */
export async function attempt(location: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    recordAppError({ file: 'useCheckoutModal', location, message: error });
  }
}
