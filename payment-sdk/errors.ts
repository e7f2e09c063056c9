/** The processor refused a card. The card page is being refreshed for another try. */
export class RetryableError extends Error {
  override name = 'RetryableError';
}

/** The card page failed to load, broke or timed out, and has to be opened again. */
export class PageLostError extends Error {
  override name = 'PageLostError';
}

/** The card page has closed, but its card couldn't be exchanged. The customer has to enter it again. */
export class CardLostError extends PageLostError {}

/** The customer has left the card page before it returned the card. */
export class PageClosedError extends Error {
  override name = 'PageClosedError';
}

/** Makes an error of an error reply, named after the reply's type. */
export function serviceError({ __typename = 'Error', message = '' } = {}): Error {
  const error = new Error(message);
  error.name = __typename;
  return error;
}

/** Whether the payment session has expired and a new one is needed. */
export const isSessionGone = ({ name }: Error): boolean => name === 'PaymentSessionNotFoundError';

/** Whether the card page has to be opened again. */
export const isPageLost = (error: unknown): boolean => error instanceof PageLostError;

/** Whether the customer has left the card page before the card was read. */
export const isPageClosed = (error: unknown): boolean => error instanceof PageClosedError;

/** Whether a card that the customer has already entered was lost with its page. */
export const isCardLost = (error: unknown): boolean => error instanceof CardLostError;

const invalidForm = 'form is not in a valid state for submission';
export const formNotValid = () => new Error(invalidForm);
/** Whether the card page has empty or invalid fields. The page marks them itself. */
export const isFormNotValid = ({ message }: Error): boolean => message.includes(invalidForm);
