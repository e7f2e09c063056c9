/** The helpers around the cart, as other areas know them. */
export { callPhoneNumber } from './callPhoneNumber';
export * from './lines/cartItemChoices';
export * from './lines/cartItems';
export { failedItemsInCartCheck } from './failedItemsInCartCheck';
export { getGiftCardBalances } from './getGiftCardBalances';
export * from './promotionOutcome';
export * from './shapeCustomerPayload';
export * from './walletPay';
