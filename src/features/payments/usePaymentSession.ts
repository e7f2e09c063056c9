import { isSessionGone, type PaymentSessionHandle } from 'payment-sdk';
import { useState } from 'react';

export type SessionProgress = 'opening' | 'ready' | 'failed';

/** The payment session that a screen holds, and another one after it when it failed to begin or has given its card. */
export function usePaymentSession() {
  const [round, setRound] = useState(0);
  const [session, setSession] = useState<PaymentSessionHandle>();
  const [progress, setProgress] = useState<SessionProgress>('opening');

  const restart = () => {
    setSession(undefined);
    setProgress('opening');
    setRound((before) => before + 1);
  };

  return {
    /** Key of the session's view. */
    round,
    session,
    /** Of the card page. */
    progress,
    begin: setSession,
    makeReady: () => setProgress('ready'),
    /**
     * A failure ends the opening; once the page is open, the customer can try again on it, or on another one if the
     * session has run out.
     */
    fail: (error: Error) => {
      if (isSessionGone(error)) restart();
      else setProgress((before) => (before === 'opening' ? 'failed' : before));
    },
    /** Something was refused, perhaps because the session has run out. Only the service knows; `onError` hears of it. */
    check: () => void session?.updatePaymentSession?.({}).catch(() => undefined),
    restart,
  };
}
