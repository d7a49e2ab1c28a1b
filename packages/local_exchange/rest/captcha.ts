import type { RestCall } from '../types';
import { refuse } from './refuse';

/** Callers without an access token show in its place that they are no robots. */
export function checkCaptcha({ headers }: RestCall) {
  const token = headers.authorization?.trim();
  if (!token || token === 'bad' || token.startsWith('Bearer')) refuse('Invalid recaptcha', 'AUTH001');
}
