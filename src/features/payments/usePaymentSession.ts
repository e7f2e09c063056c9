import { isPageLost, isSessionGone, type PaymentSessionHandle } from 'payment-sdk';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppState } from '#/state/useAppState';

export type SessionProgress = 'opening' | 'ready' | 'failed';

/** How often a page that breaks opens anew by itself. From then on the customer decides. */
const maxReopenings = 3;

/** The payment session that a screen holds, and another one after it when it, or its card page, is of no more use. */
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
  // Phones end the pages of an app in the background first, and load none there.
  const mayReopen = progress === 'lost' && appState === 'active';
  useEffect(() => {
    if (mayReopen) reopen();
  }, [mayReopen]);

  /**
   * Without a session there is no page, nor is there when it can't be loaded. One that is lost later opens anew. After any
   * other failure the customer can try again on it.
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
    /** Key of the session's view. */
    round,
    session,
    /** Of the card page. */
    progress: progress === 'lost' ? 'opening' : progress,
    begin: setSession,
    makeReady: () => setProgress('ready'),
    fail,
    /**
     * Something went wrong with the card, perhaps because the page is lost or the session has run out. The latter only the
     * service knows; `onError` hears of it.
     */
    check: (error: unknown) => {
      if (!isPageLost(error)) void session?.updatePaymentSession?.({}).catch(() => undefined);
      else fail(error);
    },
    restart,
  } as const;
}
