/*
 * Describes a payment to the payment service as Base64 text, which holds JSON with the owner's
 * fields and a `token` object. Saved methods, gift cards and typed cards each have their own
 * mapping to the service's names here, and all of them end in encodeTender, as the wallet payments
 * do. Codes come from lookup tables; a key that a table lacks gives undefined, and JSON.stringify
 * then drops the field. Input that doesn't identify the payment throws before anything is encoded.
 */
import { encodeBase64 } from '../base64';
import { newCardProducts, savedCardProducts } from './productCodes';

/** An encoded payment that only the payment service reads. */
export type PaymentTender = string;

/** The customer and session of a payment. Every tender starts with these fields. */
export type TenderOwner = {
  customer_id: string;
  customer_type: CustomerType;
  session_id: string;
  email: string;
};

export type CustomerType = 'guest' | 'registered';

/**
 * All fields are optional to the compiler, but tokenizeSavedPayment throws without a
 * paymentMethodId. The others are passed on under the service's names.
 */
export type SavedPaymentInput = {
  paymentMethodId?: string;
  default?: boolean;
  name?: string;
  cardType?: string;
  lastFour?: string;
  requiresSecurityCodeBy?: string;
  securityCode?: string;
  processorType?: string;
  processorTenderId?: string;
  processorCustomerId?: string;
  postal_code?: string;
  expiry_month?: string;
  expiry_year?: string;
};

export type GiftCardInput = { cardNumber?: string; securityCode?: string };

/** Fields without a value are left out. */
export const encodeTender = (
  { customer_id, customer_type, session_id, email }: TenderOwner,
  token: object,
  others?: object,
): PaymentTender =>
  encodeBase64(JSON.stringify({ customer_id, customer_type, session_id, email, token, ...others }));

export function tokenizeSavedPayment(owner: TenderOwner, saved: SavedPaymentInput = {}): PaymentTender {
  if (!saved.paymentMethodId) {
    throw new Error('paymentMethodId is a required input for tokenizeSavedPayment');
  }
  // The type is matched in upper case, so 'visa' gives 'VS', and a missing or empty one counts as
  // PREPAID, which gives 'GC'. The product then decides the tender type: 'GC' makes a gift card
  // tender, and anything else, even a type without a code, a 'BC' one.
  const product = savedCardProducts[saved.cardType?.toUpperCase() || 'PREPAID'];
  return encodeTender(owner, {
    tender_type: product === 'GC' ? 'GC' : 'BC',
    tender_product_type: product,
    tender_token: {
      token_value: '',
      protection_source: 'UC',
      processor_source: saved.processorType,
      token_type: 'CLAIM_CHECK_NONCE',
    },
    tender_alias: saved.name,
    store: true,
    processor_type: saved.processorType,
    processor_tender_id: saved.processorTenderId,
    processor_customer_id: saved.processorCustomerId,
    tender_id: saved.paymentMethodId,
    requires_security_code_by: saved.requiresSecurityCodeBy,
    security_code: saved.securityCode,
    is_default: saved.default,
    last_four: saved.lastFour,
    postal_code: saved.postal_code,
    expiry_month: saved.expiry_month,
    expiry_year: saved.expiry_year,
  });
}

/**
 * Sends the card number itself, where a saved method is sent by its id. A missing security code is
 * simply left out.
 */
export function tokenizeGiftCard(
  owner: TenderOwner,
  { cardNumber, securityCode }: GiftCardInput = {},
  processor_source = '',
): PaymentTender {
  if (!cardNumber) throw new Error('cardNumber is a required input for tokenizeGiftCard method');
  return encodeTender(owner, {
    tender_type: 'GC',
    tender_product_type: 'GC',
    card_number: cardNumber,
    security_code: securityCode,
    tender_token: { protection_source: 'NO', processor_source },
  });
}

/** The processor's reply to a card that was entered in the card page. */
export type TokenResponse = {
  type?: string;
  nickName?: string;
  isSaveCard?: boolean;
  token?: { tokenId?: string; tokenProvider?: string; tokenType?: string };
  /**
   * The alias is used as the card's last four digits.
   */
  credit?: { cardType?: string; alias?: string };
};

type NewCardSession = {
  owner: TenderOwner;
  /** Whether the customer may save cards. */
  canStore: boolean;
  bankCard?: { accessToken?: string; processorCustomerId?: string };
};

/** A card from the card page. */
export type CCFormOfPayment = {
  name?: string;
  cardType?: string;
  lastFour?: string;
  /** A tender, or the persistent token that replaced it. */
  paymentMethod: string;
};

export function formTender(
  response: TokenResponse | undefined,
  { owner, canStore, bankCard }: NewCardSession,
): CCFormOfPayment {
  // The message is reported, so it must not contain the response.
  if (!response?.token) throw new Error('Tokenization failed.');
  const { type = '', nickName, isSaveCard, token, credit: { cardType = '', alias } = {} } = response;
  // Without a nickname the alias is made from the card: 'VISA' and '4444' give 'Visa 4444', and
  // trim removes the space if the digits are missing. `store` is true only if both the session and
  // the customer agree. The card type is looked up as it comes, without a change to upper case.
  const paymentMethod = encodeTender(owner, {
    tender_type: tenderTypes[type],
    tender_token: {
      token_value: token.tokenId,
      protection_source: protectionSources[token.tokenProvider ?? ''],
      processor_source: 'FD',
      token_type: token.tokenType,
    },
    processor_session_token: bankCard?.accessToken,
    processor_customer_id: bankCard?.processorCustomerId,
    tender_alias: nickName || `${cardType.charAt(0)}${cardType.slice(1).toLowerCase()} ${alias ?? ''}`.trim(),
    store: canStore && isSaveCard,
    tender_product_type: newCardProducts[cardType],
    last_four: alias,
  });
  return { name: nickName, cardType, lastFour: alias, paymentMethod };
}

/**
 * Read only when formTender runs, so it can be declared below it.
 */
const tenderTypes: Partial<Record<string, string>> = { CREDIT: 'BC', DEBIT: 'BC', PREPAID: 'GC' };

const protectionSources: Partial<Record<string, string>> = {
  TRANS_ARMOR: 'TA',
  UCOM: 'UC',
  'No protection': 'NO',
};
