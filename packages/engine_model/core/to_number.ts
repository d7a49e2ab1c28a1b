/** Numbers and numeric text give their number, nothing written (null, "", false) gives 0, the rest NaN. */
export function toNumber(value: unknown): number {
  return typeof value === 'object' && value !== null ? Number.NaN : Number(value);
}
