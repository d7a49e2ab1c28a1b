import { Refusal } from '../types';

/** Ends a call with an error body; the app shows its text. */
export function refuse(text: string, errorCode = 'SYS0001', status = 400): never {
  throw new Refusal(status, { error: text, errorCode, message: text });
}
