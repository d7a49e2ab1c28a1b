import type { RouteName } from '../routes';
import { Refusal } from '../types';

/** Ends a call; the app shows the text. */
export function refuse(text: string, errorCode = 'SYS0001', status = 400): never {
  throw new Refusal(status, text, errorCode);
}

/** Ends a call whose body leaves one of these fields out, or empty. */
export function requireFields(body: Record<string, unknown>, fields: string[]) {
  const missing = fields.find((field) => (body[field] ?? '') === '');
  if (missing) refuse(`Please fill in: ${missing}.`, 'FC002');
}

const SIGN_UP: RouteName[] = ['authSignUp', 'verifyEmail', 'resendUserEmailConfirmation'];
/** Their refusals lead to different places. */
const VERIFICATION: RouteName[] = [
  'userVerify',
  'userPhoneSendCode',
  'userPhoneChange',
  'userAnnualInfoCheck',
];

/** Not every part of a back end words its refusals alike. */
export function refusalBody({ message, errorCode }: Refusal, name?: RouteName) {
  const error = message;
  if (!name) return { error };
  if (SIGN_UP.includes(name) || name.startsWith('cryptoAddresses')) return { error, errorCode, message };
  return VERIFICATION.includes(name) ? { error, errorCode } : { error };
}
