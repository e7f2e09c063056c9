import type { Cart, CartFee, FormOfPayment } from 'client-core';
import type { PaymentSummaryItem } from 'wallet-pay-bridge';
import { formatPriceWithoutSymbol } from '#/foundation/texts/formatPrice';

/** The amounts that the wallet shows for a cart, ending with the total. */
export function shapeApplePayLineItems(cart: Cart | undefined, total: number): PaymentSummaryItem[] {
  if (!cart) return [];
  const { items, fees, tip = 0, tax } = cart;
  return [
    ...items.map(({ name, price }) => summaryItem(name, price)),
    ...shapeFeeLineItems(fees),
    ...(tip > 0 ? [summaryItem('Tip', tip)] : []),
    ...tax
      .filter(({ amount }) => amount > 0)
      .map(({ name, amount }) => summaryItem(name, amount))
      .reverse(),
    summaryItem('Total', total),
  ];
}

/** Includes fees of 0. */
export const shapeFeeLineItems = (fees: Partial<CartFee>[] = []): PaymentSummaryItem[] =>
  fees.flatMap(({ name = '', amount }) => (typeof amount === 'number' ? summaryItem(name, amount) : []));

export const generateAppleFormOfPayment = (
  { postalCode }: { postalCode?: string },
  amount: number,
  token: string,
): FormOfPayment => ({ amount, type: 'applepay', metadata: { token, postalCode, type: 'CARD' } });

const summaryItem = (label: string, cents: number): PaymentSummaryItem => ({
  label,
  amount: formatPriceWithoutSymbol(cents),
});
