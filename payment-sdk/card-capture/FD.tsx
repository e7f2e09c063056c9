import { useEffect, useRef, useState } from 'react';
import type { WebPageHandle } from '../options';
import type { Processor, ProcessorPageProps } from '../processors';
import { readMessage } from '../readMessage';
import { usePageOpening } from '../usePageOpening';
import { initDeviceDataCollection } from './initDeviceDataCollection';
import { cardPageText, consoleForwarding, pageEvent } from './pageText';
import { formTender, type TokenResponse } from '../tenders/tenders';

/** The processor whose script renders the card form. */
export const FD: Processor = {
  loadSdk: (props) => <CardCapturePage key={props.options.pageType} {...props} />,
  initDeviceDataCollection,
};

function CardCapturePage({ session, config, options }: ProcessorPageProps) {
  const { WebPage, pageType, autoCloseForm } = options;
  const { submission } = session;
  const page = useRef<WebPageHandle>(null);
  // Only built once. A refreshed session passes its values to the loaded page, so that nothing typed is lost.
  const [html] = useState(() => cardPageText(config, options));
  const { makeReady, fail } = usePageOpening(session);

  useEffect(() => {
    const raise = (event: string, values?: object) => page.current?.runScript(pageEvent(event, values));
    return submission.open({
      triggerSaveAction: () => raise('triggerSaveAction'),
      closeForm: () => raise('closeForm'),
      reload: () => {
        const { accessToken, encryptionKey } = session.getView().config?.bankCard ?? {};
        raise('reloadForm', { accessToken, encryptionKey });
      },
    });
  }, [session, submission]);

  const readCard = (response: unknown) => {
    const { isGuest, bankCard } = session.getView().config ?? {};
    const canStore = pageType !== 'GUEST_CHECKOUT' && !isGuest;
    return formTender(response as TokenResponse, { owner: session.owner(), canStore, bankCard });
  };

  const receive = (text: string) => {
    const { type, message } = readMessage(text);
    switch (type) {
      case 'TOKEN':
        submission.settle(() => readCard(message));
        if (autoCloseForm) session.stopSDK();
        break;
      case 'VALIDATION_STATE':
        submission.setFormIsValid(message === true);
        break;
      case 'READY':
        makeReady();
        break;
      case 'FAILED':
        fail(String(message));
        break;
      case 'DEBUG':
      case 'WARN':
      case 'LOG':
      case 'ERROR':
        writeLine(type, String(message));
        break;
      default:
        // The message isn't included in the error, because it may contain card data.
        session.report(new Error('Unsupported message received from UCOM SDK'));
    }
  };

  return (
    <WebPage
      ref={page}
      source={{ html, baseUrl: options.origin }}
      startScript={consoleForwarding(options.debug)}
      onMessage={receive}
      onFail={fail}
      nestedScrollEnabled={options.nestedScrollEnabled}
      style={options.webViewStyles}
    />
  );
}

const levels = { DEBUG: 'debug', WARN: 'warn', LOG: 'log', ERROR: 'error' } as const;

function writeLine(type: keyof typeof levels, line: string): void {
  // eslint-disable-next-line no-console
  console[levels[type]](line);
}
