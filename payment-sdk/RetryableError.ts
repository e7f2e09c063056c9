/** The processor refused a card, and the card page is being made ready for another try. */
export class RetryableError extends Error {
  override name = 'RetryableError';
}
