/** How this package identifies itself to the payment service. */
export const sdkVersion = 'payment-sdk:1.3.5';
