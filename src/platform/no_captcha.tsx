import { useEffect } from 'react';
import { createUuid } from './uuid';

/**
 * Creates a random captcha token where no real one is available. Only the local exchange accepts these tokens, each of
 * them once.
 */
export function NoCaptcha({ onToken }: { onToken: (token: string) => void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: sends one token per mount
  useEffect(() => onToken(createUuid()), []);
  return null;
}
