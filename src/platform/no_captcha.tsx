import { useEffect } from 'react';
import { createUuid } from './uuid';

/** Stands in where no real token can be had. Only the local exchange takes these; like real ones, each works once. */
export function NoCaptcha({ onToken }: { onToken: (token: string) => void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: one token for each mounting
  useEffect(() => onToken(createUuid()), []);
  return null;
}
