import { useState } from 'react';
import { brazeContentCardsSelectors } from '#/features/marketing/brazeSlice';
import { useAppSelector } from '#/state/storeHooks';
import { useHasPassed } from '#/state/useHasPassed';

/** Milliseconds that a menu waits for the featured card, which later would push it down. */
const patience = 2000;

/** Whether to hold a menu that is ready back for the marketing service's cards; once it shows, never again. */
export function useWaitForCards(isMenuReady: boolean): boolean {
  const isLoading = useAppSelector(brazeContentCardsSelectors.loadingCardsSelector);
  const [isOver, setIsOver] = useState(false);
  const hasWaited = useHasPassed(patience);
  if (!isOver && (hasWaited || (isMenuReady && !isLoading))) setIsOver(true);
  return isLoading && !isOver;
}
