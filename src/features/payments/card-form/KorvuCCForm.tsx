import type { CCFormOfPayment, SavedPaymentMethod } from 'payment-sdk';
import { type Ref, useImperativeHandle } from 'react';
import { View } from 'react-native';

/** A saved method that the checkout pays with, and what was typed into "Confirm CVV". */
export type SelectedSavedPayment = SavedPaymentMethod & { securityCode?: string };

export type KorvuCCFormHandle = {
  /** Submits the card page. Gives nothing when no card came of it; rejects when the page doesn't answer. */
  triggerSaveActionAsync: () => Promise<CCFormOfPayment | undefined>;
  /** These give the payment's token, or empty text while there is no payment session. */
  tokenizeApplePay: (payment: object) => string;
  tokenizeGiftCard: (card: { cardNumber: string; securityCode: string }) => string;
  tokenizeSavedPayment: (payment: object) => string;
};

export type KorvuCCFormProps = {
  ref?: Ref<KorvuCCFormHandle>;
  /** The card captured in this checkout. */
  CCFormOfPayment: CCFormOfPayment | null;
  /** Null forgets the card, so that another can be typed. */
  setCCFormOfPayment: (card: CCFormOfPayment | null) => void;
  selectedSavedPayment: SelectedSavedPayment | null;
  setSelectedSavedPayment: (payment: SelectedSavedPayment | null) => void;
  isPlaceOrderLoading: boolean;
};

/**
 * Paying by card at checkout: the customer's saved cards, and the page for a new one. Gift cards and wallet payments
 * need its payment session too, so it stays mounted, out of sight, where cards aren't offered.
 */
export function KorvuCCForm({ ref }: KorvuCCFormProps) {
  useImperativeHandle(ref, () => ({
    triggerSaveActionAsync: async () => undefined,
    tokenizeApplePay: () => '',
    tokenizeGiftCard: () => '',
    tokenizeSavedPayment: () => '',
  }));
  return <View />;
}
