import { Refusal } from '../types';

/** Ends a call with an error body; the app shows its text. */
export function refuse(text: string, errorCode = 'SYS0001', status = 400): never {
  throw new Refusal(status, { error: text, errorCode, message: text });
}

/** Ends a call whose body leaves one of these fields out, or empty. */
export function requireFields(body: Record<string, unknown>, fields: string[]) {
  const missing = fields.find((field) => (body[field] ?? '') === '');
  if (missing) refuse(`Please fill in: ${missing}.`, 'FC002');
}
