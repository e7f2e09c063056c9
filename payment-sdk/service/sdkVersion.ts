/** How this package calls itself at the payment service. */
export const sdkVersion = 'payment-sdk:1.3.5';
