import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import hash from 'object-hash';

/**
 * Returns the hash of a web configuration. The app sends this hash to the back end, which returns its own configuration
 * only if the hashes differ.
 */
export function configHash(config: object): string {
  const text = hash(config, { algorithm: 'passthrough' });
  // Don't use the SHA-1 function of `object-hash`. On phones, it takes five times as long as `sha1`.
  return bytesToHex(sha1(utf8ToBytes(text)));
}
