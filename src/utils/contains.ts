/**
 * Returns true if a record contains all values of another one, at any depth. The record can have more fields. Missing
 * and empty values are equal.
 */
export function contains(record: unknown, values: unknown): boolean {
  if (typeof values !== 'object' || values === null) return (record ?? '') === (values ?? '');
  const fields = (record ?? {}) as Record<string, unknown>;
  return Object.entries(values).every(([name, value]) => contains(fields[name], value));
}
