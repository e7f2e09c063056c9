import type { SessionProgress } from '../usePaymentSession';

type CardFormState = {
  /** The checkout holds a card that was typed for this order. */
  hasCard: boolean;
  progress: SessionProgress;
  pageType: string;
  /** How many saved methods show. */
  methodCount: number;
  isNewCard: boolean;
};

const row = 60;
/** As many as most members have saved. */
const expectedCount = 2;
/** Of the words that stand in for what could not be loaded; narrow phones break them. */
const failure = 96;

/** How high the form stands, so that the card page shows only where it is wanted. */
export function cardFormHeight({
  hasCard,
  progress,
  pageType,
  methodCount,
  isNewCard,
}: CardFormState): number {
  if (hasCard) return 70;
  const hasFailed = progress === 'failed';
  // The page has its room from the start: what stands below must not move away under a finger.
  if (pageType === 'GUEST_CHECKOUT') return hasFailed ? failure : 350;
  if (methodCount > 0) {
    const list = methodCount * row;
    if (isNewCard) return list + 24 + (hasFailed ? failure + 16 : 400);
    return list + 132 + (hasFailed ? failure : 0);
  }
  if (hasFailed) return failure;
  return progress === 'opening' ? expectedCount * row + 132 : 400;
}
