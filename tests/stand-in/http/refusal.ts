/** An error reply of a service. It always has a message, as the app expects. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    message: string,
  ) {
    super(message);
  }

  get body() {
    return { error_code: this.code, message: this.message };
  }
}
