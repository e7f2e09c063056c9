import { FailureKind, getStore, inTime } from 'client-core';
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
  const body = JSON.stringify({ query: documents[type], variables: { input: { paymentToken } } });
  try {
    let reply = await send(accessToken, body);
    const renewed = reply.status === 401 && (await renewAccessToken(accessToken));
    if (renewed) reply = await send(renewed, body);
    const { data, errors } = reply.content;
    if (errors) throw Object.assign(new Error(errors[0]?.message), { kind: FailureKind.REFUSED });
    if (!data) throw Object.assign(new Error(`Status ${reply.status}`), { status: reply.status });
    return data;
  } catch (error) {
    recordAppError({ file: 'korvuPayUtils', location: 'createSavedPaymentMethod', message: error });
    return error instanceof Error ? error : new Error(String(error));
  }
}

type Content = { data?: CreateSavedPaymentMethodReply; errors?: { message: string }[] };

const send = (accessToken: string, body: string) =>
  inTime(
    (async () => {
      const Authorization = `Bearer ${accessToken.replace(/bearer /gi, '')}`;
      const headers = { 'Content-Type': 'application/json', Authorization };
      const response = await fetch(endpoint, { method: 'POST', headers, body });
      // A reply that isn't JSON only has its status.
      const content: Content = await response.json().catch(() => ({}));
      return { status: response.status, content };
    })(),
  );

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
