/*
 * Builds tenders with the tokenize functions and formTender, decodes them again and compares the
 * JSON inside with literal objects. That way the tests fix the payment service's field names and
 * codes, not the encoded text. The inputs cover typed cards, saved methods, gift cards and both
 * wallets, all for one owner.
 */
import { decodeBase64 } from '../base64';
import { formTender, tokenizeGiftCard, tokenizeSavedPayment, type TokenResponse } from './tenders';
import { tokenizeApplePay, tokenizeGooglePay } from './walletTenders';

const owner = { customer_id: 'c1', customer_type: 'registered', session_id: 's1', email: '' } as const;
const read = (tender: string) => JSON.parse(decodeBase64(tender));
const tokenOf = (tender: string) => read(tender).token;

/**
 * Spreads the given response over a complete reply, so a test names only what it changes. An
 * explicit `token: undefined` overwrites the default as well, which is how the refusal test gets a
 * reply without a token.
 */
const typed = (response: Partial<TokenResponse>, canStore = true) => {
  const token = { tokenId: 't1', tokenProvider: 'UCOM', tokenType: 'CLAIM_CHECK_NONCE' };
  const credit = { cardType: 'MASTERCARD', alias: '4444' };
  const session = { owner, canStore, bankCard: { accessToken: 'capture', processorCustomerId: 'p1' } };
  return formTender({ token, credit, nickName: '', ...response }, session);
};

test('a typed card becomes a tender', () => {
  const card = typed({ type: 'DEBIT', isSaveCard: true });
  expect(card).toMatchObject({ cardType: 'MASTERCARD', lastFour: '4444' });
  expect(read(card.paymentMethod)).toEqual({
    customer_id: 'c1',
    customer_type: 'registered',
    session_id: 's1',
    email: '',
    token: {
      tender_type: 'BC',
      tender_token: {
        token_value: 't1',
        protection_source: 'UC',
        processor_source: 'FD',
        token_type: 'CLAIM_CHECK_NONCE',
      },
      processor_session_token: 'capture',
      processor_customer_id: 'p1',
      tender_alias: 'Mastercard 4444',
      store: true,
      tender_product_type: 'MC',
      last_four: '4444',
    },
  });
  // The customer asks to save the card but the session doesn't allow it, and the session wins.
  expect(tokenOf(typed({ isSaveCard: true }, false).paymentMethod)).toMatchObject({ store: false });
  // The ñ and the emoji take several bytes in UTF-8, so this shows that encoding keeps text
  // outside ASCII.
  expect(tokenOf(typed({ nickName: 'Piña 🍕' }).paymentMethod)).toMatchObject({ tender_alias: 'Piña 🍕' });
});

test('a response without a token is refused, and its content is not reported', () => {
  // The pattern is anchored at both ends, so a message with anything added, such as the nickname,
  // fails.
  expect(() => typed({ token: undefined, nickName: 'secret' })).toThrow(/^Tokenization failed[.]$/);
});

// Without a card type, PREPAID is assumed, which gives GC. The lower-case 'visa' is still found.
// DINERS_CLUB has a code for typed cards only, so here it becomes a BC tender without a product.
test.each([
  [undefined, 'GC', 'GC'],
  ['visa', 'BC', 'VS'],
  ['DINERS_CLUB', 'BC', undefined],
])('a saved method of type %s is tendered as %s, %s', (cardType, type, product) => {
  const token = tokenOf(
    tokenizeSavedPayment(owner, { paymentMethodId: 'm1', cardType, securityCode: '123' }),
  );
  expect(token).toMatchObject({ tender_type: type, tender_id: 'm1', security_code: '123' });
  expect(token.tender_product_type).toBe(product);
});

test('a payment that cannot be identified is refused', () => {
  expect(() => tokenizeSavedPayment(owner, {})).toThrow('paymentMethodId is a required input');
  expect(() => tokenizeGiftCard(owner, { securityCode: '1234' })).toThrow('cardNumber is a required input');
});

test('a wallet payment can be tendered whole or by its token only', () => {
  const paymentData = { version: 'EC_v1', data: 'd', signature: 's', header: { transactionId: 'x' } };
  const billingContact = { name: 'Pat', emailAddress: 'pat@example.com', postalAddress: { city: 'Plano' } };
  const apple = { token: { paymentData, paymentMethod: { network: 'Visa' } }, billingContact };
  expect(read(tokenizeApplePay(owner, apple))).toMatchObject({
    email: 'pat@example.com',
    token: { bank_card_type: 'VISA', tender_token: { version: 'EC_v1', header: { transaction_id: 'x' } } },
    name: 'Pat',
    address: { line1: '', locality: 'Plano' },
  });
  // The payment data alone have no `token` key, so their own fields are read.
  expect(tokenOf(tokenizeApplePay(owner, paymentData)).tender_token).toMatchObject({ data: 'd' });

  // Inside a whole Google payment the token is a JSON string that calls its version
  // protocolVersion. The bare token further down is an object with `version`, and both must give
  // the same result.
  const token = JSON.stringify({ protocolVersion: 'ECv2', signedMessage: 'm', signature: 's' });
  const google = { paymentMethodData: { tokenizationData: { token }, info: {} } };
  const tenderToken = { version: 'ECv2', data: 'm', signature: 's' };
  expect(tokenOf(tokenizeGooglePay(owner, google)).tender_token).toEqual(tenderToken);
  const bare = { version: 'ECv2', signedMessage: 'm', signature: 's' };
  expect(tokenOf(tokenizeGooglePay(owner, bare)).tender_token).toEqual(tenderToken);
});
