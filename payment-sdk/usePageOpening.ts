import { useEffect, useEffectEvent, useState } from 'react';
import { PageLostError } from './errors';
import type { PaymentSession } from './PaymentSession';

/** Milliseconds that a processor's page has to become ready. */
const patience = 15_000;

/** Waits for a processor's page to open, and tells the session's caller how it went. */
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
    /** Also a page that took too long can be used once it is there. */
    makeReady: () => {
      setIsOpening(false);
      session.options.onReady();
    },
    /** The page couldn't be loaded, or has broken since. */
    fail,
  };
}
