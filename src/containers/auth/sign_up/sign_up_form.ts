import {
  getEmailValidationError,
  getNameValidationError,
  getPasswordEqualityValidationError,
  getPasswordValidationError,
  getUsernameValidationError,
} from '@/services/validators';
import type { AnyText } from '@/translations';

export type SignUpForm = {
  firstName: string;
  lastName: string;
  userName: string;
  email: string;
  password: string;
  confirmation: string;
};
export type Field = keyof SignUpForm;
export type FormErrors = Record<Field, AnyText>;

export const EMPTY_FORM = {
  firstName: '',
  lastName: '',
  userName: '',
  email: '',
  password: '',
  confirmation: '',
} as const satisfies SignUpForm;

/** Returns the entered values without spaces at their start and end. The text fields themselves keep these spaces. */
export const trimForm = (form: SignUpForm): SignUpForm => ({
  firstName: form.firstName.trim(),
  lastName: form.lastName.trim(),
  userName: form.userName.trim(),
  email: form.email.trim(),
  password: form.password.trim(),
  confirmation: form.confirmation.trim(),
});

/** Returns an error for each field of the sign-up form. The error of a valid field is an empty string. */
export const findErrors = (form: SignUpForm): FormErrors => ({
  firstName: getNameValidationError(form.firstName),
  lastName: getNameValidationError(form.lastName),
  userName: getUsernameValidationError(form.userName),
  email: getEmailValidationError(form.email),
  password: getPasswordValidationError(form.password),
  confirmation: getPasswordEqualityValidationError(form.password, form.confirmation),
});

export const hasErrors = (errors: FormErrors) => Object.values(errors).some(Boolean);

/** Returns the topmost field with an error. */
export const findFirstError = (errors: FormErrors) =>
  (Object.keys(errors) as Field[]).find((name) => errors[name]);

export const SAME_AS_PASSWORD = 'default_errors:pass_and_username_same';

/** Removes errors that involve two fields, such as "Passwords don't match", once the user has fixed them. */
export const removeFixedErrors = (errors: FormErrors, form: SignUpForm): FormErrors => ({
  ...errors,
  userName: errors.userName === SAME_AS_PASSWORD && form.userName !== form.password ? '' : errors.userName,
  confirmation: errors.confirmation === findErrors(form).confirmation ? errors.confirmation : '',
});
