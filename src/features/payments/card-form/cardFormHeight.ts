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
/** The height of an error message, which wraps on narrow phones. */
const failure = 96;

/** The height of the form, which hides the card page when it isn't needed. */
export function cardFormHeight({
  hasCard,
  progress,
  pageType,
  methodCount,
  isNewCard,
}: CardFormState): number {
  if (hasCard) return 70;
  const hasFailed = progress === 'failed';
  // The page's space is reserved from the start, so that the content below doesn't move while the customer taps.
  if (pageType === 'GUEST_CHECKOUT') return hasFailed ? failure : 350;
  if (methodCount > 0) {
    const list = methodCount * row;
    if (isNewCard) return list + 24 + (hasFailed ? failure + 16 : 400);
    return list + 132 + (hasFailed ? failure : 0);
  }
  if (hasFailed) return failure;
  return progress === 'opening' ? expectedCount * row + 132 : 400;
}
