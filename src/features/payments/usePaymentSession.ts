import { isPageLost, isSessionGone, type PaymentSessionHandle } from 'payment-sdk';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppState } from '#/state/useAppState';

export type SessionProgress = 'opening' | 'ready' | 'failed';

/** How often a broken page is reopened automatically. After that, the customer decides. */
const maxReopenings = 3;

/** The payment session of a screen. It is replaced when the session or its card page can't be used any more. */
export function usePaymentSession() {
  const [round, setRound] = useState(0);
  const [session, setSession] = useState<PaymentSessionHandle>();
  const [progress, setProgress] = useState<SessionProgress | 'lost'>('opening');
  const reopenings = useRef(0);
  const { appState } = useAppState();

  const restart = () => {
    setSession(undefined);
    setProgress('opening');
    setRound((before) => before + 1);
  };

  const reopen = useEffectEvent(() => {
    reopenings.current += 1;
    if (reopenings.current > maxReopenings) setProgress('failed');
    else restart();
  });
  // Phones close an app's web pages when it is in the background, and don't load any there.
  const mayReopen = progress === 'lost' && appState === 'active';
  useEffect(() => {
    if (mayReopen) reopen();
  }, [mayReopen]);

  /**
   * Handles an error of the session. While opening, a missing session or page means failure. A page that is lost later
   * is reopened, and after any other error the customer can try again on the same page.
   */
  const fail = (error: unknown) => {
    if (error instanceof Error && isSessionGone(error)) return restart();
    const isLost = isPageLost(error);
    setProgress((before) => {
      if (before === 'opening') return isLost || !session ? 'failed' : before;
      return before === 'ready' && isLost ? 'lost' : before;
    });
  };

  return {
    /** The key of the session's view. */
    round,
    session,
    /** The state of the card page. */
    progress: progress === 'lost' ? 'opening' : progress,
    begin: setSession,
    makeReady: () => setProgress('ready'),
    fail,
    /**
     * Call this after an error with the card. If the page was lost, it is reopened. Whether the session has expired is
     * only known to the service, which reports it to `onError`.
     */
    check: (error: unknown) => {
      if (!isPageLost(error)) void session?.updatePaymentSession?.({}).catch(() => undefined);
      else fail(error);
    },
    restart,
    /** Restarts after a failure. A page that keeps breaking is left to the customer. */
    retry: () => {
      if (progress === 'failed' && reopenings.current <= maxReopenings) restart();
    },
  } as const;
}
