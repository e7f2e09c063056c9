import { useIsFocused } from '@react-navigation/native';
import { isRefusal } from 'client-core';
import { useEffect, useEffectEvent } from 'react';
import { onConnectionChange } from '#/platform/connection';
import { useAppState } from '#/state/useAppState';

/** Milliseconds before the first retry. Each further pause is twice as long, to spare a service that is down. */
const firstPause = 2_000;
const longestPause = 60_000;

/**
 * Calls `retry` again and again while the visible screen lacks something, and as soon as the phone is online again,
 * which it doesn't always notice. `isMissing` must stay true, and `retry` do nothing, while something is being loaded.
 */
export function useRetries(isMissing: boolean, retry: () => void): void {
  const isFocused = useIsFocused();
  useRetriesOutsideScreens(isMissing && isFocused, retry);
}

/** The same for what floats above the screens and never has the focus. */
export function useRetriesOutsideScreens(isMissing: boolean, retry: () => void): void {
  const { appState } = useAppState();
  const isWaiting = isMissing && appState === 'active';
  const tryAgain = useEffectEvent(retry);

  useEffect(() => {
    if (!isWaiting) return;
    let timer: ReturnType<typeof setTimeout>;
    const tryIn = (pause: number) => {
      timer = setTimeout(() => {
        tryAgain();
        tryIn(Math.min(pause * 2, longestPause));
      }, pause);
    };
    tryIn(firstPause);
    const stopListening = onConnectionChange((isOnline) => {
      if (isOnline) tryAgain();
    });
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [isWaiting]);
}

type Query = { currentData?: unknown; error?: unknown; isError: boolean; refetch: () => unknown };

/** The same for the data of a query, unless the service has refused the request. */
export function useQueryRetries({ currentData, error, isError, refetch }: Query): void {
  useRetries(currentData === undefined, () => {
    if (isError && !isRefusal(error)) void refetch();
  });
}
