import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PaymentSessionHandle } from './PaymentSession';
import { settings } from './settings';
import type { CCFormOfPayment } from './tenders/tenders';

type PaymentMethodName = 'BANK_CARD' | 'APPLE_PAY' | 'GOOGLE_PAY' | 'GIFT_CARD' | 'SAVED_PAYMENT';

/** The app's web view. Of a page given as text it passes on only what that page itself posts, not its frames. */
type WebPage = ComponentType<{
  ref?: Ref<WebPageHandle>;
  source: { html: string; baseUrl?: string };
  /** Runs in the page before its own content. */
  startScript?: string;
  /** The page couldn't be fetched, has broken, or was left. */
  onFail?: (reason: string) => void;
  /** Loading has ended, well or badly. */
  onLoadEnd?: () => void;
  onMessage?: (text: string) => void;
  nestedScrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

export type WebPageHandle = { runScript: (script: string) => void };

/** What the app lends the session. */
type PaymentFacilities = {
  WebPage: WebPage;
  device: { model: string; getId: () => Promise<string> };
  /** Gives a new access token for one that the payment service has refused, or nothing when the session is over. */
  renewAccessToken?: (refused: string) => Promise<string | undefined>;
};

type PaymentOptions = {
  /** The card page shows only when "BANK_CARD" is among them. */
  paymentMethods: PaymentMethodName[];
  /** Organisation at the payment service. */
  orgId: string;
  /** Which of the session's card pages to show. */
  pageType: string;
  /** "DEV", "QA" or "PRODUCTION" in any case; everything else is staging. */
  environment: string;
  /** The customer's, with or without "Bearer ". */
  accessToken: string;
  debug: boolean;
  storeNumber?: string;
  /** Address under which the card page runs. */
  origin: string;
  email: string;
  firstName: string | null;
  lastName: string | null;
  /** Sent only when it is written as in +19725550123. */
  phoneNumber?: string;
  onInit: (session: PaymentSessionHandle) => void;
  /** Exchanges each card for a token that stays good, before handing it over. */
  createPersistentToken: boolean;
  /** Receives a card that nobody waits for. */
  onSuccess: (card: CCFormOfPayment) => void;
  onError: (error: Error) => void;
  /** The card page can be filled in. */
  onReady: () => void;
  /** The whole address of the payment service, in place of the environment's. */
  apiUrlOverride?: string | null;
  /** A session that the caller began: its id, by either name, and its configuration. */
  sessionToken: string;
  sessionId: string;
  sessionConfig: string;
  appType?: string | null;
  /** Ends the session and closes the page once it has given a card. */
  autoCloseForm: boolean;
  webViewStyles?: StyleProp<ViewStyle>;
  nestedScrollEnabled: boolean;
};

export type PaymentViewOptions = PaymentFacilities & Partial<PaymentOptions>;
export type CompleteOptions = PaymentFacilities & PaymentOptions;

const nothing = () => undefined;

export const silence = { onInit: nothing, onReady: nothing, onSuccess: nothing, onError: nothing };

const defaults: PaymentOptions = {
  paymentMethods: ['BANK_CARD', 'APPLE_PAY', 'GOOGLE_PAY', 'GIFT_CARD'],
  orgId: 'sandbox',
  pageType: 'GUEST_CHECKOUT',
  environment: 'staging',
  accessToken: '',
  debug: false,
  origin: settings.pageOrigin,
  email: '',
  firstName: null,
  lastName: null,
  createPersistentToken: false,
  sessionToken: '',
  sessionId: '',
  sessionConfig: '',
  autoCloseForm: true,
  nestedScrollEnabled: false,
  ...silence,
};

/** An option that is given without a value counts as not given. */
export function completeOptions({ WebPage, device, renewAccessToken, ...given }: PaymentViewOptions) {
  const options: CompleteOptions = { ...defaults, WebPage, device, renewAccessToken };
  return Object.assign(
    options,
    Object.fromEntries(Object.entries(given).filter(([, value]) => value !== undefined)),
  );
}
