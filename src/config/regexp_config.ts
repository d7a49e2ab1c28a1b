/** What people type, judged as a search: only a pattern with both ends anchored judges the whole text. */
export const REGEXP_CONFIG = {
  email:
    /^(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}])|(([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$/,
  password: /^(?=.*[a-zA-Z])(?=.*[\d\W_])[a-zA-Z\d\W_]{8,}$/,
  /** At least four ASCII letters or digits. */
  username: /^[a-zA-Z\d]{4,}$/,
  passwordNum: /^(?=.*\d)[\d]{8,}$/,
  /** As passports write names: Latin letters with their accents, blanks, hyphens, apostrophes and full stops. */
  name: /^(?![ '’.-]|[\u0300-\u036F])([A-Za-z\u00C0-\u00D6\u00D8-\u00F6\u00F8-\u02AF '’.-]|[\u0300-\u036F])+$/,
  /** An absolute address with a path after its host. */
  remoteUrl: /^((http[s]?|ftp):\/)\/?([^:/\s]+)((\/\w+)*\/)([\w\-.]+[^#?\s]+)(.*)?(#[\w-]+)?$/,
  /** A North American number without its country code; more may follow the ten digits. */
  phone: /^\(?[2-9]\d\d\)?[\s-]?[2-9]\d\d[\s-]?\d\d\d\d/,
  /** A password passes all four of these: its length, a small letter, a capital, a digit or sign. */
  pass1: /^(.{8,64})$/,
  pass2: /(?=[a-z])/,
  pass3: /(?=[A-Z]+)/,
  pass4: /((?=.*?[0-9])|(?=.*?[#?!@$%^&*-]))/,
  code: /^[A-Za-z0-9]+$/,
  /** What the text of a transfer may hold: letters of all languages with their accents, digits, and these signs. */
  message: /^[\p{L}\p{M}0-9! @#$%^&*()_+\-=[\]{};':"\\|,.<>/?]*$/u,
} as const;

/** Where the parts of a phone number stand; each 0 is a digit. */
export const INPUTS_CONFIG = { mask: '+1 ([000]) [000] [0000]' } as const;
