import { useState } from 'react';
import { brazeContentCardsSelectors } from '#/features/marketing/brazeSlice';
import { useAppSelector } from '#/state/storeHooks';
import { useHasPassed } from '#/state/useHasPassed';

/** Milliseconds to wait for the featured card, which would otherwise push the menu down when it appears. */
const patience = 2000;

/**
 * Whether to keep waiting for the marketing service's cards although the menu is ready. Never true again once the menu
 * has been shown.
 */
export function useWaitForCards(isMenuReady: boolean): boolean {
  const isLoading = useAppSelector(brazeContentCardsSelectors.loadingCardsSelector);
  const [isOver, setIsOver] = useState(false);
  const hasWaited = useHasPassed(patience);
  if (!isOver && (hasWaited || (isMenuReady && !isLoading))) setIsOver(true);
  return isLoading && !isOver;
}
