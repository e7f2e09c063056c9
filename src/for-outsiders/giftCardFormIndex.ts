export { GiftCardForm } from '#/features/checkout/gift-card/GiftCardForm';
export { GiftCardFormInputRow } from '#/features/payments/gift-card-fields/GiftCardFormInputRow';
export { giftCardSchema } from '#/features/payments/gift-card-fields/giftCardSchema';
export { WarningText } from '#/features/payments/gift-card-fields/WarningText';
