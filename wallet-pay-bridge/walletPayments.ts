/** A line of the summary that the wallet shows; the last one is the total. */
export type PaymentSummaryItem = { label: string; amount: string };

export type PaymentRequest = {
  paymentSummaryItems: PaymentSummaryItem[];
  /** Cents. */
  amount: number;
};

/** What the wallet returns once the customer has authorized the payment. */
export type AuthorisedPayment = {
  /** The wallet's payment data, as JSON text. */
  paymentToken: string;
  paymentMethodDisplayName: string;
  paymentMethodNetwork: string;
  /** From the billing contact. */
  postalCode: string;
};

/** The result of the order, which the wallet shows before it closes. */
export type PaymentOutcome = 'success' | 'failure';

type WalletPayments = {
  initiatePayment: (request: PaymentRequest) => Promise<AuthorisedPayment>;
  confirmPayment: (outcome: PaymentOutcome) => Promise<void>;
  checkApplePayEnabled: () => Promise<boolean>;
};

/** Android doesn't have this wallet, so it is never offered, and every payment fails. */
export const noWalletPayments: WalletPayments = {
  initiatePayment: refuse,
  confirmPayment: refuse,
  checkApplePayEnabled: async () => false,
};

async function refuse(): Promise<never> {
  throw new Error('Can not use Apple Pay on Android device');
}
