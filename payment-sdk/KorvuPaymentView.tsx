import { useEffect, useState, useSyncExternalStore } from 'react';
import { ActivityIndicator } from 'react-native';
import { completeOptions, type PaymentViewOptions } from './options';
import { PaymentSession } from './PaymentSession';
import { getProcessorHostedPage } from './processors';

/** Holds one payment session, and shows the page in which its processor takes a card. */
export function KorvuPaymentView(given: PaymentViewOptions) {
  const options = completeOptions(given);
  const [session] = useState(() => new PaymentSession(options));
  const { state, config } = useSyncExternalStore(session.subscribe, session.getView);

  useEffect(() => session.setUp(options));
  useEffect(() => () => session.leave(), [session]);

  if (state === 'STARTING') return <ActivityIndicator />;
  if (state !== 'STARTED' || !options.paymentMethods.includes('BANK_CARD')) return null;
  // The page has ended the session with its card, which is still being exchanged.
  if (!config) return <ActivityIndicator style={options.webViewStyles} />;
  return getProcessorHostedPage({ session, config, options });
}
