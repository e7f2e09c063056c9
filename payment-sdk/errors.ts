/** The processor refused a card, and the card page is being made ready for another try. */
export class RetryableError extends Error {
  override name = 'RetryableError';
}

/** A refusal of the service under its own name: "PaymentSessionNotFoundError" asks for a new session. */
export function serviceError({ __typename = 'Error', message = '' } = {}): Error {
  const error = new Error(message);
  error.name = __typename;
  return error;
}
