/** A required argument is missing; nothing was sent. */
export class RequiredError extends Error {
  name = 'RequiredError';

  constructor(
    public field: string,
    message?: string,
  ) {
    super(message);
  }
}
