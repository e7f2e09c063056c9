import type { SessionProgress } from '../usePaymentSession';

type CardFormState = {
  /** A card has been entered for this order. */
  hasCard: boolean;
  progress: SessionProgress;
  pageType: string;
  /** The number of visible saved methods. */
  methodCount: number;
  isNewCard: boolean;
};

const row = 60;
/** The number of methods that most members have. */
const expectedCount = 2;

/** The height of the form, which hides the card page when it isn't needed. */
export function cardFormHeight({
  hasCard,
  progress,
  pageType,
  methodCount,
  isNewCard,
}: CardFormState): number {
  if (hasCard) return 70;
  // The page's space is reserved from the start and kept after a failure, so that the content below doesn't move while
  // the customer taps.
  if (pageType === 'GUEST_CHECKOUT') return 350;
  if (methodCount > 0) return methodCount * row + (isNewCard ? 424 : 132);
  return progress === 'ready' ? 400 : expectedCount * row + 132;
}
