import { useEffect, useState, useSyncExternalStore } from 'react';
import { ActivityIndicator } from 'react-native';
import { completeOptions, type PaymentViewOptions } from './options';
import { PaymentSession } from './PaymentSession';
import { getProcessorHostedPage } from './processors';

/** Holds one payment session and shows the card page of its processor. */
export function KorvuPaymentView(given: PaymentViewOptions) {
  const options = completeOptions(given);
  const [session] = useState(() => new PaymentSession(options));
  const { state, config } = useSyncExternalStore(session.subscribe, session.getView);

  useEffect(() => session.setUp(options));
  useEffect(() => () => session.leave(), [session]);

  if (state === 'STARTING') return <ActivityIndicator />;
  if (state !== 'STARTED' || !options.paymentMethods.includes('BANK_CARD')) return null;
  // Some pages end the session with their card, which is then still being exchanged for a token.
  if (!config) return <ActivityIndicator style={options.webViewStyles} />;
  return getProcessorHostedPage({ session, config, options });
}
