import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PaymentSessionHandle } from './PaymentSession';
import { settings } from './settings';
import type { CCFormOfPayment } from './tenders/tenders';

type PaymentMethodName = 'BANK_CARD' | 'APPLE_PAY' | 'GOOGLE_PAY' | 'GIFT_CARD' | 'SAVED_PAYMENT';

/**
 * The app's web view component. For pages given as HTML, it must only forward messages from the page itself, not from
 * its frames.
 */
type WebPage = ComponentType<{
  ref?: Ref<WebPageHandle>;
  source: { html: string; baseUrl?: string };
  /** A script that runs before the page's own content. */
  startScript?: string;
  /** Called when the page fails to load, crashes or is left. */
  onFail?: (reason: string) => void;
  /** Called when loading ends, successfully or not. */
  onLoadEnd?: () => void;
  onMessage?: (text: string) => void;
  nestedScrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

export type WebPageHandle = { runScript: (script: string) => void };

/** The facilities that the app provides to the session. */
type PaymentFacilities = {
  WebPage: WebPage;
  device: { model: string; getId: () => Promise<string> };
  /**
   * Returns a new access token after the payment service has refused one, or nothing if the customer's session has
   * ended.
   */
  renewAccessToken?: (refused: string) => Promise<string | undefined>;
};

type PaymentOptions = {
  /** The card page is only shown if this includes "BANK_CARD". */
  paymentMethods: PaymentMethodName[];
  /** The organisation's id at the payment service. */
  orgId: string;
  /** Which of the session's card pages to show. */
  pageType: string;
  /** "DEV", "QA" or "PRODUCTION", ignoring case. Anything else means staging. */
  environment: string;
  /** The customer's access token, with or without "Bearer ". */
  accessToken: string;
  debug: boolean;
  storeNumber?: string;
  /** The address that the card page runs under. */
  origin: string;
  email: string;
  firstName: string | null;
  lastName: string | null;
  /** Only sent in this format: +19725550123. */
  phoneNumber?: string;
  onInit: (session: PaymentSessionHandle) => void;
  /** Exchanges each card for a permanent token before returning it. */
  createPersistentToken: boolean;
  /** Called with a card that wasn't requested by `triggerSaveActionAsync`. */
  onSuccess: (card: CCFormOfPayment) => void;
  onError: (error: Error) => void;
  /** Called when the card page is ready for input. */
  onReady: () => void;
  /** Replaces the environment's address of the payment service. */
  apiUrlOverride?: string | null;
  /** A session started by the caller: its id, under either name, and its configuration. */
  sessionToken: string;
  sessionId: string;
  sessionConfig: string;
  appType?: string | null;
  /** Ends the session and closes the page after the first card. */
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

/** Treats options that are undefined like missing ones. */
export function completeOptions({ WebPage, device, renewAccessToken, ...given }: PaymentViewOptions) {
  const options: CompleteOptions = { ...defaults, WebPage, device, renewAccessToken };
  return Object.assign(
    options,
    Object.fromEntries(Object.entries(given).filter(([, value]) => value !== undefined)),
  );
}
