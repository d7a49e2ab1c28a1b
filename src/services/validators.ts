import { REGEXP_CONFIG } from '@/config/regexp_config';
import { type AnyText, i18n, phrase, type TextKey } from '@/translations';
import { toPhoneNumber } from '@/utils/phone_number';

/**
 * Functions that validate the text of a form field. They return the error to show below the field, or "" if the text is
 * valid.
 */

type Typed = string | null | undefined;

const isBlank = (text: Typed): text is null | undefined | '' => !text?.trim();

export function getEmailValidationError(text: Typed): AnyText {
  if (isBlank(text)) return 'default_errors:required';
  return REGEXP_CONFIG.email.test(text) ? '' : 'default_errors:email_error';
}

export function getUsernameValidationError(text: Typed): AnyText {
  if (!text) return 'default_errors:required';
  if (text.length < 4) return 'default_errors:min_length_4';
  return REGEXP_CONFIG.username.test(text) ? '' : 'default_errors:wrong_user_name';
}

export function getNameValidationError(text: Typed): AnyText {
  if (isBlank(text)) return 'default_errors:required';
  return REGEXP_CONFIG.name.test(text) ? '' : 'default_errors:must_be_string';
}

export function getInteracCodeError(text: Typed): AnyText {
  if (isBlank(text)) return 'default_errors:required';
  if (text.length !== 8) return 'default_errors:min_length_8';
  return REGEXP_CONFIG.code.test(text) ? '' : 'default_errors:format';
}

const PASSWORD_RULES: [RegExp, TextKey][] = [
  [REGEXP_CONFIG.pass1, 'default_errors:bad_length'],
  [REGEXP_CONFIG.pass2, 'default_errors:missing_lowercase'],
  [REGEXP_CONFIG.pass3, 'default_errors:missing_uppercase'],
  [REGEXP_CONFIG.pass4, 'default_errors:missing_special'],
];

/** Returns one sentence that lists all requirements that the password doesn't meet. */
export function getPasswordValidationError(text: Typed): AnyText {
  if (isBlank(text)) return 'default_errors:required';
  const missing = PASSWORD_RULES.filter(([rule]) => !rule.test(text)).map(([, key]) => i18n.t(key));
  return missing.length ? phrase(`${i18n.t('default_errors:invalid_password')}${missing.join(', ')}.`) : '';
}

export function getPasswordEqualityValidationError(password: Typed, confirmation: Typed): AnyText {
  if (!password) return 'default_errors:password_required';
  const error = getPasswordValidationError(password) || getPasswordValidationError(confirmation);
  if (error) return error;
  return password === confirmation ? '' : 'default_errors:confirm';
}

/** Validates a phone number that starts with "+1". */
export function getPhoneValidationError(number: Typed): AnyText {
  if (isBlank(number)) return 'default_errors:required';
  const digits = toPhoneNumber(number).slice(2);
  return digits.length === 10 && REGEXP_CONFIG.phone.test(digits)
    ? ''
    : 'default_errors:phone_is_not_correct';
}

export function getMessageTransferValidationError(text: Typed): AnyText {
  return REGEXP_CONFIG.message.test(text ?? '') ? '' : 'default_errors:message_transfer';
}
