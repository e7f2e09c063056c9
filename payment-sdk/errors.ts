/** The processor refused a card, and the card page is being made ready for another try. */
export class RetryableError extends Error {
  override name = 'RetryableError';
}

/** A refusal of the service under its own name. */
export function serviceError({ __typename = 'Error', message = '' } = {}): Error {
  const error = new Error(message);
  error.name = __typename;
  return error;
}

/** Whether the payment session has run out: another one is to begin. */
export const isSessionGone = ({ name }: Error): boolean => name === 'PaymentSessionNotFoundError';

const invalidForm = 'form is not in a valid state for submission';
export const formNotValid = () => new Error(invalidForm);
/** Whether the card page only shows which of its fields need seeing to. */
export const isFormNotValid = ({ message }: Error): boolean => message.includes(invalidForm);
