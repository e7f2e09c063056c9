/*
 * Turns the results of Apple Pay and Google Pay into tenders of type MP. Both functions accept a
 * whole payment or only its token and tell them apart by one key: `token` for Apple,
 * `paymentMethodData` for Google. Signed data are neither verified nor decrypted here, just moved
 * to the service's field names. A whole payment can also add the payer's name and address beside
 * the token.
 */
import { encodeTender, type PaymentTender, type TenderOwner } from './tenders';

type ApplePaymentData = {
  version?: string;
  data?: string;
  signature?: string;
  header?: { ephemeralPublicKey?: string; publicKeyHash?: string; transactionId?: string };
};

type AppleBillingContact = {
  name?: string;
  emailAddress?: string;
  postalAddress?: {
    street?: string;
    city?: string;
    state?: string;
    postalCode?: string;
    isoCountryCode?: string;
  };
};

/** A whole payment, or only its payment data. */
export type ApplePayInput = ApplePaymentData & {
  decryptAlias?: string;
  applicationData?: string;
  token?: { paymentData?: ApplePaymentData; paymentMethod?: { network?: string; displayName?: string } };
  billingContact?: AppleBillingContact;
};

export function tokenizeApplePay(owner: TenderOwner, input: ApplePayInput = {}): PaymentTender {
  const { token, billingContact, decryptAlias, applicationData } = input;
  // With a `token`, the four fields come from its paymentData alone, and those at the top level
  // are ignored. decryptAlias and applicationData are read from the top level in both forms.
  const { version, data, signature, header } = token ? (token.paymentData ?? {}) : input;
  return encodeTender(
    { ...owner, email: owner.email || billingContact?.emailAddress || '' },
    {
      bank_card_type: bankCardTypes[token?.paymentMethod?.network?.toLowerCase() ?? ''],
      tender_type: 'MP',
      tender_product_type: 'AP',
      tender_token: {
        version,
        data,
        signature,
        decrypt_alias: decryptAlias,
        application_data: applicationData,
        header: {
          ephemeral_public_key: header?.ephemeralPublicKey,
          public_key_hash: header?.publicKeyHash,
          transaction_id: header?.transactionId,
        },
      },
    },
    token && { name: billingContact?.name, address: appleAddress(billingContact) },
  );
}

/**
 * The keys are in lower case because the network's name is lowered before the lookup: 'Visa' finds
 * VISA. For a network that isn't listed, bank_card_type is left out.
 */
const bankCardTypes: Partial<Record<string, string>> = {
  amex: 'AMEX',
  visa: 'VISA',
  mastercard: 'MASTERCARD',
  discover: 'DISCOVER',
};

/**
 * Missing parts become empty strings, so an address with only a city still has all five fields.
 * Without a postal address, undefined keeps `address` out of the JSON.
 */
function appleAddress({ postalAddress }: AppleBillingContact = {}) {
  if (!postalAddress) return undefined;
  const { street = '', city = '', state = '', postalCode = '', isoCountryCode = '' } = postalAddress;
  return {
    line1: street,
    locality: city,
    administrative_area: state,
    postal_code: postalCode,
    country: isoCountryCode,
  };
}

type GoogleToken = { version?: string; signedMessage?: string; signature?: string };

type GooglePaymentData = {
  email?: string;
  paymentMethodData: {
    tokenizationData: { token: string };
    info?: {
      assuranceDetails?: { accountVerified?: boolean; cardHolderAuthenticated?: boolean };
      billingAddress?: {
        name?: string;
        address1?: string;
        address2?: string;
        locality?: string;
        administrativeArea?: string;
        countryCode?: string;
        postalCode?: string;
      };
    };
  };
};

/** A whole payment, or only its token. */
export type GooglePayInput = GooglePaymentData | (GoogleToken & { email?: string });

/**
 * Looks for the key only, not at what it holds. Null needs its own check, since its typeof is
 * 'object' and `in` would throw on it.
 */
export const isGooglePayPaymentData = (value: unknown): value is GooglePaymentData =>
  typeof value === 'object' && value !== null && 'paymentMethodData' in value;

/**
 * Brings both forms to one shape, a token and optional other fields, before encoding. The owner's
 * email takes precedence over the wallet's.
 */
export function tokenizeGooglePay(owner: TenderOwner, input: GooglePayInput = {}): PaymentTender {
  const tender = isGooglePayPaymentData(input)
    ? googlePayment(input)
    : { token: googleToken(input), others: undefined };
  return encodeTender(
    { ...owner, email: owner.email || input.email || '' },
    { tender_type: 'MP', tender_product_type: 'GP', tender_token: tender.token },
    tender.others,
  );
}

const googleToken = ({ version, signedMessage, signature }: GoogleToken) => ({
  version,
  data: signedMessage,
  signature,
});

/**
 * The token arrives as a JSON string and must be parsed first. Text that isn't JSON makes
 * JSON.parse throw, and tokenizeGooglePay doesn't catch it.
 */
function googlePayment({ paymentMethodData: { tokenizationData, info } }: GooglePaymentData) {
  const { protocolVersion, signedMessage, signature, intermediateSigningKey } = JSON.parse(
    tokenizationData.token,
  );
  const assurance = info?.assuranceDetails;
  const billing = info?.billingAddress;
  // Assurance details and the signing key are spread in only if present, as spreading undefined
  // adds nothing. In the address, line1, locality and administrative_area are always sent, if need
  // be empty, while a missing line2, country or postal code is left out.
  return {
    token: {
      ...googleToken({ version: protocolVersion, signedMessage, signature }),
      ...(assurance && {
        assurance_details: {
          account_verified: assurance.accountVerified,
          card_holder_authenticated: assurance.cardHolderAuthenticated,
        },
      }),
      ...(intermediateSigningKey && {
        intermediate_signing_key: {
          signed_key: intermediateSigningKey.signedKey,
          signatures: intermediateSigningKey.signatures,
        },
      }),
    },
    others: billing && {
      name: billing.name,
      address: {
        line1: billing.address1 ?? '',
        line2: billing.address2,
        locality: billing.locality ?? '',
        administrative_area: billing.administrativeArea ?? '',
        country: billing.countryCode,
        postal_code: billing.postalCode,
      },
    },
  };
}
