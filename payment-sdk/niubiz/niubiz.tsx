import { useState } from 'react';
import { encodeBase64 } from '../base64';
import type { Processor, ProcessorPageProps } from '../processors';
import { readMessage } from '../readMessage';
import { niubizPageText } from './pageText';

/** The processor whose checkout opens by itself, and ends with one result. */
export const niubiz: Processor = { loadSdk: (props) => <NiubizPage {...props} /> };

function NiubizPage({ session, config, options }: ProcessorPageProps) {
  const { WebPage } = options;
  const [html] = useState(() => niubizPageText(session.owner(), config));

  const receive = (text: string) => {
    const { error, token } = readMessage(text);
    if (error || !token) {
      session.report(new Error(error ? String(error) : 'Unsupported message received from the checkout'));
      return;
    }
    session.stopSDK();
    session.submission.settle(() => ({ paymentMethod: encodeBase64(text) }));
  };

  return (
    <WebPage
      source={{ html, baseUrl: options.origin }}
      onMessage={receive}
      onFail={(reason) => session.report(new Error(`The checkout could not be loaded: ${reason}`))}
      style={options.webViewStyles}
    />
  );
}
