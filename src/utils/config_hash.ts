import hash from 'object-hash';

/** The back end compares this hash with its own, and sends the web configuration only if it has changed. */
export function configHash(config: object): string {
  return hash(config);
}
