/** A line of the summary that the wallet shows; the last one is the total. */
export type PaymentSummaryItem = { label: string; amount: string };

export type PaymentRequest = {
  paymentSummaryItems: PaymentSummaryItem[];
  /** Cents. */
  amount: number;
};

/** The wallet's result after the customer has authorised the payment. */
export type AuthorisedPayment = {
  /** The wallet's payment data, as JSON text. */
  paymentToken: string;
  paymentMethodDisplayName: string;
  paymentMethodNetwork: string;
  /** The postal code of the billing contact. */
  postalCode: string;
};

/** The result of the order, with which the wallet's sheet is closed. */
export type PaymentOutcome = 'success' | 'failure';

type WalletPayments = {
  initiatePayment: (request: PaymentRequest) => Promise<AuthorisedPayment>;
  confirmPayment: (outcome: PaymentOutcome) => Promise<void>;
  checkApplePayEnabled: () => Promise<boolean>;
};

/** For Android, which has no such wallet: it is never available, and payments reject. */
export const noWalletPayments: WalletPayments = {
  initiatePayment: refuse,
  confirmPayment: refuse,
  checkApplePayEnabled: async () => false,
};

async function refuse(): Promise<never> {
  throw new Error('Can not use Apple Pay on Android device');
}
