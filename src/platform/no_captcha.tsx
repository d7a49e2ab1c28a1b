import { useEffect } from 'react';
import { createUuid } from './uuid';

/**
 * Creates a random captcha token where the captcha service isn't available. Only the local exchange accepts such a
 * token, and only once.
 */
export function NoCaptcha({ onToken }: { onToken: (token: string) => void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: sends one token per mount
  useEffect(() => onToken(createUuid()), []);
  return null;
}
