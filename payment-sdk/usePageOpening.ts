import { useEffect, useEffectEvent, useState } from 'react';
import { PageLostError } from './errors';
import type { PaymentSession } from './PaymentSession';

/** Milliseconds to wait for a processor's page to become ready. */
const patience = 15_000;

/** Waits for a processor's page to open, and reports to the session's caller whether it did. */
export function usePageOpening(session: PaymentSession) {
  const [isOpening, setIsOpening] = useState(true);

  const fail = (reason: string) => {
    setIsOpening(false);
    session.submission.lose(new PageLostError(`The card page could not be loaded: ${reason}`));
  };

  const giveUp = useEffectEvent(() => fail('it did not become ready in time'));
  useEffect(() => {
    if (!isOpening) return undefined;
    const timer = setTimeout(giveUp, patience);
    return () => clearTimeout(timer);
  }, [isOpening]);

  return {
    /** A page can still be used if it becomes ready after the timeout. */
    makeReady: () => {
      setIsOpening(false);
      session.options.onReady();
    },
    /** Call this when the page fails to load or crashes later. */
    fail,
  };
}
