import { decodeBase64, decodeRecord } from './base64';
import { CardSubmission } from './CardSubmission';
import { type CompleteOptions, silence } from './options';
import { deviceDataCollectionOf, type PaymentSessionConfig } from './processors';
import { beginPaymentSession, updatePaymentSession } from './service/documents';
import { savedMethodOperations, type SavedMethodOperations } from './service/savedMethods';
import { sdkVersion } from './service/sdkVersion';
import { bareToken, sendDocument } from './service/sendDocument';
import { paymentEndpoint } from './settings';
import {
  type CustomerType,
  type GiftCardInput,
  type PaymentTender,
  type SavedPaymentInput,
  type TenderOwner,
  tokenizeGiftCard,
  tokenizeSavedPayment,
} from './tenders/tenders';
import {
  type ApplePayInput,
  type GooglePayInput,
  tokenizeApplePay,
  tokenizeGooglePay,
} from './tenders/walletTenders';

export type PaymentViewState = 'STOPPED' | 'STARTING' | 'STARTED' | 'COMPLETED';

/** The part of the session's state that the view renders. */
type SessionView = { state: PaymentViewState; config?: Partial<PaymentSessionConfig> };

/** What a caller can do with a session. */
export type PaymentSessionHandle = {
  sessionId: string;
  customerId: string;
  customerType: CustomerType;
  /** These four return the tender to pay with. They throw if the input doesn't identify the payment. */
  tokenizeSavedPayment: (payment: SavedPaymentInput) => PaymentTender;
  tokenizeApplePay: (payment: ApplePayInput) => PaymentTender;
  tokenizeGooglePay: (payment: GooglePayInput) => PaymentTender;
  tokenizeGiftCard: (card: GiftCardInput) => PaymentTender;
  /** Submits the card page. The card is passed to `onSuccess`. */
  triggerSaveAction: () => void;
  /** Submits the card page and waits for the card. Returns the error that was passed to `onError`, if any. */
  triggerSaveActionAsync: CardSubmission['triggerSaveActionAsync'];
  closeForm: () => void;
  /** Absent if the caller started the session. */
} & Partial<SavedMethodOperations>;

/** Members of a reply that must not be logged. */
const isSecret = /token|config/i;

type Claims = { sub?: string; is_guest?: boolean; ext?: { is_guest?: boolean } };

type BeginReply = {
  beginPaymentSession?: { sessionToken?: string; sessionConfig?: string };
};

/** A session at the payment service, with its state. */
export class PaymentSession {
  sessionId = '';
  configText = '';
  customerId = '';
  customerType: CustomerType = 'guest';
  email: string;
  firstName: string | null;
  lastName: string | null;
  phoneNumber?: string;
  deviceId = '';
  readonly submission = new CardSubmission(this);

  private view: SessionView = { state: 'STOPPED' };
  private readonly listeners = new Set<() => void>();
  private accessToken: string;
  /** What the session was last started with. */
  private start = '';

  constructor(public options: CompleteOptions) {
    this.accessToken = options.accessToken;
    this.email = options.email;
    this.firstName = options.firstName;
    this.lastName = options.lastName;
    this.phoneNumber = options.phoneNumber;
  }

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  readonly getView = () => this.view;

  /** Updates the options, and starts the session once they are complete. */
  setUp(options: CompleteOptions): void {
    // Otherwise the session may have already renewed it.
    if (options.accessToken !== this.options.accessToken) this.accessToken = options.accessToken;
    this.options = options;
    this.checkPhoneNumber();
    const { accessToken, pageType, sessionConfig } = options;
    const sessionId = options.sessionToken || options.sessionId;
    const isBegun = Boolean(sessionId && sessionConfig);
    // Each combination is only tried once, so that a failure is only reported once.
    const start = [pageType, ...(isBegun ? [sessionId, sessionConfig] : [accessToken])].join(' ');
    if (start === this.start || (this.view.state !== 'STOPPED' && !isBegun)) return;
    this.start = start;
    if (isBegun) this.takeOver(sessionId, sessionConfig);
    else this.beginOwn();
  }

  /** Called when the view unmounts. Later replies are ignored. */
  leave(): void {
    // The next access token may be another customer's.
    this.options = { ...this.options, ...silence, renewAccessToken: undefined };
    this.submission.leave();
  }

  /** Logs the error and passes it to the caller. */
  report(caught: unknown): Error {
    const error = caught instanceof Error ? caught : new Error(String(caught));
    // eslint-disable-next-line no-console
    if (error.name === 'RetryableError') console.log(error.message);
    else console.error(error);
    this.options.onError(error);
    return error;
  }

  debug(line: string): void {
    // eslint-disable-next-line no-console
    if (this.options.debug) console.log(line);
  }

  async send<Data>(document: string, input?: object) {
    const { apiUrlOverride, environment, orgId } = this.options;
    const gateway = {
      endpoint: apiUrlOverride || paymentEndpoint(environment, orgId),
      accessToken: this.accessToken,
      renewAccessToken: async (refused: string) => {
        const renewed = await this.options.renewAccessToken?.(refused);
        if (renewed) this.accessToken = renewed;
        return renewed;
      },
    };
    const reply = await sendDocument<Data>(gateway, document, input && { input });
    this.debug(JSON.stringify(reply, (member, value) => (isSecret.test(member) ? undefined : value)));
    return reply;
  }

  /** The owner of the tenders that this session creates. */
  owner(): TenderOwner {
    const { customerId, customerType, sessionId, email } = this;
    return { customer_id: customerId, customer_type: customerType, session_id: sessionId, email };
  }

  keepConfig(text: string): void {
    const config = decodeRecord<PaymentSessionConfig>(text);
    this.configText = text;
    this.show({ ...this.view, config });
  }

  stopSDK(): void {
    this.debug('Stopping KorvuPaymentView');
    this.configText = '';
    this.email = this.options.email;
    this.firstName = null;
    this.lastName = null;
    this.show({ state: this.options.autoCloseForm ? 'COMPLETED' : this.view.state });
  }

  /** Closes the card page. The session can still create tenders. */
  complete(): void {
    this.show({ ...this.view, state: 'COMPLETED' });
  }

  private show(view: SessionView): void {
    this.view = view;
    for (const listener of this.listeners) listener();
  }

  private checkPhoneNumber(): void {
    if (!this.phoneNumber || /^\+[1-9]\d{6,14}$/.test(this.phoneNumber)) return;
    this.phoneNumber = undefined;
    this.debug('The submitted phone number is not valid E.164 and is removed from the input');
  }

  private takeOver(sessionId: string, configText: string): void {
    try {
      this.keepConfig(configText);
    } catch {
      this.report(new Error('Could not parse session configuration'));
      return;
    }
    this.sessionId = sessionId;
    this.knowCustomer();
    this.email = this.view.config?.email ?? '';
    if (!this.mayShowPage()) return;
    this.options.onInit(this.handle());
    if (this.view.state === 'STOPPED') this.show({ ...this.view, state: 'STARTED' });
  }

  private beginOwn(): void {
    this.debug('Parsing access token');
    try {
      const [, payload = ''] = bareToken(this.accessToken).split('.');
      const { sub = '', is_guest, ext }: Claims = JSON.parse(decodeBase64(payload));
      this.customerId = sub;
      this.customerType = is_guest || ext?.is_guest ? 'guest' : 'registered';
    } catch {
      this.report(new Error('Could not parse access token'));
      return;
    }
    if (this.mayShowPage()) void this.begin().catch((error: unknown) => this.report(error));
  }

  private mayShowPage(): boolean {
    if (this.customerType !== 'guest' || this.options.pageType === 'GUEST_CHECKOUT') return true;
    this.report(new Error('Registered user card entry forms are not available to guest users'));
    return false;
  }

  private async begin(): Promise<void> {
    this.debug('Starting payment session');
    this.show({ state: 'STARTING' });
    const { data, errors } = await this.send<BeginReply>(beginPaymentSession, await this.beginInput());
    const { sessionToken, sessionConfig = '' } = data?.beginPaymentSession ?? {};
    if (!sessionToken) throw new Error(errors?.[0]?.message ?? 'Could not start payment session');
    this.keepConfig(sessionConfig);
    this.sessionId = sessionToken;
    this.knowCustomer();
    this.options.onInit({ ...this.handle(), ...savedMethodOperations(this) });
    // A caller that needs no card may have closed the page already.
    if (this.view.state === 'STARTING') this.show({ ...this.view, state: 'STARTED' });
    void this.collectDeviceData();
  }

  private async beginInput() {
    const { paymentMethods, storeNumber, appType, device } = this.options;
    // Stored, because every later update of the session must repeat it.
    this.deviceId = await device.getId().catch(() => {
      console.error('Could not get unique device ID');
      return '';
    });
    const { deviceId } = this;
    const { userAgent = '', vendor = '', language = '', platform = '' } = globalThis.navigator ?? {};
    return {
      paymentMethods: paymentMethods.filter((method) => method !== 'SAVED_PAYMENT'),
      storeNumber,
      customer: {
        isGuest: this.customerType === 'guest',
        email: this.email,
        phoneNumber: this.phoneNumber,
        firstName: this.firstName,
        lastName: this.lastName,
      },
      device: { deviceId, userAgent, vendor, language, platform, model: device.model, sdkVersion },
      ...(appType && { appType }),
    };
  }

  private knowCustomer(): void {
    const { customerId = '', isGuest } = this.view.config ?? {};
    this.customerId = customerId;
    this.customerType = isGuest ? 'guest' : 'registered';
  }

  /** Sends data about the phone for fraud detection. Nothing waits for it, and failures are ignored. */
  private async collectDeviceData(): Promise<void> {
    const { processorType, publicApiKey, isGuest } = this.view.config ?? {};
    const collect = deviceDataCollectionOf(processorType);
    if (!collect) return;
    try {
      const deviceId = await collect(publicApiKey);
      if (!deviceId) return this.debug('Processor device collection failed to return device ID');
      this.deviceId = deviceId;
      this.debug('Updating session device ID');
      const input = { sessionId: this.sessionId, customer: { isGuest }, device: { deviceId } };
      await this.send(updatePaymentSession, input);
    } catch (error) {
      this.debug(String(error));
    }
  }

  private handle(): PaymentSessionHandle {
    const { submission } = this;
    return {
      sessionId: this.sessionId,
      customerId: this.customerId,
      customerType: this.customerType,
      tokenizeSavedPayment: (payment) => tokenizeSavedPayment(this.owner(), payment),
      tokenizeApplePay: (payment) => tokenizeApplePay(this.owner(), payment),
      tokenizeGooglePay: (payment) => tokenizeGooglePay(this.owner(), payment),
      tokenizeGiftCard: (card) => tokenizeGiftCard(this.owner(), card),
      triggerSaveAction: () => submission.triggerSaveAction(),
      triggerSaveActionAsync: () => submission.triggerSaveActionAsync(),
      closeForm: () => submission.closeForm(),
    };
  }
}
