/** The processor refused a card, and the card page is being made ready for another try. */
export class RetryableError extends Error {
  override name = 'RetryableError';
}

/**
 * The card page has not opened, has broken, or owes a card that nobody waits for any longer. Another one is to be opened
 * in its place.
 */
export class PageLostError extends Error {
  override name = 'PageLostError';
}

/** The card page has given its card and gone, but the card came to nothing: it is to be entered once more. */
export class CardLostError extends PageLostError {}

/** A refusal of the service under its own name. */
export function serviceError({ __typename = 'Error', message = '' } = {}): Error {
  const error = new Error(message);
  error.name = __typename;
  return error;
}

/** Whether the payment session has run out: another one is to begin. */
export const isSessionGone = ({ name }: Error): boolean => name === 'PaymentSessionNotFoundError';

/** Whether the card page is of no more use, whatever card is typed into it. */
export const isPageLost = (error: unknown): boolean => error instanceof PageLostError;

/** Whether a card that the customer was through with is lost too. */
export const isCardLost = (error: unknown): boolean => error instanceof CardLostError;

const invalidForm = 'form is not in a valid state for submission';
export const formNotValid = () => new Error(invalidForm);
/** Whether the card page isn't filled in yet, or not rightly; it shows itself which of its fields need seeing to. */
export const isFormNotValid = (error: unknown): boolean =>
  error instanceof Error && error.message.includes(invalidForm);
