/** Thrown instead of sending a request if a required argument is missing. */
export class RequiredError extends Error {
  name = 'RequiredError';

  constructor(
    public field: string,
    message?: string,
  ) {
    super(message);
  }
}
