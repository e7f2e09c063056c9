import { z } from 'zod';

const classicContentCard = z.object({
  id: z.string(),
  created: z.number(),
  expiresAt: z.number(),
  viewed: z.boolean(),
  clicked: z.boolean(),
  pinned: z.boolean(),
  dismissed: z.boolean(),
  dismissible: z.boolean(),
  url: z.string().nullish(),
  openURLInWebView: z.boolean(),
  isControl: z.boolean(),
  extras: z.record(z.string(), z.string()),
  type: z.literal('Classic'),
  image: z.string().optional(),
  title: z.string(),
  cardDescription: z.string(),
  domain: z.string().optional(),
});

/** A card of the marketing service: the only kind that the app shows. */
export type BrazeClassicContentCard = z.infer<typeof classicContentCard>;

/** Where a card says it belongs, in its extra `position`. */
export const BrazePosition = { Feature: 'FTR', Inbox: 'IBX' } as const;
export type BrazePosition = (typeof BrazePosition)[keyof typeof BrazePosition];

export type SortedContentCards = {
  featuredCard?: BrazeClassicContentCard;
  inboxCards: BrazeClassicContentCard[];
};

export const isBrazeClassicContentCard = (value: unknown): value is BrazeClassicContentCard =>
  classicContentCard.safeParse(value).success;

/** Splits the cards by place, each list in the service's order. One inbox card of another kind empties the inbox. */
export function filterContentCards(cards: unknown[]): SortedContentCards {
  const [featuredCard] = cards.filter(isAt(BrazePosition.Feature));
  const inboxCards = cards.filter(isAt(BrazePosition.Inbox));
  return {
    ...(isBrazeClassicContentCard(featuredCard) && { featuredCard }),
    inboxCards: inboxCards.every(isBrazeClassicContentCard) ? inboxCards : [],
  };
}

const place = z.object({ extras: z.object({ position: z.string() }) });

const isAt = (position: BrazePosition) => (card: unknown) =>
  place.safeParse(card).data?.extras.position === position;
