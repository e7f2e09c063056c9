export { KorvuPaymentView, KorvuPaymentView as default } from './KorvuPaymentView';
export { isCardLost, isFormNotValid, isPageClosed, isPageLost, isSessionGone } from './errors';
export type { PaymentViewOptions } from './options';
export type { PaymentSessionHandle } from './PaymentSession';
export { sendDocument } from './service/sendDocument';
export type { SavedBankCard, SavedGiftCard, SavedPaymentMethod } from './service/savedMethods';
export type { CCFormOfPayment, GiftCardInput, PaymentTender, SavedPaymentInput } from './tenders/tenders';
export type { ApplePayInput } from './tenders/walletTenders';
