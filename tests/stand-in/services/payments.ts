/*
 * Answers the payment GraphQL calls of one customer and keeps the results in the shared
 * `world.payments` maps. A request's body is checked, its caller is looked up, and `graphql` runs
 * the document against the functions that `operations` builds for that caller. A client first
 * begins a session, whose encoded config says which card page to open; the token from that page
 * then goes into a payload that becomes a payment token or a saved method. Refusals come back as
 * typed replies with a message, not as GraphQL errors.
 */
import { graphql } from 'graphql';
import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import { callerOf, type Customer } from './customers';
import { cardPageRoutes, cardPageSettings } from './paymentsCardPage';
import { checkoutPageRoutes, checkoutPageSettings } from './paymentsCheckoutPage';
import { type Means, type PaymentSession, readMeans, saved, type SavedMethod } from './paymentsMemory';
import { paymentsSchema } from './paymentsSchema';
import { expectBody } from '../http/readBody';
import { Refusal } from '../http/refusal';
import type { Call, RouteTable } from '../http/routes';

/**
 * There is no `operationName` here, so a document has to hold a single operation: `graphql` can't
 * choose between several.
 */
const documentSchema = z.object({
  query: z.string(),
  variables: z.record(z.string(), z.unknown()).optional(),
});

/** The payment service. Each organization has an address of its own. */
export const paymentRoutes: RouteTable = {
  'POST /:organisation/storefront/graphql': (call) => {
    const { query: source, variables } = expectBody(documentSchema, call.body);
    return graphql({
      schema: paymentsSchema,
      source,
      variableValues: variables,
      rootValue: operations(call, callerOf(call)),
    });
  },
  ...cardPageRoutes,
  ...checkoutPageRoutes,
};

/**
 * GraphQL hands a root function its arguments as one object, and the schema's mutations take one
 * argument, `input`.
 */
type Input<Fields> = { input: Fields };
type MethodInput = Input<{ paymentMethodId: string }>;

/**
 * Built anew for each request, so the functions share this caller's `customer` and `methods`. The
 * names must match the schema's fields, because the default resolver looks them up on the root
 * value. `__typename` in a reply tells GraphQL which member of a result union it is.
 */
function operations(call: Call, customer: Customer) {
  const { payments } = call.world;
  // For a customer without saved methods this is a new array that isn't in the map, so additions
  // and removals go through `keep`. Changes to a method itself need no `keep`, because the objects
  // are shared with the stored list.
  const methods = payments.saved.get(customer.id) ?? [];
  const keep = (list: SavedMethod[]) => payments.saved.set(customer.id, list);

  const sessionReply = (session: PaymentSession) => ({
    sessionConfig: Buffer.from(JSON.stringify(sessionConfig(call, customer, session))).toString('base64'),
    session: {
      sessionId: session.id,
      customer: { customerId: customer.id, isGuest: customer.isGuest },
      device: { deviceId: session.deviceId },
    },
  });

  // `Object.assign` changes the stored session and returns it, so the map needs no second `set`,
  // and the reply is built from the new values. After a refresh, the config therefore carries the
  // new capture token under the same session id.
  const updateSession = (id: string, changes: Partial<PaymentSession>) => {
    const session = payments.sessions.get(id);
    if (!session) return failed('PaymentSessionNotFoundError', 'The payment session has expired.');
    return { __typename: 'UpdatePaymentSessionSuccess', ...sessionReply(Object.assign(session, changes)) };
  };

  /** Changes one of the customer's methods. The types of the two possible replies start with `result`. */
  const onMethod = (id: string, result: string, change: (method: SavedMethod) => void) => {
    // The search covers only the caller's own list, so another customer's method id gets the error
    // reply.
    const method = methods.find((candidate) => candidate.id === id);
    if (!method) return failed(`${result}Error`, 'There is no such saved payment method.');
    // Runs before the record is made, so the reply shows the changed values. A deleted method can
    // still be described, because `method` holds on to it.
    change(method);
    return { __typename: `${result}Success`, paymentMethod: methodRecord(method) };
  };

  return {
    savedPaymentMethods: () => ({
      edges: methods.map((method) => ({ cursor: method.id, node: methodRecord(method) })),
      pageInfo: { hasNextPage: false, hasPreviousPage: false },
    }),

    beginPaymentSession: ({ input }: Input<{ device: { deviceId?: string } }>) => {
      const { deviceId } = input.device;
      const { id: customerId, isGuest } = customer;
      // The id names the session in later calls and tenders, while the capture token is what the
      // card page must present. `customerId` matters later: `readMeans` refuses a tender whose
      // session belongs to someone else.
      const session = { id: randomUUID(), customerId, isGuest, deviceId, captureToken: randomUUID() };
      payments.sessions.set(session.id, session);
      return { __typename: 'BeginPaymentSessionSuccess', sessionToken: session.id, ...sessionReply(session) };
    },

    refreshPaymentSession: ({ input }: Input<{ sessionId: string }>) =>
      updateSession(input.sessionId, { captureToken: randomUUID() }),

    updatePaymentSession: ({ input }: Input<{ sessionId: string; device?: { deviceId?: string } }>) =>
      updateSession(input.sessionId, { deviceId: input.device?.deviceId }),

    createPaymentToken: ({ input }: Input<{ payload: string }>) => {
      const means = meansOrMessage(call, customer, input.payload);
      if (typeof means === 'string') return failed('PaymentProcessorError', means);
      // Checked before a token is stored, so a refused card gets no payment token here. A declined
      // card passes, and fails only when `charge` runs.
      if ('card' in means && means.card.isRefused) {
        return failed('PaymentProcessorError', 'The processor refused the card.');
      }
      const paymentToken = `payment-${randomUUID()}`;
      // Stores the means by reference, so a gift card's token sees the balance that earlier
      // charges have left.
      payments.tokens.set(paymentToken, means);
      return { __typename: 'CreatePaymentTokenSuccess', paymentToken };
    },

    createSavedPaymentMethod: ({ input }: Input<{ paymentToken: string }>) => {
      const means = meansOrMessage(call, customer, input.paymentToken);
      if (typeof means === 'string') return failed('AddSavedPaymentMethodError', means);
      // A card is saved only once, even if the app retries after a lost reply.
      const method = methods.find((known) => isSame(known.means, means)) ?? saved(means);
      // A method that was found is already in the list, and one that `saved` just made is not.
      // With two methods stored, a new card makes three, and a retry finds it and leaves three.
      if (!methods.includes(method)) keep([...methods, method]);
      return { __typename: 'AddSavedPaymentMethodSuccess', paymentMethod: methodRecord(method) };
    },

    updateSavedPaymentMethod: ({ input }: MethodInput & Input<{ name?: string }>) =>
      onMethod(input.paymentMethodId, 'UpdateSavedPaymentMethod', ({ means }) => {
        // A missing name keeps the old one. An empty name is stored, and `methodRecord` then shows
        // the card type instead.
        if ('card' in means) means.card.nickName = input.name ?? means.card.nickName;
      }),

    setDefaultSavedPaymentMethod: ({ input }: MethodInput) =>
      onMethod(input.paymentMethodId, 'SetDefaultSavedPaymentMethod', (chosen) => {
        // Clears the flag on the others in the same pass, so one default remains.
        for (const method of methods) method.isDefault = method === chosen;
      }),

    deleteSavedPaymentMethod: ({ input }: MethodInput) =>
      onMethod(input.paymentMethodId, 'DeleteSavedPaymentMethod', (method) =>
        keep(methods.filter((other) => other !== method)),
      ),
  };
}

const failed = (__typename: string, message: string) => ({ __typename, message });

/**
 * Turns a `Refusal` into its message, which callers tell from means by `typeof`. Other errors are
 * thrown on, so that they don't pass for a refused payment.
 */
function meansOrMessage(call: Call, customer: Customer, token: string): Means | string {
  try {
    return readMeans(call.world, customer, token);
  } catch (error) {
    if (error instanceof Refusal) return error.message;
    throw error;
  }
}

function isSame(one: Means, other: Means): boolean {
  if ('card' in one && 'card' in other) {
    // Each typing of a card makes a new object, so cards are compared by type and last four
    // digits: a VISA ending in 1111 counts as known even with another expiry date.
    return one.card.cardType === other.card.cardType && one.card.lastFour === other.card.lastFour;
  }
  // Gift cards can be compared by identity, because `findGiftCard` returns the one object in the
  // map.
  return 'giftCard' in one && 'giftCard' in other && one.giftCard === other.giftCard;
}

function methodRecord({ id, isDefault, means }: SavedMethod) {
  const shared = { paymentMethodId: id, default: isDefault };
  if ('card' in means) {
    // The nickname leaves under the schema's field `name`. The card's internal flags are in the
    // record too, but the schema has no fields for them, so no document can ask for them.
    const { nickName, ...card } = means.card;
    return { __typename: 'SavedBankCard', ...shared, ...card, name: nickName || card.cardType };
  }
  const { number, balance } = means.giftCard;
  return {
    __typename: 'SavedGiftCard',
    ...shared,
    name: 'Gift Card',
    lastFour: number.slice(-4),
    requiresSecurityCode: true,
    balance: { currentBalance: { amount: balance } },
  };
}

/** The US organization takes cards with the card page, the others with the second processor's checkout. */
function sessionConfig(call: Call, { id, isGuest, profile }: Customer, session: PaymentSession) {
  // `usesCheckout` overrides the organization: when it is set, `bv_us` gets the checkout as well.
  const usesCardPage = call.param('organisation') === 'bv_us' && !call.world.payments.usesCheckout;
  return {
    customerId: id,
    isGuest,
    email: profile.email,
    publicApiKey: 'fraud-service',
    allowedCardTypes: ['VISA', 'MASTERCARD', 'AMEX', 'DISCOVER'],
    ...(usesCardPage ? cardPageSettings(call, session) : checkoutPageSettings(call)),
  };
}
