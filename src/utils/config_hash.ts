import hash from 'object-hash';

/** The hash by which app and exchange tell whether a stored web configuration is still current. */
export function configHash(config: object): string {
  return hash(config);
}
