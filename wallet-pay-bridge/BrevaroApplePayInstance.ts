/*
 * Keeps a merchant's wallet payment settings together with a payment status. Each payment call is
 * handed to noWalletPayments, and the caller gets its result unchanged.
 */
import { PaymentStatus } from './enums';
import { instancePaymentConfig, type PaymentConfig, type WalletPayConfiguration } from './paymentConfig';
import { noWalletPayments, type PaymentOutcome, type PaymentRequest } from './walletPayments';

/** Wallet payments through a native module. */
export class BrevaroApplePayInstance {
  status: PaymentStatus = PaymentStatus.IDLE;
  applePayEnabled = false;
  readonly merchantIdentifier: string;
  readonly paymentConfig: PaymentConfig;

  constructor(
    readonly nativeModule: object,
    { merchantIdentifier, paymentConfig }: WalletPayConfiguration,
  ) {
    this.merchantIdentifier = merchantIdentifier;
    // The later spread wins, so a merchant's own settings replace the defaults field by field.
    // Nested objects are replaced whole, not merged.
    this.paymentConfig = { ...instancePaymentConfig, ...paymentConfig };
    void this.checkApplePayEnabled();
  }

  initiatePayment(request: PaymentRequest) {
    return noWalletPayments.initiatePayment(request);
  }

  confirmPayment(outcome: PaymentOutcome) {
    return noWalletPayments.confirmPayment(outcome);
  }

  checkApplePayEnabled() {
    return noWalletPayments.checkApplePayEnabled();
  }
}
