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

/** How high the form stands, so that the card page shows only where it is wanted. */
export function cardFormHeight({
  hasCard,
  progress,
  pageType,
  methodCount,
  isNewCard,
}: CardFormState): number {
  if (hasCard) return 70;
  if (progress === 'failed') return 80;
  // Has its room from the start: what stands below must not move away under a finger.
  if (pageType === 'GUEST_CHECKOUT') return 350;
  const list = (progress === 'opening' ? expectedCount : methodCount) * row;
  if (progress === 'ready' && isNewCard) return list + 400 + (methodCount > 0 ? 24 : 0);
  return list + 132;
}
