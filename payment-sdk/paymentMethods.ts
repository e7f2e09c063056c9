/** Opaque text by which the app pays: the payment service reads it. */
export type PaymentTender = string;

/** A card as its page gave it. */
export type CCFormOfPayment = {
  name?: string;
  cardType?: string;
  lastFour?: string;
  /** A tender, or the persistent token that it was exchanged for. */
  paymentMethod: string;
};

type SavedMethod = {
  paymentMethodId: string;
  /** The customer's primary method. */
  default?: boolean;
  name?: string;
  lastFour?: string;
};

export type SavedBankCard = SavedMethod & {
  cardType?: string;
  requiresSecurityCodeBy?: string;
  /** These three only when they were asked for. */
  postalCode?: string;
  expiryMonth?: string;
  expiryYear?: string;
};

export type SavedGiftCard = SavedMethod & {
  requiresSecurityCode?: boolean;
  /** Only when it was asked for. */
  balance?: { currentBalance?: { amount?: number } };
};

export type SavedPaymentMethod = SavedBankCard & SavedGiftCard;
