import { useEffect } from 'react';

/** Stands in where no real token can be had. Only the local exchange takes this one. */
export function NoCaptcha({ onToken }: { onToken: (token: string) => void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: one token for each mounting
  useEffect(() => onToken('no-captcha'), []);
  return null;
}
