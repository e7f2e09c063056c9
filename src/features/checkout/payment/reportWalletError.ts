import { errorRecord } from '#/foundation/reporting/errorRecord';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { recordEvent } from '#/platform/monitoring';
import { recordSpan, reportError } from '#/platform/realUserMonitoring';
import { showToast } from '#/platform/toast';

/** Reports why a wallet payment failed. If the wallet didn't even open, also tells the customer. */
export function reportWalletError(error: unknown): void {
  const record = errorRecord(error);
  if (record.code === 'INIT_FAILURE') {
    showToast({
      type: 'errorToast',
      text1: 'There was an issue using Apple Pay',
      text2: 'Please try a different form of payment',
      props: { dismissable: true },
    });
  }
  recordAppError({ file: 'useCheckoutModal', location: 'getFormsOfPayment', message: error });
  const appleNativeError = JSON.stringify(record);
  reportError(new Error(appleNativeError));
  recordSpan(
    'appleNativeError',
    { component: 'appleNativeError', 'workflow.name': appleNativeError },
    'APPLE_PAY_EVENT_TRACKING',
  );
  recordEvent('NSMobileApplePay', 'appleNativeError', { appleNativeError });
}
