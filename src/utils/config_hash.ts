import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import hash from 'object-hash';

/**
 * Returns the hash of a web configuration. The app sends this hash to the back end, which returns its own configuration
 * only if the hashes differ.
 */
export function configHash(config: object): string {
  const text = hash(config, { algorithm: 'passthrough' });
  // On phones, the SHA-1 function of `object-hash` takes five times as long as this one.
  return bytesToHex(sha1(utf8ToBytes(text)));
}
