import { isRecord } from '#/foundation/isRecord';

/** A card of the marketing service, of the only type that the app shows. On phones, missing fields are null. */
export type BrazeClassicContentCard = {
  id: string;
  created: number;
  expiresAt: number;
  viewed: boolean;
  clicked: boolean;
  pinned: boolean;
  dismissed: boolean;
  dismissible: boolean;
  url?: string | null;
  openURLInWebView: boolean;
  isControl: boolean;
  extras: Record<string, string>;
  type: 'Classic';
  image?: string | null;
  title: string;
  cardDescription: string;
  domain?: string | null;
};

/** The values of a card's extra field `position`, which says where to show it. */
export const BrazePosition = { Feature: 'FTR', Inbox: 'IBX' } as const;
export type BrazePosition = (typeof BrazePosition)[keyof typeof BrazePosition];

export type SortedContentCards = {
  featuredCard?: BrazeClassicContentCard;
  inboxCards: BrazeClassicContentCard[];
};

const members: Record<string, readonly (keyof BrazeClassicContentCard)[]> = {
  string: ['id', 'title', 'cardDescription'],
  number: ['created', 'expiresAt'],
  boolean: ['viewed', 'clicked', 'pinned', 'dismissed', 'dismissible', 'openURLInWebView', 'isControl'],
};

/** Checked by hand, because loading the schema library would delay the menu at every start. */
export function isBrazeClassicContentCard(value: unknown): value is BrazeClassicContentCard {
  if (!isRecord(value) || value.type !== 'Classic' || !isRecord(value.extras)) return false;
  return (
    Object.entries(members).every(([type, names]) => names.every((name) => typeof value[name] === type)) &&
    [value.url, value.image, value.domain].every(isTextOrAbsent) &&
    Object.values(value.extras).every((extra) => typeof extra === 'string')
  );
}

const isTextOrAbsent = (value: unknown): boolean => typeof (value ?? '') === 'string';

/** Groups the cards by position, in the service's order. If an inbox card is invalid, the whole inbox is empty. */
export function filterContentCards(cards: unknown[]): SortedContentCards {
  const [featuredCard] = cards.filter(isAt(BrazePosition.Feature));
  const inboxCards = cards.filter(isAt(BrazePosition.Inbox));
  return {
    ...(isBrazeClassicContentCard(featuredCard) && { featuredCard }),
    inboxCards: inboxCards.every(isBrazeClassicContentCard) ? inboxCards : [],
  };
}

const isAt = (position: BrazePosition) => (card: unknown) =>
  isRecord(card) && isRecord(card.extras) && card.extras.position === position;
