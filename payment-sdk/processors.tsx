import { type ReactElement, useEffect } from 'react';
import { Text } from 'react-native';
import { FD } from './card-capture/FD';
import { PageLostError } from './errors';
import { niubiz } from './niubiz/niubiz';
import type { CompleteOptions } from './options';
import type { PaymentSession } from './PaymentSession';

/** A session's configuration from the payment service. */
export type PaymentSessionConfig = {
  /** "FD", "FDM" or "NIUBIZ". */
  processorType: string;
  customerId: string;
  isGuest: boolean;
  email: string;
  publicApiKey: string;
  /** The types of saved cards that may be used. */
  allowedCardTypes: string[];
  /** The address of the card page's script. */
  scriptSource: string;
  bankCard: BankCardConfig;
  /** The base address of the second processor's page. */
  baseUrl: string;
  echoUrl: string;
  script: string;
};

type BankCardConfig = {
  accessToken?: string;
  apiKey?: string;
  processorCustomerId?: string;
  /** Addresses by page type. */
  hostedPages?: Partial<Record<string, string>>;
  encryptionKey?: string;
  hostedPage?: {
    amount?: number;
    keyExpirationTime?: number;
    merchantId?: string;
    purchaseNumber?: string;
    sessionKey?: string;
    echoToken?: string;
  };
};

export type ProcessorPageProps = {
  session: PaymentSession;
  /** The session's configuration when the page opens. */
  config: Partial<PaymentSessionConfig>;
  options: CompleteOptions;
};

export type Processor = {
  loadSdk: (props: ProcessorPageProps) => ReactElement;
  /** Returns the fraud service's id of this device, if there is one. */
  initDeviceDataCollection?: (publicApiKey?: string) => Promise<string | undefined>;
};

const processors: Partial<Record<string, Processor>> = { FD, FDM: FD, NIUBIZ: niubiz };

export function getProcessorHostedPage(props: ProcessorPageProps): ReactElement {
  const { processorType = '' } = props.config;
  props.session.debug(`Processor is ${processorType}`);
  return processors[processorType]?.loadSdk(props) ?? <NoProcessor {...props} />;
}

/** Shown for a processor that this version doesn't know. */
function NoProcessor({ session }: ProcessorPageProps) {
  const reason = 'No Payment Processor';
  useEffect(() => session.submission.lose(new PageLostError(reason)), [session]);
  return <Text>{reason}</Text>;
}

export const deviceDataCollectionOf = (processorType = '') =>
  processors[processorType]?.initDeviceDataCollection;
