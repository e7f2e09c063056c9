import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import { demoMember } from '../demoMember';
import { Refusal } from '../http/refusal';
import type { World } from '../world';
import type { Customer } from './customers';

/** What the payment service and the card processors remember. */
export type Payments = {
  sessions: Map<string, PaymentSession>;
  /** Makes every organization take cards with the second processor's checkout. */
  usesCheckout: boolean;
  /** By the token that a processor gave for a card typed into its page. */
  typedCards: Map<string, Card>;
  /** By persistent token. */
  tokens: Map<string, Means>;
  /** By customer. */
  saved: Map<string, SavedMethod[]>;
  /** By number. */
  giftCards: Map<string, GiftCard>;
};

export type PaymentSession = {
  id: string;
  customerId: string;
  isGuest: boolean;
  deviceId?: string;
  /** For the card page. Each refresh replaces it. */
  captureToken: string;
};

type Card = {
  cardType: string;
  lastFour: string;
  expiryMonth: string;
  expiryYear: string;
  postalCode: string;
  nickName?: string;
  /** The processor refuses to make a persistent token for it. */
  isRefused: boolean;
  /** The bank declines every payment. */
  isDeclined: boolean;
};

export type GiftCard = {
  number: string;
  pin: string;
  /** Cents. */
  balance: number;
};

/** What a payment is made with. */
export type Means = { card: Card } | { giftCard: GiftCard };

export type SavedMethod = { id: string; isDefault: boolean; means: Means };

export function newPayments(): Payments {
  const giftCards = [
    giftCard('111122223333', 5000),
    giftCard('444455556666', 500),
    giftCard('777788889999', 0),
  ];
  return {
    sessions: new Map(),
    usesCheckout: false,
    typedCards: new Map(),
    tokens: new Map(),
    saved: new Map([
      [demoMember.id, [saved(savedCard('VISA', '1111'), true), saved(savedCard('MASTERCARD', '4444'))]],
    ]),
    giftCards: new Map(giftCards.map((card) => [card.number, card])),
  };
}

export const saved = (means: Means, isDefault = false): SavedMethod => ({
  id: randomUUID(),
  isDefault,
  means,
});

const giftCard = (number: string, balance: number): GiftCard => ({ number, pin: '1234', balance });

const savedCard = (cardType: string, lastFour: string): Means => ({
  card: {
    cardType,
    lastFour,
    expiryMonth: '09',
    expiryYear: '29',
    postalCode: '75024',
    isRefused: false,
    isDeclined: false,
  },
});

const tenderSchema = z.object({
  session_id: z.string(),
  token: z.object({
    tender_type: z.string(),
    tender_token: z.object({ token_value: z.string().optional() }),
    /** For a saved method. */
    tender_id: z.string().optional(),
    security_code: z.string().optional(),
    /** For a gift card, possibly followed by its PIN. */
    card_number: z.string().optional(),
  }),
});

/** The card or gift card behind a payment token or tender. */
export function readMeans(world: World, customer: Customer, text: string): Means {
  const { payments } = world;
  const known = payments.tokens.get(text);
  if (known) return known;
  const { session_id, token } = readTender(text);
  if (payments.sessions.get(session_id)?.customerId !== customer.id) {
    throw refusal('The payment session has expired.');
  }
  if (token.tender_id) {
    const method = payments.saved.get(customer.id)?.find(({ id }) => id === token.tender_id);
    if (!method) throw refusal('There is no such saved payment method.');
    if ('card' in method.means && !/^\d{3,4}$/.test(token.security_code ?? '')) {
      throw refusal('The security code does not match.');
    }
    return method.means;
  }
  if (token.card_number) {
    return { giftCard: findGiftCard(world, token.card_number + (token.security_code ?? '')) };
  }
  const card = payments.typedCards.get(token.tender_token.token_value ?? '');
  if (!card) throw refusal('The processor does not know this card.');
  return { card };
}

/** Finds a gift card by the twelve digits of its number, followed by the four of its PIN. */
export function findGiftCard({ payments }: World, numberAndPin: string): GiftCard {
  const digits = numberAndPin.replace(/\D/g, '');
  const card = payments.giftCards.get(digits.slice(0, 12));
  if (card?.pin !== digits.slice(12)) throw new Refusal(404, 'NotFound', 'There is no such gift card.');
  return card;
}

function readTender(text: string) {
  try {
    return tenderSchema.parse(JSON.parse(Buffer.from(text, 'base64').toString()));
  } catch {
    throw refusal('This is no payment token.');
  }
}

const refusal = (message: string) => new Refusal(400, 'PaymentRefused', message);

export type Charge = { type: 'CASH' } | { type: 'CARD'; card_type: string; last_four: string };

/** Charges a payment, and returns what the order history shows of it. */
export function charge(world: World, customer: Customer, cents: number, paymentToken = ''): Charge {
  const means = readMeans(world, customer, paymentToken);
  if ('card' in means) {
    if (means.card.isDeclined) throw refusal('The card was declined.');
    return { type: 'CARD', card_type: means.card.cardType, last_four: means.card.lastFour };
  }
  const { giftCard } = means;
  if (giftCard.balance < cents) throw refusal('The gift card does not hold enough.');
  giftCard.balance -= cents;
  return { type: 'CARD', card_type: 'GIFT_CARD', last_four: giftCard.number.slice(-4) };
}
