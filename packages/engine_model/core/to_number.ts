/**
 * Converts a value to a number. Null, "" and false become 0. Objects, undefined and strings that don't contain a number
 * become NaN.
 */
export function toNumber(value: unknown): number {
  return typeof value === 'object' && value !== null ? Number.NaN : Number(value);
}
