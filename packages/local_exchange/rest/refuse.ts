import type { RouteName } from '../routes';
import { Refusal } from '../types';

/** Refuses the current REST request with a message that the app shows. */
export function refuse(text: string, errorCode = 'SYS0001', status = 400): never {
  throw new Refusal(status, text, errorCode);
}

/** Refuses the current REST request if its body lacks a required field, or if a required field is empty. */
export function requireFields(body: Record<string, unknown>, fields: string[]) {
  const missing = fields.find((field) => (body[field] ?? '') === '');
  if (missing) refuse(`Please fill in: ${missing}.`, 'FC002');
}

const SIGN_UP: RouteName[] = ['authSignUp', 'verifyEmail', 'resendUserEmailConfirmation'];
/** Operations whose refusals contain an error code. The app uses the code to decide which screen to open. */
const VERIFICATION: RouteName[] = [
  'userVerify',
  'userPhoneSendCode',
  'userPhoneChange',
  'userAnnualInfoCheck',
];

/** Returns the response body for a refused request. Its fields depend on the operation, as in the real back end. */
export function createRefusalBody({ message, errorCode }: Refusal, name?: RouteName) {
  const error = message;
  if (!name) return { error };
  if (SIGN_UP.includes(name) || name.startsWith('cryptoAddresses')) return { error, errorCode, message };
  return VERIFICATION.includes(name) ? { error, errorCode } : { error };
}
