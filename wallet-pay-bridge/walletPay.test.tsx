/*
 * Exercises the package through its public entry, covering the refusal of payments, the merging of
 * configuration and the reverse lookup of enum numbers.
 */
import { render, renderHook } from '@testing-library/react-native';
import {
  ApplePayButton,
  BrevaroApplePayWrapper,
  PKShippingType,
  useBrevaroApplePay,
} from 'wallet-pay-bridge';

const merchantIdentifier = 'merchant.test';
const request = { paymentSummaryItems: [{ label: 'Total', amount: '10.00' }], amount: 1000 };
/**
 * Has to match the message thrown by noWalletPayments; toThrow accepts a string as a substring.
 */
const refusal = 'Can not use Apple Pay on Android device';

test('wallet payments are neither offered nor accepted', async () => {
  const wallet = new BrevaroApplePayWrapper({ merchantIdentifier });
  const hook = renderHook(() => useBrevaroApplePay({ merchantIdentifier })).result.current;
  for (const side of [wallet, hook]) {
    expect(side).toMatchObject({ status: 'IDLE', applePayEnabled: false });
    await expect(side.checkApplePayEnabled()).resolves.toBe(false);
    await expect(side.initiatePayment(request)).rejects.toThrow(refusal);
    await expect(side.confirmPayment('success')).rejects.toThrow(refusal);
  }
  // The error arises during rendering, so render has to run inside the callback for toThrow to
  // catch it.
  expect(() => render(<ApplePayButton />)).toThrow('does not seem to be linked');
});

test('a payment configuration changes only what it names', () => {
  const { paymentConfig } = new BrevaroApplePayWrapper({
    merchantIdentifier,
    paymentConfig: { countryCode: 'CA' },
  });
  // Unlisted keys are ignored, but arrays must match in full, so the email field shows that the
  // defaults come from instancePaymentConfig, not defaultPaymentConfig.
  expect(paymentConfig).toMatchObject({
    countryCode: 'CA',
    currencyCode: 'USD',
    requiredBillingContactFields: ['PKContactFieldPostalAddress', 'PKContactFieldEmailAddress'],
  });
});

test('the numbers in a request map back to names', () => {
  // The inner lookup gives 2, and indexing the enum with 2 gives the name again.
  expect(PKShippingType[PKShippingType.PKShippingTypeStorePickup]).toBe('PKShippingTypeStorePickup');
});
