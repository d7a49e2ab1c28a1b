/** The reasons in the `error` field of the back end's refusals that a screen reacts to. */
export const ERRORS = {
  INVALID_RECAPTCHA: 'Invalid recaptcha',
  EMAIL_EXIST: 'User Email already exists.',
} as const;
