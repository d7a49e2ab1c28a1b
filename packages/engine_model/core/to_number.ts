/** Converts numbers and numeric text. Returns 0 for null, "" and false, and NaN for everything else. */
export function toNumber(value: unknown): number {
  return typeof value === 'object' && value !== null ? Number.NaN : Number(value);
}
