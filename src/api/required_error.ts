/** Thrown if a required argument is missing. No request was sent. */
export class RequiredError extends Error {
  name = 'RequiredError';

  constructor(
    public field: string,
    message?: string,
  ) {
    super(message);
  }
}
