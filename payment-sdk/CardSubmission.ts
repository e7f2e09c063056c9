import {
  CardLostError,
  formNotValid,
  PageClosedError,
  PageLostError,
  RetryableError,
  serviceError,
} from './errors';
import type { PaymentSession } from './PaymentSession';
import { createPaymentToken, refreshPaymentSession } from './service/documents';
import type { CCFormOfPayment } from './tenders/tenders';

/** The commands that a processor's card page understands. */
export type ProcessorPageActions = {
  triggerSaveAction: () => void;
  closeForm: () => void;
  /** Passes the card-capture values of a refreshed session to the page. */
  reload: () => void;
};

type Save = { resolve: (card: CCFormOfPayment) => void; reject: (error: unknown) => void };

type TokenReply = { createPaymentToken?: { paymentToken?: string; message?: string } };
type RefreshReply = {
  refreshPaymentSession?: { __typename?: string; sessionConfig?: string; message?: string };
};

/** How long to wait for a card from the card page, in milliseconds. */
const patience = 5_000;

const pageClosed = () => new PageClosedError('The card page was closed');

/** Submits the card page, waits for its card and exchanges that for a persistent token. */
export class CardSubmission {
  private isValid = true;
  private page?: ProcessorPageActions;
  /** The save in progress. A second caller waits for the same card. */
  private saving?: Promise<CCFormOfPayment | Error | undefined>;
  private waiting?: Save;
  /** The page timed out. Its card may still arrive, and must not be mistaken for the next one. */
  private isGivenUp = false;
  private isLeft = false;

  constructor(private readonly session: PaymentSession) {}

  /** Registers an opened card page. Returns the function that removes it. */
  open(page: ProcessorPageActions): () => void {
    this.page = page;
    this.isValid = false;
    this.isGivenUp = false;
    this.isLeft = false;
    return () => {
      if (this.page === page) this.page = undefined;
    };
  }

  readonly setFormIsValid = (isValid: boolean): void => {
    this.isValid = isValid;
  };

  triggerSaveAction(): void {
    if (this.isValid) this.page?.triggerSaveAction();
    else this.refuseInvalid();
  }

  triggerSaveActionAsync(): Promise<CCFormOfPayment | Error | undefined> {
    if (this.saving) return this.saving;
    return this.isValid ? this.asOnlySave(this.save()) : Promise.resolve(this.refuseInvalid());
  }

  closeForm(): void {
    this.page?.closeForm();
    this.session.complete();
  }

  /** Passes the page's card, or its error, to the waiting caller or else to `onSuccess`. */
  settle(take: () => CCFormOfPayment): void {
    if (this.isGivenUp) return;
    try {
      const card = take();
      if (this.waiting) this.waiting.resolve(card);
      else void this.deliver(card);
    } catch (error) {
      if (this.waiting) this.waiting.reject(error);
      else this.session.report(error);
    }
  }

  /** Called when the page has broken and can't return a card any more. */
  lose(error: PageLostError): void {
    this.waiting?.reject(error);
    this.session.report(error);
  }

  /** Called when the view unmounts, which also closes the page. */
  leave(): void {
    this.isLeft = true;
    this.waiting?.reject(pageClosed());
  }

  private asOnlySave<Result extends CCFormOfPayment | Error | undefined>(save: Promise<Result>) {
    const saving = save.finally(() => {
      this.saving = undefined;
    });
    this.saving = saving;
    return saving;
  }

  private refuseInvalid(): Error {
    return this.session.report(formNotValid());
  }

  private async save(): Promise<CCFormOfPayment | Error | undefined> {
    const { page } = this;
    if (this.isLeft) throw pageClosed();
    if (!page) return undefined;
    try {
      return await this.exchanged(await this.cardFrom(page));
    } finally {
      this.waiting = undefined;
    }
  }

  private async cardFrom(page: ProcessorPageActions): Promise<CCFormOfPayment> {
    let timer: ReturnType<typeof setTimeout> | undefined;
    try {
      return await new Promise((resolve, reject) => {
        this.waiting = { resolve, reject };
        timer = setTimeout(() => {
          this.isGivenUp = true;
          this.page = undefined;
          reject(new PageLostError('Failed to retrieve payment token from hosted page'));
        }, patience);
        page.triggerSaveAction();
      });
    } finally {
      clearTimeout(timer);
    }
  }

  private async deliver(card: CCFormOfPayment): Promise<void> {
    const result = await this.asOnlySave(this.exchanged(card));
    if (!(result instanceof Error)) this.session.options.onSuccess(result);
    // Some pages close after one card, so the customer needs a new page.
    else if (!this.page) this.session.report(new CardLostError('The card has to be entered once more'));
  }

  private async exchanged(card: CCFormOfPayment): Promise<CCFormOfPayment | Error> {
    return this.session.options.createPersistentToken ? this.persistentTokenHandler(card) : card;
  }

  private async persistentTokenHandler(card: CCFormOfPayment): Promise<CCFormOfPayment | Error> {
    const { session, page } = this;
    session.debug('Creating persistent token');
    try {
      const input = { payload: card.paymentMethod };
      const { data, errors } = await session.send<TokenReply>(createPaymentToken, input);
      const { paymentToken, message = '' } = data?.createPaymentToken ?? {};
      if (paymentToken) return { ...card, paymentMethod: paymentToken };
      if (errors?.[0]) throw new Error(errors[0].message);
      session.debug(message);
      if (!page) throw new Error('Could not create persistent token');
      void this.refresh(page);
      throw new RetryableError(`${message} Attempting to reload the form.`);
    } catch (error) {
      return session.report(error);
    }
  }

  /** After a refused card, starts a new card-capture session in the same page so that the customer can try again. */
  private async refresh(page: ProcessorPageActions): Promise<void> {
    const { session } = this;
    session.debug('Refreshing payment session');
    try {
      const { sessionId } = session;
      const { data } = await session.send<RefreshReply>(refreshPaymentSession, { sessionId });
      const refreshed = data?.refreshPaymentSession;
      if (!refreshed?.sessionConfig) throw serviceError(refreshed);
      session.keepConfig(refreshed.sessionConfig);
      page.reload();
    } catch (error) {
      session.report(error);
    }
  }
}
