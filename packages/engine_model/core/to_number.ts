/**
 * Converts a value to a number. Null, "" and false become 0. Objects, undefined and text that isn't a number become
 * NaN.
 */
export function toNumber(value: unknown): number {
  return typeof value === 'object' && value !== null ? Number.NaN : Number(value);
}
