/*
 * Exposes wallet payments as a class and as a hook, both bound to the same native module object.
 * The hook's result ignores its arguments and comes from noWalletPayments.
 */
import { BrevaroApplePayInstance } from './BrevaroApplePayInstance';
import { PaymentStatus } from './enums';
import { BrevaroApplePayModule } from './nativeParts';
import type { WalletPayConfiguration } from './paymentConfig';
import { noWalletPayments } from './walletPayments';

/** Wallet payments for use outside components. */
export class BrevaroApplePayWrapper extends BrevaroApplePayInstance {
  constructor(configuration: WalletPayConfiguration) {
    super(BrevaroApplePayModule, configuration);
  }
}

/** Wallet payments for use in components. */
export const useBrevaroApplePay = (configuration: WalletPayConfiguration) =>
  useApplePay(BrevaroApplePayModule, configuration);

/**
 * Calls no React hooks and returns a new object each time, though the functions inside keep their
 * identity.
 */
export function useApplePay(_nativeModule: object, _configuration: WalletPayConfiguration) {
  return { ...noWalletPayments, status: PaymentStatus.IDLE, applePayEnabled: false };
}
