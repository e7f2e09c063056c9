import { useEffect, useState } from 'react';
import { brazeContentCardsSelectors } from '#/features/marketing/brazeSlice';
import { useAppSelector } from '#/state/storeHooks';

/** Milliseconds that a menu waits for the featured card, which later would push it down. */
const patience = 2000;

/** Whether to hold a menu that is ready back for the marketing service's cards; once it shows, never again. */
export function useWaitForCards(isMenuReady: boolean): boolean {
  const isLoading = useAppSelector(brazeContentCardsSelectors.loadingCardsSelector);
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsOver(true), patience);
    return () => clearTimeout(timer);
  }, []);
  if (isMenuReady && !isLoading && !isOver) setIsOver(true);
  return isLoading && !isOver;
}
