/** The helpers around the cart, gathered. */
export { callPhoneNumber } from '#/features/cart/callPhoneNumber';
export * from '#/features/cart/lines/cartItemChoices';
export * from '#/features/cart/lines/cartItems';
export * from './cartRecords';
export { failedItemsInCartCheck } from './failedItemsInCartCheck';
export { getGiftCardBalances } from './getGiftCardBalances';
export * from '#/features/cart/promotionOutcome';
export * from '#/features/cart/shapeCustomerPayload';
export * from '#/features/cart/walletPay';
