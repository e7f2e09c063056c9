export { GiftCardForm } from './GiftCardForm';
export { GiftCardFormInputRow } from './GiftCardFormInputRow';
export { giftCardSchema } from './giftCardSchema';
export { WarningText } from './WarningText';
