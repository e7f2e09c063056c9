/** A line of the summary that the wallet shows; the last one is the total. */
export type PaymentSummaryItem = { label: string; amount: string };

export type PaymentRequest = {
  paymentSummaryItems: PaymentSummaryItem[];
  /** Cents. */
  amount: number;
};

/** What the wallet gives once the customer has authorised the payment. */
export type AuthorisedPayment = {
  /** The wallet's payment data, as JSON text. */
  paymentToken: string;
  paymentMethodDisplayName: string;
  paymentMethodNetwork: string;
  /** Of the billing contact. */
  postalCode: string;
};

/** How the order went; the wallet's sheet ends with it. */
export type PaymentOutcome = 'success' | 'failure';

type WalletPayments = {
  initiatePayment: (request: PaymentRequest) => Promise<AuthorisedPayment>;
  confirmPayment: (outcome: PaymentOutcome) => Promise<void>;
  checkApplePayEnabled: () => Promise<boolean>;
};

/** Android has no such wallet: it is never offered, and every payment fails. */
export const noWalletPayments: WalletPayments = {
  initiatePayment: refuse,
  confirmPayment: refuse,
  checkApplePayEnabled: async () => false,
};

async function refuse(): Promise<never> {
  throw new Error('Can not use Apple Pay on Android device');
}
