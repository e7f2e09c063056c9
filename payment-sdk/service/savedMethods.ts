import { type RecordShape, removeNulls, soundPart } from 'client-core';
import { decodeRecord } from '../base64';
import { serviceError } from '../errors';
import type { PaymentSession } from '../PaymentSession';
import {
  deleteSavedPaymentMethod,
  savedPaymentMethodsQuery,
  setDefaultSavedPaymentMethod,
  updatePaymentSession,
  updateSavedPaymentMethod,
} from './documents';
import { sdkVersion } from './sdkVersion';

type SavedMethod = {
  paymentMethodId: string;
  /** The customer's primary method. */
  default?: boolean;
  name?: string;
  lastFour?: string;
};

export type SavedBankCard = SavedMethod & {
  cardType?: string;
  requiresSecurityCodeBy?: string;
  /** Only present if requested, like the next two. */
  postalCode?: string;
  expiryMonth?: string;
  expiryYear?: string;
};

export type SavedGiftCard = SavedMethod & {
  requiresSecurityCode?: boolean;
  /** Only present if requested. */
  balance?: { currentBalance?: { amount?: number } };
};

/** The expected shape of a saved method. Gift cards have no card type. */
export type SavedPaymentMethod = SavedBankCard & SavedGiftCard;

type WantedMembers = {
  includePostalCode?: boolean;
  includeExpirationDate?: boolean;
  includePrepaidBalance?: boolean;
};

type MethodChanges = { name?: string; securityCode?: string; expiryMonth?: string; expiryYear?: string };

type SessionChanges = {
  email?: string;
  firstName?: string;
  lastName?: string;
  phoneNumber?: string;
  deviceId?: string;
};

type SessionReply = { __typename?: string; session?: object; message?: string };
type MethodReply = { paymentMethod?: SavedPaymentMethod; message?: string };

/**
 * The operations on the customer's saved methods. Each returns nothing after an error that was passed to `onError`. A
 * change rejects when the service didn't answer, because it may have been made.
 */
export type SavedMethodOperations = ReturnType<typeof savedMethodOperations>;

export function savedMethodOperations(session: PaymentSession) {
  return {
    async getSavedPaymentMethods(wanted: WantedMembers = {}): Promise<SavedPaymentMethod[] | undefined> {
      session.debug('Fetching customer saved payment methods');
      const { includePostalCode, includeExpirationDate, includePrepaidBalance } = wanted;
      const query = savedPaymentMethodsQuery(includePostalCode, includeExpirationDate, includePrepaidBalance);
      type List = { savedPaymentMethods?: { edges?: unknown } };
      try {
        const { data, errors } = await session.send<List>(query);
        if (errors?.length || !data) throw new Error(errors?.[0]?.message ?? 'No saved payment methods came');
        const methods = soundMethods(data.savedPaymentMethods?.edges, session);
        return methods.length ? allowedMethods(methods, session.configText) : [];
      } catch (error) {
        session.report(error);
        return undefined;
      }
    },

    async updateSavedPaymentMethod({
      paymentMethodId,
      ...changes
    }: MethodChanges & { paymentMethodId?: string }) {
      session.debug('Updating customer saved payment method');
      const given = Object.entries(changes).filter(([, value]) => value);
      if (paymentMethodId && !given.length) return refuse(session, 'no fields specified to update');
      return change(session, updateSavedPaymentMethod, paymentMethodId, Object.fromEntries(given));
    },

    setDefaultSavedPaymentMethod(paymentMethodId: string) {
      session.debug('Updating customer default saved payment method');
      return change(session, setDefaultSavedPaymentMethod, paymentMethodId);
    },

    deleteSavedPaymentMethod(paymentMethodId: string) {
      session.debug('Deleting customer saved payment method');
      return change(session, deleteSavedPaymentMethod, paymentMethodId);
    },

    async updatePaymentSession(changes: SessionChanges): Promise<SessionReply | undefined> {
      session.debug(`Updating payment session: ${session.sessionId}`);
      const { data } = await session.send<{ updatePaymentSession?: SessionReply }>(updatePaymentSession, {
        sessionId: session.sessionId,
        customer: {
          isGuest: session.customerType === 'guest',
          email: changes.email || session.email,
          firstName: changes.firstName || session.firstName,
          lastName: changes.lastName || session.lastName,
          phoneNumber: changes.phoneNumber || session.phoneNumber,
        },
        device: { deviceId: changes.deviceId || session.deviceId, sdkVersion },
      });
      const result = data?.updatePaymentSession;
      if (result?.session) return result;
      session.report(serviceError(result));
      return undefined;
    },
  };
}

const savedMethod: RecordShape<keyof SavedPaymentMethod> = {
  needs: { paymentMethodId: 'text' },
  may: {
    cardType: 'text',
    expiryMonth: 'text',
    expiryYear: 'text',
    lastFour: 'text',
    name: 'text',
    postalCode: 'text',
    requiresSecurityCodeBy: 'text',
  },
};

/** Skips unreadable methods, so that the others can still be used. */
function soundMethods(edges: unknown, session: PaymentSession): SavedPaymentMethod[] {
  const report = (place: string) => session.report(new Error(`An unreadable saved payment method: ${place}`));
  const sound = soundPart(removeNulls(edges ?? []), [{ needs: { node: savedMethod } }], report);
  if (!sound) throw new Error('No saved payment method can be read');
  return (sound as { node: SavedPaymentMethod }[]).map(({ node }) => node);
}

async function change(
  session: PaymentSession,
  document: string,
  paymentMethodId: string | undefined,
  changes?: MethodChanges,
): Promise<SavedPaymentMethod | undefined> {
  if (!paymentMethodId) return refuse(session, 'paymentMethodId not specified');
  const { data } = await session.send<Record<string, MethodReply>>(document, { paymentMethodId, ...changes });
  // The reply has a single field, which the document requested.
  const [result] = Object.values(data ?? {});
  return result?.paymentMethod ?? refuse(session, result?.message);
}

function refuse(session: PaymentSession, message = ''): undefined {
  session.report(new Error(message));
}

/** Gift cards have no card type and are always allowed. */
function allowedMethods(methods: SavedPaymentMethod[], configText: string): SavedPaymentMethod[] {
  // There is no configuration after the page has ended the session.
  const { allowedCardTypes } = configText ? decodeRecord<{ allowedCardTypes?: string[] }>(configText) : {};
  if (!allowedCardTypes?.length) return methods;
  return methods.filter(({ cardType }) => !cardType || allowedCardTypes.includes(cardType));
}
