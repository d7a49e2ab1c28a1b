import hash from 'object-hash';

/**
 * Returns the hash of a web configuration. The app sends the hash to the back end, which responds with a configuration
 * only if it has a different one.
 */
export function configHash(config: object): string {
  return hash(config);
}
