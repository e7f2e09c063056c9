export type {
  CCFormOfPayment,
  PaymentTender,
  SavedBankCard,
  SavedGiftCard,
  SavedPaymentMethod,
} from './paymentMethods';
