import { useRef, useState } from 'react';
import { encodeBase64 } from '../base64';
import type { Processor, ProcessorPageProps } from '../processors';
import { readMessage } from '../readMessage';
import { usePageOpening } from '../usePageOpening';
import { niubizPageText } from './pageText';

/** The processor whose checkout opens automatically and ends with a single result. */
export const niubiz: Processor = { loadSdk: (props) => <NiubizPage {...props} /> };

function NiubizPage({ session, config, options }: ProcessorPageProps) {
  const { WebPage } = options;
  const [html] = useState(() => niubizPageText(session.owner(), config));
  const { makeReady, fail } = usePageOpening(session);
  const isOver = useRef(false);

  const end = (reason: string) => {
    isOver.current = true;
    fail(reason);
  };

  const receive = (text: string) => {
    const { error, token } = readMessage(text);
    if (error || !token) {
      session.report(new Error(error ? String(error) : 'Unsupported message received from the checkout'));
      // After its single result, the checkout is gone from the page.
      if (error) end('the checkout has ended');
      return;
    }
    session.stopSDK();
    session.submission.settle(() => ({ paymentMethod: encodeBase64(text) }));
  };

  return (
    <WebPage
      source={{ html, baseUrl: options.origin }}
      onMessage={receive}
      onFail={end}
      // The page doesn't report when it is ready. This is also called after loading has failed.
      onLoadEnd={() => {
        if (!isOver.current) makeReady();
      }}
      style={options.webViewStyles}
    />
  );
}
