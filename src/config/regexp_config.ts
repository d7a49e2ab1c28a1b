/**
 * Patterns that check the text in input fields. A pattern that lacks one of the anchors (^ and $) also matches a part
 * of the text.
 */
export const REGEXP_CONFIG = {
  email:
    /^(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}])|(([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$/,
  password: /^(?=.*[a-zA-Z])(?=.*[\d\W_])[a-zA-Z\d\W_]{8,}$/,
  /** At least four ASCII letters or digits. */
  username: /^[a-zA-Z\d]{4,}$/,
  passwordNum: /^(?=.*\d)[\d]{8,}$/,
  /** Names as in passports: Latin letters with accents, spaces, hyphens, apostrophes and full stops. */
  name: /^(?![ '’.-]|[\u0300-\u036F])([A-Za-z\u00C0-\u00D6\u00D8-\u00F6\u00F8-\u02AF '’.-]|[\u0300-\u036F])+$/,
  /** An absolute URL with a path. */
  remoteUrl: /^((http[s]?|ftp):\/)\/?([^:/\s]+)((\/\w+)*\/)([\w\-.]+[^#?\s]+)(.*)?(#[\w-]+)?$/,
  /** A Canadian or American phone number without its country code. The pattern allows any text after the ten digits. */
  phone: /^\(?[2-9]\d\d\)?[\s-]?[2-9]\d\d[\s-]?\d\d\d\d/,
  /**
   * A password is valid if it matches all four patterns `pass1` to `pass4`: length, lower-case letter, upper-case
   * letter, and digit or symbol.
   */
  pass1: /^(.{8,64})$/,
  pass2: /(?=[a-z])/,
  pass3: /(?=[A-Z]+)/,
  pass4: /((?=.*?[0-9])|(?=.*?[#?!@$%^&*-]))/,
  code: /^[A-Za-z0-9]+$/,
  /** Printable ASCII characters except the backtick and the tilde. */
  message: /^[a-zA-Z0-9! @#$%^&*()_+\-=[\]{};':"\\|,.<>/?]*$/,
} as const;

/** Input mask for phone numbers. Each 0 stands for a digit. */
export const INPUTS_CONFIG = { mask: '+1 ([000]) [000] [0000]' } as const;
