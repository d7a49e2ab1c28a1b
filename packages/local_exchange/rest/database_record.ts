/**
 * Converts a record to what the real back end's database returns: missing fields are null, and each record, nested ones
 * included, has an internal field. Most requests may not contain that field.
 */
export function toDatabaseRecord(value: unknown): unknown {
  if (value === undefined) return null;
  if (Array.isArray(value)) return value.map(toDatabaseRecord);
  if (typeof value !== 'object' || value === null) return value;
  const fields = Object.entries(value).map(([name, inner]) => [name, toDatabaseRecord(inner)]);
  return { __v: 0, ...Object.fromEntries(fields) };
}
