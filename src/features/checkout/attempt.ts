import { recordAppError } from '#/foundation/reporting/errorReporting';

/** A step after an order whose failure is reported, and stops nothing. */
export async function attempt(location: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    recordAppError({ file: 'useCheckoutModal', location, message: error });
  }
}
