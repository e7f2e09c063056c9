/*
 * Opens the phone link for a number, and records a failure instead of passing it to the caller.
 */
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { device } from '#/platform/device';
import { canOpenLink, openLink } from '#/platform/links';

/** Calls a phone number in the United States. */
export async function callPhoneNumber(phone: string): Promise<void> {
  try {
    // Dashes are the only characters removed; spaces or brackets would stay in the address.
    const address = `tel:+1${phone.replaceAll('-', '')}`;
    if (!(await canOpenLink(address))) {
      const { brand, model, osName, osVersion, versionName } = device;
      // Caught below, so the details of the device end up in the recorded error.
      throw new Error(
        `Brand: ${brand}, Model: ${model}, OS: ${osName}, OS Version: ${osVersion}, App Version: ${versionName}`,
      );
    }
    await openLink(address);
  } catch (error) {
    recordAppError({ file: 'cartUtils', location: 'callPhoneNumber', message: error });
  }
}
