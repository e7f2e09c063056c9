import { currentSession, FailureKind, getStore } from 'client-core';
import { sendDocument } from 'payment-sdk';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { buildKeys } from '#/platform/settings';
import customerSelectors from '#/state/customerSelectors';
import type { RootState } from '#/state/rootState';
import { renewAccessToken } from '../korvuFormSharedProps';

export const PaymentMethodType = { CREDIT_CARD: 'CREDIT_CARD', GIFT_CARD: 'GIFT_CARD' } as const;
export type PaymentMethodType = (typeof PaymentMethodType)[keyof typeof PaymentMethodType];

export type CreatedPaymentMethod = { lastFour?: string; cardType?: string };

type CreateSavedPaymentMethodReply = {
  createSavedPaymentMethod?: { __typename: string; message?: string; paymentMethod?: CreatedPaymentMethod };
};

/** In browser development, the service has the page's own origin. */
const endpoint = buildKeys.KORVU_ECOM_API_URL_OVERRIDE || '/bv_us/storefront/graphql';

/**
 * Saves a card to the customer's account. It only worked if the reply has a `paymentMethod`. Returns the error of a
 * failed request, and rejects without a session.
 */
export async function createSavedPaymentMethod(
  paymentToken: string,
  type: PaymentMethodType,
): Promise<CreateSavedPaymentMethodReply | Error> {
  const accessToken = customerSelectors.authTokenSelector(getStore().getState() as RootState);
  if (!accessToken) throw new Error('There is no access token');
  const session = currentSession();
  // After a sign-out, the new token would be the next customer's, whose account would get the card.
  const renewOwnToken = async (refused: string) => (session.aborted ? undefined : renewAccessToken(refused));
  try {
    const gateway = { endpoint, accessToken, renewAccessToken: renewOwnToken };
    const input = { paymentToken };
    const { data, errors, status } = await sendDocument<CreateSavedPaymentMethodReply>(
      gateway,
      documents[type],
      { input },
    );
    if (errors) throw Object.assign(new Error(errors[0]?.message), { kind: FailureKind.REFUSED });
    if (!data) throw Object.assign(new Error(`Status ${status}`), { status });
    return data;
  } catch (error) {
    recordAppError({ file: 'korvuPayUtils', location: 'createSavedPaymentMethod', message: error });
    return error instanceof Error ? error : new Error(String(error));
  }
}

const document = (selection: string) => `
  mutation createSavedPaymentMethod($input: CreateSavedPaymentMethodInput!) {
    createSavedPaymentMethod(input: $input) {
      __typename
      ... on AddSavedPaymentMethodError { message }
      ... on AddSavedPaymentMethodSuccess { paymentMethod { ${selection} } }
    }
  }`;

const documents = {
  CREDIT_CARD: document('... on SavedBankCard { lastFour cardType }'),
  GIFT_CARD: document('... on SavedGiftCard { lastFour }'),
};
